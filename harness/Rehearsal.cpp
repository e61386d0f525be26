#include "harness/Rehearsal.h"
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "fighter/Bullet.h"
#include "fighter/FighterAttacker.h"
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include <algorithm>
#include <deque>

using Action = GameInputAction;

namespace {
struct Command {
    std::set<Action> keys;
    std::string FighterAction::*slot;               ///< holds the label that it starts
};
const Command commands[]{
    {{Action::attack}, &FighterAction::attack},
    {{Action::down, Action::attack}, &FighterAction::skill1},
    {{Action::up, Action::attack}, &FighterAction::skill2},
    {{Action::skill}, &FighterAction::zhao1},
    {{Action::down, Action::skill}, &FighterAction::zhao2},
    {{Action::up, Action::skill}, &FighterAction::zhao3},
    {{Action::right, Action::attack}, &FighterAction::catch1},
    {{Action::right, Action::skill}, &FighterAction::catch2},
    {{Action::superSkill}, &FighterAction::bisha},
    {{Action::up, Action::superSkill}, &FighterAction::bishaUP},
    {{Action::down, Action::superSkill}, &FighterAction::bishaSUPER},
    {{Action::attack}, &FighterAction::attackAIR},
    {{Action::skill}, &FighterAction::skillAIR},
    {{Action::superSkill}, &FighterAction::bishaAIR},
    {{Action::dash}, &FighterAction::dash},
    {{Action::down, Action::dash}, &FighterAction::dashBack},
    {{Action::jump}, &FighterAction::jump},
    {{Action::down}, &FighterAction::defense},
};

std::string nameOf(const Clip& clip, const Area& area)
{
    return std::string(area.name) + " on frames " + std::to_string(area.first) + " to " + std::to_string(area.last) + " of "
        + std::string(clip.symbol().name);
}
}

struct Rehearsal::Cue {
    const Command* command;
    std::string action;                             ///< the label that it has to start
};
struct Rehearsal::Stand {
    double gap;                                     ///< between the two bodies
    double height = 0, targetHeight = 0;            ///< above the ground
};

Rehearsal::Rehearsal(const std::string& fighter)
{
    fight_.fighter = fighter;
    fight_.start(GameMode::SINGLE_VS_PEOPLE);
    if (!fight_.toRound()) throw std::runtime_error("the round does not begin");
    a_ = fight_.p1(), b_ = fight_.p2();
    movie_ = a_->getDisplay();
    GameInputer::setInput(GameInputType::P1, {pad_});
    const auto player = makeRef<FighterKeyCtrl>();
    player->classicMode = true;                     // a key that is held gives its command again and again
    a_->setActionCtrl(player);
}

void Rehearsal::run()
{
    static const Stand stands[]{{1}, {20}, {60}, {120}, {200}, {350}, {1, 60}, {20, 60, 60}, {20, 120}, {60, 120}, {100, 120},
        {20, 0, 60}, {60, 0, 120}, {200, 0, 200}};
    while (true) {
        shown_.clear(), landed_.clear();
        for (const Stand& stand : stands) rehearse(stand);
        std::set_difference(shown_.begin(), shown_.end(), landed_.begin(), landed_.end(), std::inserter(misses, misses.end()));
        if (movie_->currentFrame() == movie_->totalFrames()) return;
        transform();
    }
}

/// From one place: every command, and every one that can follow it.
void Rehearsal::rehearse(const Stand& stand)
{
    std::set<std::string> known;
    for (std::deque<std::vector<Cue>> plays{{}}; !plays.empty(); plays.pop_front())
        for (const Cue& next : play(stand, plays.front()))
            if (known.insert(next.action).second) {
                plays.push_back(plays.front());
                plays.back().push_back(next);
            }
}

