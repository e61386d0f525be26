#include "studio/fighter/FighterMovie.h"
#include "fighter/cues/Records.h"
#include "studio/draw/Figure.h"
#include "studio/fighter/FigureParts.h"
#include "studio/fighter/FormMaker.h"
#include "studio/fighter/ScriptCheck.h"
#include "studio/sound/Sounds.h"
#include <numeric>

/// The set of cries that fits to a look, for movies that name none.
static std::string voiceOf(const Look& look)
{
    const bool old = look.mark == "old";
    if (look.eyes == "glow" && (look.stance == "wild" || look.stance == "brute")) return "demon";
    if (look.female) return look.build == "kid" ? "girl" : old ? "crone" : look.build == "lady" ? "woman" : "captain";
    if (look.stance == "wild") return "beast";
    if (look.build == "kid") return "boy";
    if (look.build == "giant") return "giant";
    return old ? "elder" : look.build == "broad" ? "brute" : "man";
}

/// Close-ups for super moves: each picture shows another mood.
static void addFaces(const Workshop& shop, ClipBuilder& clip)
{
    static constexpr Pose::Mood moods[]{Pose::Mood::Shout, Pose::Mood::Calm, Pose::Mood::Smile};
    int count = 0;
    for (const Storyboard::Face& face : shop.board.forms[shop.form].faces) {
        const PortraitStyle style{
            .zoom = 2.9 + .25 * (count % 2), .mood = moods[count % 3], .background = false, .x = .5, .y = .53};
        const std::string picture = shop.figure + "." + face.picture;
        // tall hair reaches the band's upper line, wings the edge of the screen, even while it shakes: it is 92 away at most
        shop.movie.picture(picture, {-92, -12, 360, 192}, 1, [&](cairo_t* c) { portrait(c, shop.look, 254, 180, style); });
        clip.cues.push_back({0, "fighter.defineBishaFace \"" + face.id + "\" " + picture});
        ++count;
    }
}

/// Each form cries in its own voice, so the movie holds a cry under a name for each voice. Many share a set: each has a pitch of
/// his own, and his other cry of an occasion is a little higher.
static void addVoices(const std::string& root, const Workshop& shop, ClipBuilder& clip)
{
    const std::string set = shop.board.voice.empty() ? voiceOf(shop.look) : shop.board.voice;
    const double pitch = .88 + .06 * (std::accumulate(shop.board.fighter.begin(), shop.board.fighter.end(), 0) % 5);
    for (const CueRow& row : shop.board.forms[shop.form].sounds) {
        const auto sounds = recordOf<FormScript::Sounds>(row);
        std::string cue = "sounds";
        for (const auto& [occasion, names, cry] :
            {std::tuple{" hurt=", sounds.hurt, "_hurt"}, {" fly=", sounds.fly, "_fly"}, {" die=", sounds.die, "_ko"}})
            for (const std::string& name : names) {
                const bool first = &name == &names.front();
                const std::string own = set + "." + name;
                cue += (first ? occasion : ",") + own;
                if (shop.movie.hasSound(own)) continue;
                shop.movie.sound(own, renderedSound(root, "voice_" + set + cry, first ? pitch : 1.07 * pitch));
            }
        clip.cues.push_back({0, cue});
    }
}

void makeFighterMovie(const std::string& root, const Storyboard& board, MovieBuilder& movie)
{
    checkScripts(root, board);
    const Fighter& who = Cast::of(root).fighter(board.look);
    const Template usual(root);

    const std::string ownRoot = board.fighter + "::Root";
    ClipBuilder& stage =
        movie.clip("root", int(board.forms.size()) + 1).script(ScriptClass::named(ownRoot) ? ownRoot : "fighter");
    for (size_t i = 0; i < board.forms.size(); ++i) {
        const Look& look = who.forms[std::min(i, who.forms.size() - 1)];
        const std::string figure = "form" + std::to_string(i + 1);
        addFigure(movie, figure, look);
        const FormScripts scripts(board, i);
        Workshop shop{movie, Moves::of(root), board, i, who, look, scripts, figure, {movie, look, who}};
        ClipBuilder& clip = FormMaker(shop, usual).make();
        stage.clip(clip.name, "mc", int(i) + 2, int(i) + 2);
        for (const auto* table : {&board.forms[i].hits, &board.forms[i].stats})
            for (const CueRow& row : *table) clip.cues.push_back({0, row.text});
        addFaces(shop, clip);
        if (!movie.sketch) addVoices(root, shop, clip);
    }
    for (int frame = 1; frame <= stage.frames; ++frame) stage.stop(frame);
}

void makeAssistMovie(const std::string& root, const Storyboard& board, MovieBuilder& movie)
{
    checkScripts(root, board);
    const Fighter& who = Cast::of(root).fighter(board.look);
    const Look& look = who.forms.front();
    addFigure(movie, "assist", look);
    const FormScripts scripts(board, 0);
    Workshop shop{movie, Moves::of(root), board, 0, who, look, scripts, "assist", {movie, look, who}};
    ClipBuilder& clip = FormMaker(shop, Template()).makeAssist();
    for (const CueRow& row : board.forms.front().hits) clip.cues.push_back({0, row.text});
}
