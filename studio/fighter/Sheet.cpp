#include "studio/fighter/Sheet.h"
#include "platform/core/Log.h"
#include "platform/display/Clip.h"
#include "studio/draw/Ui.h"
#include "studio/fighter/CairoCanvas.h"
#include "studio/fighter/FighterMovie.h"
#include "studio/movie/Files.h"
#include <algorithm>
#include <filesystem>
#include <functional>
#include <stdexcept>
#include <unistd.h>

namespace {
constexpr int cellWidth = 150, cellHeight = 150, shownFrames = 9, labelWidth = 120;
constexpr double zoom = 1.6;

struct Row {
    const Symbol* symbol;
    std::string label;
    int first, last;
};

std::vector<Row> rowsOf(const Movie& movie)
{
    std::vector<Row> rows;
    for (const std::string_view name : movie.symbolNames()) {
        const Symbol& symbol = *movie.symbol(name);
        if (symbol.children.empty() || name == "root") continue;
        if (symbol.labels.empty() || symbol.labels[0].frame > 1) rows.push_back({&symbol, std::string(name), 1, symbol.labels.empty() ? symbol.frames : symbol.labels[0].frame - 1});
        for (size_t i = 0; i < symbol.labels.size(); ++i)
            rows.push_back({&symbol, std::string(symbol.labels[i].name), symbol.labels[i].frame,
                i + 1 < symbol.labels.size() ? symbol.labels[i + 1].frame - 1 : symbol.frames});
    }
    return rows;
}

/// The frames worth a picture: those of blows first, then evenly spread.
std::vector<int> framesOf(const Row& row)
{
    std::vector<int> frames;
    const int length = row.last + 1 - row.first, count = std::min(shownFrames, length);
    for (int i = 0; i < count; ++i) frames.push_back(row.first + (count > 1 ? i * (length - 1) / (count - 1) : 0));
    for (const Area& area : row.symbol->allAreas)
        if (area.last - area.first < 12 && area.first >= row.first && area.first <= row.last && count == shownFrames) {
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
        if (area->name.ends_with("mian")) continue;
        const Rect r = state.matrix * area->rect;
        const Colour colour = area->name == "bdmn" ? ui::blue : ui::coral;
        cairo_rectangle(c, r.x, r.y, r.width, r.height);
        cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, area->name == "bdmn" ? .6 : 1);
        cairo_set_line_width(c, 1.2);
        cairo_stroke(c);
        if (area->name != "bdmn") ui::text(c, r.x, r.y - 2, std::string(area->name), {.size = 12, .font = ui::capitals, .rim = 1.5});
    }
}
}

void drawSheet(const std::string& root, const std::string& fighter, const std::string& path, bool boxes)
{
    const std::filesystem::path file = std::filesystem::temp_directory_path() / (fighter + "-" + std::to_string(getpid()) + ".mov");
    makeFighterMovie(root, fighter, file);
    const std::vector<uint8_t> bytes = readFile(file);
    std::filesystem::remove(file);
    const auto* data = reinterpret_cast<const std::byte*>(bytes.data());
    traceTo([](std::string_view) {});           // the scripts of the game are not here
    const Ref<Movie> movie = Movie::read(fighter, {data, data + bytes.size()});

    const std::vector<Row> rows = rowsOf(*movie);
    const int width = labelWidth + shownFrames * cellWidth;
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_RGB24, width, int(rows.size()) * cellHeight);
    cairo_t* c = cairo_create(surface);
    CairoCanvas canvas(c);
    for (size_t i = 0; i < rows.size(); ++i) {
        const Row& row = rows[i];
        const double top = i * cellHeight, ground = top + cellHeight - 18;
        box(c, {0, top, double(width), cellHeight}, i % 2 ? rgb("#c8d0d8") : rgb("#b4c0cc"));
        box(c, {0, ground, double(width), 1}, ui::night, .3);
        ui::text(c, 6, top + 22, row.label, {.size = 17, .font = ui::running, .rim = 2});
        ui::text(c, 6, top + 40, std::to_string(row.first) + "-" + std::to_string(row.last), {.size = 15, .font = ui::capitals, .rim = 1.5});
        const std::vector<int> frames = framesOf(row);
        for (size_t k = 0; k < frames.size(); ++k) {
            const Ref<Clip> clip = movie->clip(row.symbol->name);
            cairo_save(c);
            cairo_rectangle(c, labelWidth + (k - .3) * cellWidth, top, cellWidth * 1.9, cellHeight);
            cairo_clip(c);
            drawFrame(c, canvas, *clip, frames[k], {labelWidth + (k + .4) * cellWidth, ground}, boxes);
            cairo_restore(c);
            ui::text(c, labelWidth + k * cellWidth + 4, top + 14, std::to_string(frames[k]), {.size = 12, .font = ui::capitals, .rim = 1});
        }
    }
    cairo_destroy(c);
    const cairo_status_t status = cairo_surface_write_to_png(surface, path.c_str());
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}
