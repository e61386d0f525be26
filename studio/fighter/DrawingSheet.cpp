/*
 * Shows drawings as the game would play them: Shots puts each one into a small movie, which is
 * written to bytes, read back and painted at chosen frames, with its areas outlined on top. A
 * Sample does this work in its constructor and afterwards only paints. drawDrawings sorts the
 * words into fighters and drawings, builds the samples in order and lays them out in a grid.
 */
#include "studio/fighter/DrawingSheet.h"
#include "platform/display/Clip.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include "studio/fighter/CairoCanvas.h"
#include "studio/fighter/Shots.h"

namespace {
constexpr double sampleWidth = 190, sampleHeight = 150, power = 300;
constexpr int firstHit = 31, columns = 9;

/// One drawing in a movie of its own.
class Sample {
public:
    // The bytes are read back with Movie::read, so the sheet shows what a finished movie holds,
    // and a drawing that cannot be built or read fails here, before any picture is begun.
    Sample(const Fighter& fighter, const Drawing& drawing) : title_(drawing.text())
    {
        MovieBuilder builder;
        Shots shots(builder, fighter.forms[0], fighter);
        ClipBuilder& raised = builder.clip("raised", 90);
        // Both ends count: with 3 striking frames the blow lasts from 31 to 33.
        const int lastHit = firstHit + int(drawing.staging().strikingFrames()) - 1;
        for (const auto& area : shots.raise(raised, {drawing, power, drawing.placeFrom({16, -32}, power), firstHit, lastHit}))
            raised.area("hit", area.rect, area.first, area.last);
        shots.finish();
        // A drawing may appear before it hits and linger after it, so the span grows from firstHit
        // to cover each layer. Without layers it stays at that one frame.
        for (const ChildBuilder& layer : raised.children)
            first_ = std::min(first_, layer.first), last_ = std::max(last_, layer.last);
        ClipBuilder& bullet = builder.clip("bullet", 12);
        // For a drawing that does not fly the clip stays empty, but it still exists, so drawBullet
        // can ask for it.
        if (drawing.suitsAsBullet()) bullet.area("hit", shots.fly(bullet, drawing, power, 0, 12));
        const std::vector<std::byte> bytes = builder.finish();
        title_ += "  " + std::to_string(bytes.size() / 1000) + " KB";
        movie_ = Movie::read(title_, bytes);
    }

    /// So many moments of its life side by side.
    void drawLife(cairo_t* c, const Point& corner, int moments) const
    {
        for (int i = 0; i < moments; ++i) {
            const Point feet{corner.x + i * sampleWidth + 30, corner.y + sampleHeight - 14};
            box(c, {feet.x - 9, feet.y - 50, 18, 50}, ui::night, .45);
            // Takes the middle of each of the equal slices of the span. For frames 31 to 46 and 8
            // moments, the first is 31 + int(1.0) = 32 and the last 31 + int(15.0) = 46; a single
            // moment gives 39.
            draw(c, "raised", first_ + int((last_ + 1 - first_) * (i + .5) / moments), feet);
        }
        ui::text(c, corner.x + 6, corner.y + 18, title_, {.size = 16, .rim = 2});
    }
    void drawBullet(cairo_t* c, const Point& corner) const { draw(c, "bullet", 2, {corner.x + 120, corner.y + 70}); }

private:
    void draw(cairo_t* c, const char* symbol, int frame, const Point& at) const
    {
        CairoCanvas canvas(c);
        const Ref<Clip> clip = movie_->clip(symbol);
        clip->gotoAndStop(frame);
        Canvas::State state;
        state.matrix = {1, 0, 0, 1, at.x, at.y};
        clip->paint(canvas, state);
        for (const Area* area : clip->areas())
            cairo_rectangle(c, at.x + area->rect.x, at.y + area->rect.y, area->rect.width, area->rect.height);
        cairo_set_source_rgb(c, ui::coral.red, ui::coral.green, ui::coral.blue);
        cairo_set_line_width(c, 1);
        cairo_stroke(c);
    }

    std::string title_;
    Ref<Movie> movie_;
    int first_ = firstHit, last_ = firstHit;
};
}

void drawDrawings(const std::string& root, const std::string& path, std::vector<std::string> words)
{
    const auto isFighter = [](const std::string& word) { return word.starts_with('M'); };
    // Also true for an empty list, so no words at all give the full sheet.
    const bool all = std::ranges::all_of(words, isFighter);
    // The names go behind the ids, so with several ids the last one dresses the whole sheet.
    if (all) std::ranges::copy(Drawing::names(), std::back_inserter(words));
    const Fighter* fighter = &Cast::of(root).fighters().front();
    std::vector<Sample> samples;
    for (const std::string& word : words) {
        if (isFighter(word))
            fighter = &Cast::of(root).fighter(word);
        else
            samples.emplace_back(*fighter, Drawing::read(word));
    }

    // Rounds up, so that a begun row counts: 20 samples in 9 columns make (20 + 8) / 9 = 3 rows.
    const int inRow = all ? columns : 1, rows = (int(samples.size()) + inRow - 1) / inRow;
    savePicture(path, {0, 0, columns * sampleWidth, rows * sampleHeight}, 1, [&](cairo_t* c) {
        for (int row = 0; row < rows; ++row)
            box(c, {0, row * sampleHeight, columns * sampleWidth, sampleHeight}, rgb(row % 2 ? "#c8d0d8" : "#4a5068"));
        for (int i = 0; i < int(samples.size()); ++i) {
            const Point corner{i % inRow * sampleWidth, i / inRow * sampleHeight};
            // In a row of its own a drawing gets 8 moments; the ninth column is left for the
            // bullet.
            samples[i].drawLife(c, corner, all ? 1 : columns - 1);
            if (!all) samples[i].drawBullet(c, {(columns - 1) * sampleWidth, corner.y});
        }
    });
}
