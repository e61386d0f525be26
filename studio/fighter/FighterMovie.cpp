#include "studio/fighter/FighterMovie.h"
#include "platform/files/Files.h"
#include "studio/draw/Figure.h"
#include "studio/fighter/FigureParts.h"
#include "studio/fighter/FormMaker.h"
#include "studio/fighter/ScriptCheck.h"
#include "studio/sound/Sounds.h"

/// The set of cries that fits to a look, for movies that name none.
static std::string voiceOf(const Look& look)
{
    if (look.stance == "wild") return "beast";
    if (look.build == "kid") return look.female ? "girl" : "boy";
    if (look.build == "lady") return "woman";
    if (look.build == "amazon") return "captain";
    if (look.build == "giant") return "giant";
    if (look.build == "broad") return "brute";
    return look.build == "stout" || look.mark == "old" ? "elder" : "man";
}

/// Close-ups for super moves: each picture that the scripts name shows another mood.
static void addFaces(MovieBuilder& movie, const Look& look, const ClipScripts& scripts)
{
    static constexpr Pose::Mood moods[]{Pose::Mood::Shout, Pose::Mood::Calm, Pose::Mood::Smile};
    int count = 0;
    for (const ScriptCall& call : scripts.calls) {
        if (call.name != "defineBishaFace") continue;
        const PortraitStyle style{
            .zoom = 2.9 + .25 * (count % 2), .mood = moods[count % 3], .background = false, .x = .5, .y = .53};
        movie.picture(call.text(1), {0, 0, 254, 180}, 1, [&](cairo_t* c) { portrait(c, look, 254, 180, style); });
        ++count;
    }
}

static void addVoices(MovieBuilder& movie, const std::string& root, const std::string& set, const ClipScripts& scripts)
{
    static constexpr const char* roles[][2]{
        {"defineHurtSound", "_hurt"}, {"defineHurtFlySound", "_fly"}, {"defineDieSound", "_ko"}};
    for (const auto& [definition, cry] : roles)
        for (const ScriptCall& call : scripts.calls)
            if (call.name == definition)
                for (const std::string& sound : call.texts())
                    if (!movie.hasSound(sound)) movie.sound(sound, renderedSound(root, "voice_" + set + cry));
}

void makeFighterMovie(const std::string& root, const std::string& fighter, const std::string& path)
{
    const std::string folder = "movies/" + fighter + "/", file = folder + fighter + ".content";
    const Content content(file, readText(root + "/" + file));
    const Scripts scripts(root + "/" + folder);
    const Fighter& who = Cast::of(root).fighter(content.look.empty() ? fighter : content.look);
    const Template usual(root);

    MovieBuilder movie;
    ClipBuilder& stage = movie.clip("root", int(content.forms.size()) + 1).script(fighter);
    for (size_t i = 0; i < content.forms.size(); ++i) {
        const Content::Form& form = content.forms[i];
        const std::string number = std::to_string(i + 1), script = fighter + "::Form" + number;
        const ClipScripts* own = scripts.find(script);
        if (!own)
            content.fail(form.clip.line, "form " + number + " has no scripts: no class is registered as \"" + script + "\"");
        const Look& look = who.forms[std::min(i, who.forms.size() - 1)];
        const std::string figure = "form" + number;
        addFigure(movie, figure, look);
        Workshop shop{movie, Moves::of(root), content, who, look, *own, script, figure, {movie, look, who}};
        FormMaker(shop, usual, form, scripts).make();
        stage.clip(figure + ".mc", "mc", int(i) + 2, int(i) + 2);
        addFaces(movie, look, *own);
        addVoices(movie, root, content.voice.empty() ? voiceOf(look) : content.voice, *own);
    }
    for (int frame = 1; frame <= stage.frames; ++frame) stage.stop(frame);
    checkScripts(movie, content, scripts, fighter);
    movie.write(path);
}
