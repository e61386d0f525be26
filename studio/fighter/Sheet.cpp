/*
 * Builds a fighter's movie in memory, reads it back and paints its sequences into one PNG. The
 * layout comes first: each row gets its range of frames and its place, and the height of the
 * picture follows from the last row. Then every row picks at most nine frames, and each of these
 * is painted from a clip of its own. Rows point at symbols of the movie, which must therefore live
 * until the last row is drawn.
 */
#include "studio/fighter/Sheet.h"
#include "platform/core/Log.h"
#include "platform/display/Clip.h"
#include "studio/draw/Ui.h"
#include "studio/fighter/CairoCanvas.h"
#include "studio/fighter/FighterMovie.h"
#include <algorithm>
#include <stdexcept>

namespace {
constexpr int cellWidth = 150, cellHeight = 150, shownFrames = 9, labelWidth = 120, width = labelWidth + shownFrames * cellWidth;
constexpr double zoom = 1.6;

struct Row {
    const Symbol* symbol;
    std::string label;
    int first, last;
    int x = 0, y = 0;                   // short ones share a line
};

std::vector<Row> rowsOf(const Movie& movie)
{
    std::vector<Row> rows;
    for (const std::string_view name : movie.symbolNames()) {
        const Symbol& symbol = *movie.symbol(name);
        if (symbol.children.empty() || name == "root") continue;
        const bool form = name.ends_with(".mc");
        // Of a symbol with 30 frames this shows 1-28, since the engine removes a clip before its
        // last two.
        if (!form) rows.push_back({&symbol, std::string(name), 1, symbol.frames - 2});
        // A label reaches to the frame before the next one, the last label to the end: labels on 1
        // and 40 of 100 frames give 1-39 and 40-100.
        for (size_t i = 0; form && i < symbol.labels.size(); ++i)
            rows.push_back({&symbol, std::string(symbol.labels[i].name), symbol.labels[i].frame,
                i + 1 < symbol.labels.size() ? symbol.labels[i + 1].frame - 1 : symbol.frames});
    }
    int x = 0, y = 0;
    for (Row& row : rows) {
        // A row of three frames needs 120 + 3 * 150 = 570 pixels, so two share a line of 1470 and
        // a third wraps. Nine frames fill a line exactly.
        const int needed = labelWidth + std::min(shownFrames, row.last + 1 - row.first) * cellWidth;
        if (x + needed > width) x = 0, y += cellHeight;
        row.x = x, row.y = y;
        x += needed;
    }
    return rows;
}

/// The frames worth a picture: those of blows first, then evenly spread.
std::vector<int> framesOf(const Row& row)
{
    std::vector<int> frames;
    const int length = row.last + 1 - row.first, count = std::min(shownFrames, length);
    // Both ends are in: 41 frames from 1 on give 1, 6, 11 and so on up to 41. A single frame would
    // divide by zero without the test.
    for (int i = 0; i < count; ++i) frames.push_back(row.first + (count > 1 ? i * (length - 1) / (count - 1) : 0));
    for (const Area& area : row.symbol->allAreas)
        if (area.last - area.first < 12 && area.first >= row.first && area.first <= row.last && count == shownFrames) {
            // Only the inner pictures give way, so the ends of the sequence stay. With 1, 6, 11,
            // 16 a blow from 13 on replaces 11.
            const auto nearest = std::min_element(frames.begin() + 1, frames.end() - 1,
                [&](int a, int b) { return std::abs(a - area.first) < std::abs(b - area.first); });
            *nearest = area.first;
        }
    return frames;
}

void drawFrame(cairo_t* c, CairoCanvas& canvas, Clip& clip, int frame, const Point& ground, bool boxes)
{
    Canvas::State state;
    state.matrix = {zoom, 0, 0, zoom, ground.x, ground.y};
    Canvas::State unseen = state;
    unseen.alpha = .001f;
    for (int earlier = std::max(1, frame - 4); earlier < frame; ++earlier) {        // loose cloth swings as it did before
        clip.gotoAndStop(earlier);
        clip.paint(canvas, unseen);
    }
    clip.gotoAndStop(frame);
    clip.paint(canvas, state);
    if (!boxes) return;
    for (const Area* area : clip.areas()) {
        if (area->name.ends_with("mian") || area->rect.width <= 1) continue;           // reaches and points
        const Rect r = state.matrix * area->rect;
        const Colour colour = area->name == "bdmn" ? ui::blue : ui::coral;
        cairo_rectangle(c, r.x, r.y, r.width, r.height);
        cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, area->name == "bdmn" ? .6 : 1);
        cairo_set_line_width(c, 1.2);
        cairo_stroke(c);
        if (area->name != "bdmn")
            ui::text(c, r.x, r.y - 2, std::string(area->name), {.size = 12, .font = ui::capitals, .rim = 1.5});
    }
}
}

void drawSheet(const std::string& root, const std::string& fighter, const std::string& path, bool boxes)
{
    MovieBuilder built;
    makeFighterMovie(root, Storyboard(root, fighter), built);
    traceTo([](std::string_view) {});           // cues fail outside a fight
    const Ref<Movie> movie = Movie::read(fighter, built.finish());

    const std::vector<Row> rows = rowsOf(*movie);
    const int height = rows.back().y + cellHeight;
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_RGB24, width, height);
    cairo_t* c = cairo_create(surface);
    for (int y = 0; y < height; y += cellHeight) {
        box(c, {0, double(y), double(width), cellHeight}, y / cellHeight % 2 ? rgb("#c8d0d8") : rgb("#b4c0cc"));
        box(c, {0, double(y + cellHeight - 18), double(width), 1}, ui::night, .3);
    }
    CairoCanvas canvas(c);
    for (const Row& row : rows) {
        ui::text(c, row.x + 6, row.y + 22, row.label, {.size = 17, .rim = 2});
        ui::text(c, row.x + 6, row.y + 40, std::to_string(row.first) + "-" + std::to_string(row.last),
            {.size = 15, .font = ui::capitals, .rim = 1.5});
        const std::vector<int> frames = framesOf(row);
        // 18 is the height of the ground line painted above; bullets are set 50 pixels higher.
        const double ground = row.y + cellHeight - (row.symbol->name.starts_with("bullet") ? 68 : 18);
        for (size_t k = 0; k < frames.size(); ++k) {
            const double x = row.x + labelWidth + k * cellWidth;
            // A fresh clip for each picture, so that no pose or cloth of the one before carries
            // over.
            const Ref<Clip> clip = movie->clip(row.symbol->name);
            cairo_save(c);
            // A picture may spill 45 pixels to the left and 90 to the right of its cell, but not
            // into the lines above and below.
            cairo_rectangle(c, x - .3 * cellWidth, row.y, cellWidth * 1.9, cellHeight);
            cairo_clip(c);
            drawFrame(c, canvas, *clip, frames[k], {x + .4 * cellWidth, ground}, boxes);
            cairo_restore(c);
            ui::text(c, x + 4, row.y + 14, std::to_string(frames[k]), {.size = 12, .font = ui::capitals, .rim = 1});
        }
    }
    cairo_destroy(c);
    const cairo_status_t status = cairo_surface_write_to_png(surface, path.c_str());
    // The status is kept in a value, so the surface is freed before an error is thrown.
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}
