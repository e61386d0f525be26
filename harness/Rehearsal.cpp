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

/// Also where its first cue has jumped on.
bool hasBegun(FighterMain& fighter, const std::string& action)
{
    return fighter.getMC()->currentFrameName() == action || fighter.getCtrler()->getMcCtrl()->getCurAction() == action;
}

/// A box that travels is one area a frame: they all have one name.
std::string nameOf(const Clip& clip, const Area& area)
{
    int first = area.first;
    for (bool found = true; found && first > 1; first -= found)
        found = std::ranges::count(clip.symbol().areasOn(first - 1), area.name, &Area::name) > 0;
    return std::string(area.name) + " from frame " + std::to_string(first) + " of " + std::string(clip.symbol().name);
}
}

struct Rehearsal::Order {
    const Command* command;
    std::string action;                             ///< the label that it has to start
};
struct Rehearsal::Fault : std::runtime_error {
    using std::runtime_error::runtime_error;
};

Rehearsal::Rehearsal(Fight& fight) : fight_(fight)
{
    static const Stand stands[]{{1}, {20}, {60}, {120}, {200}, {350}, {1, 60}, {20, 60, 60}, {20, 120}, {60, 120}, {100, 120},
        {20, 0, 60}, {60, 0, 120}, {200, 0, 200}};
    try {
        begin();
        while (true) {
            shown_.clear(), landed_.clear();
            for (const Stand& stand : stands) rehearse(stand);
            std::ranges::set_difference(shown_, landed_, std::inserter(misses, misses.end()));
            if (a_->getDisplay()->currentFrame() == a_->getDisplay()->totalFrames()) return;
            ++form_;
            transform();
        }
    } catch (const Fault& fault) {
        faults.insert(fault.what());
    }
}

/// A new fight, in the form that is rehearsed.
void Rehearsal::begin()
{
    take_ = nullptr;
    fight_.start(GameMode::SINGLE_VS_PEOPLE);
    if (!fight_.toRound()) throw Fault("the round does not begin");
    a_ = fight_.p1(), b_ = fight_.p2();
    b_->hpMax *= 100;                               // some supers take a whole life with one blow
    movie_ = &a_->getDisplay()->movie();
    pad_->held.clear();
    GameInputer::setInput(GameInputType::P1, {pad_});
    const auto player = makeRef<FighterKeyCtrl>();
    player->classicMode = true;                     // a key that is held gives its command again and again
    a_->setActionCtrl(player);
    a_->getDisplay()->gotoAndStop(int(form_) + 2);
}

/// From one place: every command, and every one that can follow it.
void Rehearsal::rehearse(const Stand& stand)
{
    std::set<std::string> known;
    for (std::deque<std::vector<Order>> plays{{}}; !plays.empty(); plays.pop_front()) {
        std::vector<Order> next;
        try {
            play(stand, plays.front(), next);
        } catch (const Fault& fault) {
            faults.insert(fault.what());
            begin();
        }
        if (a_->getDisplay()->currentFrame() != int(form_) + 2) begin();        // a move has changed his form
        for (const Order& order : next)
            if (known.insert(order.action).second) {
                plays.push_back(plays.front());
                plays.back().push_back(order);
            }
    }
}

/// Gives each command as soon as it starts what it has to, and notes what can follow the last one.
void Rehearsal::play(const Stand& stand, const std::vector<Order>& orders, std::vector<Order>& next)
{
    const FighterAction& action = a_->getCtrler()->getMcCtrl()->getAction();
    take_ = &takes.emplace_back(Take{form_, stand});
    std::string name = "form " + std::to_string(form_ + 1);
    for (const Order& order : orders) name += ", " + order.action, take_->commands.push_back(order.action);
    given_ = 0;
    int patience = 20 * GameConfig::FPS_GAME;       // a move may go on until the player ends it with a command that it offers
    const auto goOn = [&] {
        pad_->held.clear();
        if (given_ == orders.size()) {
            for (const Command& command : commands)
                if (const std::string& label = action.*command.slot;
                    !label.empty() && !std::ranges::count(next, label, &Order::action))
                    next.push_back({&command, label});
            if (stand.gap == 20 && !action.hurtAction.empty()) provoke();
            const bool busy = a_->actionState != FighterActionState::NORNAL;
            if (busy && --patience < 0 && !next.empty()) pad_->held = next.back().command->keys;
            if (patience < 0 && !action.hitTarget.empty() && !a_->isInAir) b_->x = a_->x, b_->y = a_->y;     // he lies in wait
        } else if (action.*orders[given_].command->slot == orders[given_].action) {
            pad_->held = orders[given_].command->keys;
        }
        frame();
        const bool refused = given_ < orders.size() && action.isDefensing && orders[given_].action != "防御";   // down is held
        return free(a_) || refused;
    };
    const auto follow = [&] {
        const bool done = goOn();
        if (given_ < orders.size() && hasBegun(*a_, orders[given_].action)) ++given_;
        return done;
    };
    take(stand);
    for (int i = 0; i < 4; ++i) follow();
    expect(follow, 25, name + ": does not end");
    pad_->held.clear();
    b_->isApplyG = true;
    expect([&] { frame(); return free(a_) && free(b_) && a_->team->children.size() == 1; }, 120, name + ": leaves something");
    take_ = nullptr;
    expect([&] { return matchGoesOn(); }, 1, name + ": stops the match");
}

