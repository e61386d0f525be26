/*
 * Draws a sheet with a row for each word, showing fourteen moments of one move. drawActs paints
 * the row's background, lets drawLine look up the fighter's form and the move, then shifts the
 * origin down for the next word, so drawLine must leave the origin as it found it.
 */
#include "studio/fighter/ActSheet.h"
#include "studio/draw/Figure.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include "studio/fighter/Moves.h"
#include <regex>

namespace {
constexpr int pictures = 14;
constexpr double poseWidth = 260, poseHeight = 320, ground = 300;       // figure units, 4 to a game unit

void drawLine(cairo_t* c, const std::string& root, const std::string& word)
{
    static const std::regex form(R"((\w+)(?:\.([1-9]))?:(\w+))");
    std::smatch parts;
    if (!std::regex_match(word, parts, form)) throw std::runtime_error("\"" + word + "\" is not like M009:jab");
    const std::vector<Look>& forms = Cast::of(root).fighter(parts.str(1)).forms;
    // Without a number the first form is taken, and a number beyond the last gives the last: with
    // two forms, ".7" becomes index 1. The fighter must have at least one form.
    const Look& look = forms[std::min<size_t>(parts[2].matched ? std::stoi(parts[2]) : 1, forms.size()) - 1];
    const Moves& moves = Moves::of(root);
    const Move& move = moves.named(parts[3] == "stance" ? "stance_" + look.stance : parts.str(3));

    for (int i = 0; i < pictures; ++i) {
        // Divided by 13, not 14, so that the last picture shows time 1.
        const double time = i / (pictures - 1.0);
        cairo_save(c);
        cairo_translate(c, (i + .5) * poseWidth, ground);
        // Drawn before the figure, so it lies behind. A strike shorter than 1/13 may fall between
        // two pictures.
        if (move.strikes() && move.strikeFrom <= time && time <= move.strikeTo)
            box(c, Matrix{4, 0, 0, 4} * moves.strikeBox(move, look), ui::coral, .3);
        figure(c, moves.poseAt(move, look, time), look);
        cairo_restore(c);
    }
    ui::text(c, 10, 36, word, {.size = 34, .rim = 4});
}
}

void drawActs(const std::string& root, std::span<const std::string> words, const std::string& path)
{
    savePicture(path, {0, 0, pictures * poseWidth, words.size() * poseHeight}, .5, [&](cairo_t* c) {
        for (const std::string& word : words) {
            box(c, {0, 0, pictures * poseWidth, poseHeight}, rgb("#b4c0cc"));
            box(c, {0, 0, pictures * poseWidth, ground}, rgb("#c8d0d8"));
            drawLine(c, root, word);
            cairo_translate(c, 0, poseHeight);
        }
    });
}