/// Gives each command as soon as it starts what it has to, and returns what can follow the last one.
std::vector<Rehearsal::Cue> Rehearsal::play(const Stand& stand, const std::vector<Cue>& cues)
{
    const FighterAction& action = a_->getCtrler()->getMcCtrl()->getAction();
    std::string name = "form " + std::to_string(movie_->currentFrame() - 1);
    for (const Cue& cue : cues) name += ", " + cue.action;
    std::vector<Cue> next;
    auto cue = cues.begin();
    const auto goOn = [&] {
        pad_->held.clear();
        if (cue == cues.end()) {
            for (const Command& command : commands)
                if (!(action.*command.slot).empty()) next.push_back({&command, action.*command.slot});
        } else if (action.*cue->command->slot == cue->action) {
            pad_->held = cue->command->keys;
        }
        frame();
        if (cue != cues.end() && a_->getMC()->currentFrameName() == cue->action) ++cue;
        return free(a_);
    };
    take(stand);
    for (int i = 0; i < 4; ++i) goOn();
    expect(goOn, 25, name + ": does not end");
    pad_->held.clear();
    b_->isApplyG = true;
    expect([&] { frame(); return free(a_) && free(b_) && a_->team->children.size() == 1; }, 60, name + ": leaves something");
    expect([&] { return matchGoesOn(); }, 1, name + ": stops the match");
    return next;
}

void Rehearsal::take(const Stand& stand)
{
    const double ground = fight_.match.gameState->getMap()->playerBottom;
    a_->x = 600;
    b_->x = a_->x + (a_->getBodyArea()->width + b_->getBodyArea()->width) / 2 + stand.gap;
    a_->y = ground - stand.height;
    b_->y = ground - stand.targetHeight;
    b_->isApplyG = stand.targetHeight == 0;         // hangs there until it is hit
    a_->setDirect(1), b_->setDirect(-1);
    a_->qi = FighterMain::qiMax;
    a_->energy = a_->energyMax;
}

void Rehearsal::transform()
{
    const int form = movie_->currentFrame();
    take({200});
    if (!a_->getMC()->clip()->hasLabel("drevai")) a_->getCtrler()->doDrevai();          // only its scripts lead there
    pad_->held = {Action::drevai};
    frame(), frame();
    pad_->held.clear();
    expect([&] { frame(); return movie_->currentFrame() > form && free(a_); }, 30, "does not reach form " + std::to_string(form));
}

void Rehearsal::frame()
{
    for (FighterMain* fighter : {a_, b_}) fighter->hp = fighter->hpMax;
    fight_.match.gameRunData.gameTime = fight_.match.gameRunData.gameTimeMax;
    fight_.frames(1);
    watchBlows();
}

void Rehearsal::watchBlows()
{
    const GameLogic::HitsObj* const combo = GameLogic::getHitsObj(a_->id);
    const int before = std::exchange(combo_, combo ? combo->hits : 0);
    const HitVO* const landed = combo_ > before ? b_->hurtHit.get() : nullptr;
    const auto note = [&](const HitVO* hit, const std::string& name) {
        if (hit) shown_.insert(name);
        if (hit && landed && hit->id == landed->id) landed_.insert(name);
    };
    const auto watch = [&](const Clip& clip) {
        for (const Area* area : clip.areas())
            note(a_->getCtrler()->hitModel->getHitVOByDisplayName(area->name), nameOf(clip, *area));
    };
    watch(*a_->getMC()->clip());
    for (const auto& sprite : a_->team->children)
        if (sprite->asAttacker()) watch(*sprite->asAttacker()->mc());
        else if (sprite->asBullet())
            for (const HitVO* hit : sprite->getCurrentHits()) note(hit, "the shot " + hit->id);
    if (landed) landed_.insert("the shot " + landed->id);               // it bursts as it hits
}

void Rehearsal::expect(const std::function<bool()>& condition, double seconds, const std::string& fault)
{
    for (int frames = int(seconds * GameConfig::FPS_GAME); frames > 0; --frames)
        if (condition()) return;
    throw std::runtime_error(fault);
}

bool Rehearsal::free(const FighterMain* fighter) const
{
    const bool stands = fighter->getMC()->currentFrameName() == "站立";
    return stands && fighter->actionState == FighterActionState::NORNAL && !fighter->isInAir;
}

/// Bodies move, and the camera looks at both fighters.
bool Rehearsal::matchGoesOn()
{
    const double x = a_->x;
    a_->setVelocity(5);
    frame();
    a_->setVelocity();
    const GameCamera& camera = *fight_.match.gameState->camera();
    return a_->x != x && camera.getZoom() <= camera.autoZoomMax;
}