/// The opponent strikes into a counter stance.
void Rehearsal::provoke()
{
    const auto blow = makeRef<HitVO>(HitRecord{.id = "k1", .power = 40});
    blow->owner = b_;
    a_->beHit(blow, {});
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
    take({200});
    if (!a_->getMC()->clip()->hasLabel("drevai")) a_->getCtrler()->doDrevai();          // only its cues lead there
    pad_->held = {Action::drevai};
    frame(), frame();
    pad_->held.clear();
    const std::string name = "form " + std::to_string(form_ + 1);
    expect([&] { frame(); return a_->getDisplay()->currentFrame() > int(form_) + 1 && free(a_); }, 30, "does not reach " + name);
    expect([&] { return matchGoesOn(); }, 1, "the change into " + name + " stops the match");
}

void Rehearsal::frame()
{
    for (FighterMain* fighter : {a_, b_}) fighter->hp = fighter->hpMax;
    fight_.match.gameRunData.gameTime = fight_.match.gameRunData.gameTimeMax;
    const bool reeling = b_->actionState == FighterActionState::HURT_ING;
    fight_.frames(1);
    if (!fight_.match.actionEnable) throw Fault("form " + std::to_string(form_ + 1) + ": one blow ends the round");
    watchBlows(reeling);
}

void Rehearsal::watchBlows(bool reeling)
{
    const GameLogic::HitsObj* const combo = GameLogic::getHitsObj(a_->id);
    const int before = std::exchange(combo_, combo ? combo->hits : 0);
    const HitVO* const landed = combo_ > before ? b_->hurtHit.get() : nullptr;
    body_ = b_->getBodyArea().value_or(body_);                          // a new pose has none until its first tick
    // A box that chance or a counter has brought only where nobody stood has not missed
    const bool withinReach = take_ && take_->stand.gap <= 60 && take_->stand.targetHeight == 0;
    const auto note = [&](const HitVO* hit, const std::string& name) {
        if (withinReach) shown_.insert(name);
        if (landed && hit->id == landed->id) landed_.insert(name);
    };
    const auto watch = [&](const Clip& clip, const IGameSprite& sprite) {
        for (const Area* area : clip.areas())
            if (!area->name.ends_with("mian") && area->name != "bdmn" && area->rect.width > 1)
                if (const HitVO* hit = a_->getCtrler()->hitModel->getHitVOByDisplayName(area->name))
                    note(hit, nameOf(clip, *area));
        if (!take_ || (&sprite == a_ && free(a_))) return;
        const double ahead = sprite.direct() > 0 ? body_.x - sprite.x : sprite.x - body_.right();
        take_->moments.push_back(
            {clip.symbol().name, clip.currentFrame(), given_, {ahead, body_.y - sprite.y, body_.width, body_.height},
                b_->isAllowBeHit || landed, reeling, landed ? landed->id : ""});
    };
    watch(*a_->getMC()->clip(), *a_);
    for (const auto& sprite : a_->team->children)
        if (sprite->asAttacker()) watch(*sprite->asAttacker()->mc(), *sprite);
        else if (sprite->asBullet())
            for (const HitVO* hit : sprite->getCurrentHits()) {
                if (withinReach) shown_.insert("the shot " + hit->id);
                // of a volley one hits, and the others pass through him while he is safe
                if (hit->currentArea && hit->currentArea->intersects(body_)) landed_.insert("the shot " + hit->id);
            }
    if (landed) landed_.insert("the shot " + landed->id);               // it bursts as it hits
}

void Rehearsal::expect(const std::function<bool()>& condition, double seconds, const std::string& fault)
{
    for (int frames = int(seconds * GameConfig::FPS_GAME); frames > 0; --frames)
        if (condition()) return;
    throw Fault(fault + " (he is on frame " + std::to_string(a_->getMC()->clip()->currentFrame()) + ")");
}

bool Rehearsal::free(const FighterMain* fighter) const
{
    const bool stands = fighter->getMC()->currentFrameName() == "站立";
    const int state = fighter->actionState;         // a counter may stay armed while he stands
    return stands && (state == FighterActionState::NORNAL || state == FighterActionState::HURT_ACT_ING) && !fighter->isInAir;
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
