/*
 * Plays a fighter's moves in the game and saves a sheet with a row of up to six pictures for each.
 * filmFighter runs the scenes whose label the form has; shoot plays each scene twice through
 * perform, first to learn when the hits fall, then to take pictures spread over that span. The
 * second run has to go like the first, so perform starts the fight anew and sets the same places
 * and qi each time.
 */
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "harness/Pad.h"
#include "harness/Screen.h"
#include "platform/Device.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include "studio/fighter/CairoCanvas.h"
#include "studio/play/Play.h"
#include "studio/play/Trial.h"

namespace {
using Action = GameInputAction;
constexpr int columns = 6, width = 320, height = 200;

struct Scene {
    const char* label;
    std::set<Action> keys;
    // How far he is lifted before the keys are pressed; 0 leaves him where he stands.
    double height = 0;
};
const Scene scenes[]{{"必杀", {Action::superSkill}}, {"上必杀", {Action::up, Action::superSkill}},
    {"超必杀", {Action::down, Action::superSkill}}, {"空中必杀", {Action::superSkill}, 70}, {"招1", {Action::skill}},
    {"招2", {Action::down, Action::skill}}, {"招3", {Action::up, Action::skill}}};

/// Plays it and calls `shown` for every frame, until nothing is left of it. Close-ups are passed over.
void perform(Fight& fight, const Scene& scene, int form, const std::function<void(bool hurts)>& shown)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    fight.toRound();
    FighterMain &actor = *fight.p1(), &target = *fight.p2();
    const auto pad = makeRef<Pad>();
    GameInputer::setInput(GameInputType::P1, {pad});
    for (int reached = 2; reached <= form; ++reached) actor.getDisplay()->nextFrame();      // each keeps the blows before it
    actor.x = 500, target.x = 555;
    fight.frames(60);                                   // the camera comes near
    actor.y -= scene.height;
    actor.qi = FighterMain::qiMax;
    fight.frames(2);
    pad->held = scene.keys;
    fight.frames(4);
    pad->held.clear();
    // The limit of 900 frames ends a scene that would leave something behind for good.
    for (int i = 0; i < 900 && (actor.actionState != FighterActionState::NORNAL || actor.team->children.size() > 1); ++i) {
        // Refilled before each frame, so that a shortfall after it means a hit in this very frame.
        target.hp = target.hpMax;
        fight.frames(1);
        const GameCamera& camera = *fight.match.gameState->camera();
        if (camera.getZoom() <= camera.autoZoomMax) shown(target.hp < target.hpMax);
    }
}

/// From a little before the first hit to a little after the last.
std::vector<Ref<Image>> shoot(Fight& fight, const Scene& scene, int form)
{
    int frames = 0, first = -1, last = 0;
    perform(fight, scene, form, [&](bool hurts) {
        if (hurts && first < 0) first = frames;
        if (hurts) last = frames;
        ++frames;
    });
    // Without a hit, the span starts at 0 and ends at frame 90 or sooner. With hits at 20 and 50
    // out of 200 frames, it goes from 6 to 80.
    const int from = std::max(0, first - 14), to = first < 0 ? std::min(frames - 1, 90) : std::min(frames - 1, last + 30);
    std::vector<Ref<Image>> pictures;
    int frame = 0;
    perform(fight, scene, form, [&](bool) {
        // For the span 6 to 80 the pictures fall due at 6, 20, 35, 50, 65 and 80. Both runs count
        // only the frames that perform passes on, so close-ups do not shift them.
        const int due = from + int(pictures.size()) * (to - from) / (columns - 1);
        if (pictures.size() < columns && frame >= due) pictures.push_back(takePicture());
        else if (pictures.size() < columns && frame >= due - 2) takePicture();      // a pose glides from the one drawn before
        ++frame;
    });
    return pictures;
}
}

void filmFighter(const std::string& root, const std::string& fighter, const std::string& path)
{
    const size_t slash = fighter.find('/');
    // "M010/2" gives 2 and "M010" gives 1; atoi makes 0 of what is no number, which the check
    // below refuses.
    const int form = slash == fighter.npos ? 1 : std::atoi(fighter.c_str() + slash + 1);
    const Storyboard board(root, fighter.substr(0, slash));
    if (form < 1 || size_t(form) > board.forms.size()) throw std::runtime_error("there is no form " + fighter);
    std::vector<std::pair<const char*, std::vector<Ref<Image>>>> rows;
    openScreen();
    {
        // The block ends the game before the device is closed; the pictures live on in rows until
        // they are saved.
        Trial trial(root);
        Fight& fight = trial.cast(trial.prepare(board, true), trial.prepare(Storyboard(root, "M001"), true));
        for (const Scene& scene : scenes)
            if (std::ranges::count(board.forms[form - 1].clip.entries, scene.label, &Entry::label))
                rows.push_back({scene.label, shoot(fight, scene, form)});
    }
    savePicture(path, {0, 0, columns * width, double(rows.size() * height)}, 1, [&](cairo_t* c) {
        CairoCanvas canvas(c);
        double y = 0;
        for (const auto& [label, pictures] : rows) {
            for (size_t i = 0; i < pictures.size(); ++i)
                canvas.picture({}, *pictures[i], {0, 70, 800, 500}, {double(i * width), y, width - 2, height - 2}, true);
            ui::text(c, 6, y + 22, label, {.size = 17, .rim = 2});
            y += height;
        }
    });
    closeDevice();
}
