#include "harness/Rehearsal.h"
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "fighter/Bullet.h"
#include "fighter/FighterAttacker.h"
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "fighter/script/FighterRoot.h"
#include "platform/core/Random.h"
#include <algorithm>
#include <deque>

using Action = GameInputAction;
using Kind = Rehearsal::Take::Kind;

namespace {
using Slot = std::string FighterAction::*;
struct Command {
    std::set<Action> keys;
    Slot slot;                                      ///< holds the label that it starts
};
const Command allCommands[]{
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
    {{Action::drevai}, &FighterAction::drevai},
    {{}, &FighterAction::unHolding},                // he lets go
    {{}, &FighterAction::hurtAction},               // the opponent attacks
};

const Slot blowsOnTheGround[]{&FighterAction::attack, &FighterAction::skill1, &FighterAction::skill2, &FighterAction::zhao1,
    &FighterAction::zhao2, &FighterAction::zhao3};
const Slot supers[]{&FighterAction::bisha, &FighterAction::bishaUP, &FighterAction::bishaSUPER};

const Rehearsal::Stand stands[]{{1}, {20}, {60}, {120}, {200}, {350}, {.gap = 20, .cornered = true}, {1, 60}, {20, 60, 60},
    {20, 120}, {60, 120}, {100, 120}, {60, 220}, {20, 0, 60}, {60, 0, 120}, {200, 0, 200}};

const FighterAction& armed(const FighterMain* fighter) { return fighter->getCtrler()->getMcCtrl()->getAction(); }

/// Also where its first cue has jumped on.
bool hasBegun(const FighterMain* fighter, const std::string& action)
{
    return fighter->getMC()->currentFrameName() == action || fighter->getCtrler()->getMcCtrl()->getCurAction() == action;
}

bool isFree(const FighterMain* fighter)
{
    const bool stands = fighter->getMC()->currentFrameName().starts_with("站立");       // a mode may have a stance of its own
    const int state = fighter->actionState;         // a counter may stay armed while he stands
    return stands && (state == FighterActionState::NORNAL || state == FighterActionState::HURT_ACT_ING) && !fighter->isInAir;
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

/// A command that he could have given.
struct Rehearsal::Offer {
    std::string label;
    Slot slot;
    int frame;                                      ///< of the take, from which on
};
struct Rehearsal::Fault : std::runtime_error {
    using std::runtime_error::runtime_error;
};

std::string Rehearsal::Take::name() const
{
    std::string text = "form " + std::to_string(form + 1);
    for (const std::string& label : mode) text += (&label == &mode.front() ? " after " : " ") + label;
    for (const std::string& label : commands) text += ", " + label;
    return text;
}

bool Rehearsal::played(std::string_view clip, int first, int last) const
{
    const auto frames = played_.find(clip);
    return frames != played_.end() && frames->second.lower_bound(first) != frames->second.upper_bound(last);
}

bool Rehearsal::isChanged(const Take& take) const
{
    return take.mode.empty() || changed_.contains({take.form, take.commands.back(), take.mode});
}

// ---- what is tried

Rehearsal::Rehearsal(Fight& fight, std::vector<Brief> briefs, double nearest)
    : onlyDistances(false), fight_(fight), briefs_(std::move(briefs)), nearest_(nearest), ways_{{0, {}}}
{
    rehearseForms();
}

Rehearsal::Rehearsal(Fight& fight, const Rehearsal& before, double nearest)
    : onlyDistances(true), fight_(fight), briefs_(before.briefs_), nearest_(nearest), ways_(before.ways_),
      changed_(before.changed_)
{
    rehearseForms();
}

void Rehearsal::rehearseForms()
{
    for (form_ = 0; form_ < briefs_.size(); ++form_) {
        const std::string name = Take{form_}.name();
        if (!onlyDistances && ways_.contains(form_) == briefs_[form_].byHand)
            faults.insert(name + (briefs_[form_].byHand ? ": a move leads into it after all" : ": no move leads into it"));
        ways_.try_emplace(form_, Way{form_});
        try {
            rehearseForm();
        } catch (const Fault& fault) {
            faults.insert(name + ": " + fault.what());
        }
    }
}

void Rehearsal::rehearseForm()
{
    std::vector<Commands> modes = briefs_[form_].modes;
    modes.emplace(modes.begin());
    lasting_.clear(), memories_.clear();
    for (const Commands& mode : modes) {
        begin(mode);
        memories_[mode] = memory();
        for (const auto& sprite : a_->team->children)
            if (sprite->asAttacker()) lasting_.insert(sprite->getDisplay()->name);
    }
    auto &usual = boxes_[false] = {}, &special = boxes_[true] = {};
    for (const Commands& mode : modes) {
        if (!onlyDistances)
            for (const Stand& stand : stands) rehearse(mode, stand);
        measureDistances(mode);
        jumpIn(mode);
    }
    if (onlyDistances) return;
    // A box that stands wrong is not excused by a wall that holds the opponent, or by a dash that has led past him
    for (const std::string& box : usual.shown)
        if (!usual.landed.contains(box)) misses.insert(box);
    for (const std::string& box : special.shown)
        if (!usual.landed.contains(box) && !special.landed.contains(box)) misses.insert(box);
}

/// From one place: every command and every one that can follow, each once, and the chain of plain attacks to its end.
/// From close by each one behind all that it can follow.
void Rehearsal::rehearse(const Commands& mode, const Stand& stand)
{
    const bool closeBy = &stand == stands;
    std::set<std::string> labels, played;
    std::set<std::pair<std::string, std::string>> pairs;
    for (std::deque<Take> due{{form_, mode, stand, {}, Kind::Chain}}; !due.empty(); due.pop_front()) {
        Take& before = due.front();
        const std::string last = before.commands.empty() ? "" : before.commands.back();
        before.again = before.kind == Kind::Any && played.contains(last);
        const std::vector<Offer> offers = attempt(before);
        if (takes.back().complete) played.insert(last);
        for (const auto& [label, slot, frame] : offers) {
            const bool answers = slot == &FighterAction::hurtAction;
            const bool chains =
                before.kind == Kind::Chain && slot == &FighterAction::attack && !std::ranges::count(before.commands, label);
            if (answers && (!stand.onGround() || before.provokedOn)) continue;
            if (label == "drevai" && !(closeBy && before.commands.empty())) continue;
            const bool inPairs = (closeBy || answers) && !before.commands.empty();
            const bool known = !labels.insert(label).second;
            const bool newPair = inPairs && pairs.emplace(before.commands.back(), label).second;
            if (known && !newPair && !chains) continue;

            Take& next = due.emplace_back(before);
            next.commands.push_back(label);
            next.kind = answers ? Kind::Answer : chains ? Kind::Chain : Kind::Any;
            if (!answers) continue;
            next.provokedOn = frame;
            due.emplace_back(next).provokedOn = frame - GameConfig::FPS_GAME / 10;      // a slow blow at a short stance
        }
    }
}

/// Bodies stand closer together than any step is long, and at other places in each rehearsal.
void Rehearsal::measureDistances(const Commands& mode)
{
    constexpr double farthest = 240, step = 10;
    for (const auto& [label, slot, frame] : attempt({form_, mode, {nearest_}})) {
        const bool isSuper = std::ranges::count(supers, slot);
        if (!isSuper && !std::ranges::count(blowsOnTheGround, slot)) continue;
        if (!isChanged({form_, mode, {}, {label}})) continue;
        for (double gap = nearest_; gap <= farthest; gap += step) attempt({form_, mode, {gap}, {label}, Kind::Distance});
        if (isSuper) attempt({form_, mode, {.gap = nearest_ + step, .cornered = true}, {label}, Kind::Distance});
    }
}

/// Strikes at one who stands below, from a few moments before he lands. A jump without a blow tells where he is then.
void Rehearsal::jumpIn(const Commands& mode)
{
    const Stand farAway{600};
    constexpr double ahead = 20;                    // of him when he strikes
    for (const auto& [label, slot, frame] : attempt({form_, mode, farAway, {"跳"}, Kind::Jump})) {
        if (slot != &FighterAction::attackAIR) continue;
        std::vector<Rect> way;                      // of the opponent, as he sees him
        for (const Moment& moment : takes.back().moments)
            if (moment.commands > 0 && moment.clip == a_->getMC()->clip()->symbol().name) way.push_back(moment.target);
        while (way.size() > 1 && way.back().y == way.front().y) way.pop_back();
        for (const int ticks : {6, 9, 12}) {
            const int pause = std::max(0, int(way.size()) - 1 - ticks * GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE);
            const double gap = farAway.gap - way[pause].x + ahead;
            attempt({.form = form_, .mode = mode, .stand = {gap}, .commands = {"跳", label}, .kind = Kind::Jump, .pause = pause});
        }
        return;
    }
}

/// Plays it and keeps it. Returns what can follow its last command.
std::vector<Rehearsal::Offer> Rehearsal::attempt(const Take& take)
{
    if (!isAsAfter(take.mode)) begin(take.mode);
    take_ = &takes.emplace_back(take);
    const std::string_view ownClip = a_->getMC()->clip()->symbol().name;
    std::vector<Offer> offers;
    try {
        offers = play();
        if (formOnShow() != form_) offers.clear();
        if (!ways_.contains(formOnShow())) {
            Way& way = ways_[formOnShow()] = ways_[form_];
            if (!take.mode.empty()) way.legs.push_back({stands[0], take.mode});
            way.legs.push_back({take.stand, take.commands});
        }
        cleanUp();
    } catch (const Fault& fault) {
        faults.insert(take.name() + ": " + fault.what());
        current_.reset();
    }
    take_ = nullptr;
    const size_t last = take.commands.size();
    const bool falls = take.stand.targetHeight > 0;                     // he may go up to one who reels there, whatever his mode
    for (const Moment& moment : takes.back().moments)
        if (last > 0 && !falls && moment.commands == last && moment.clip == ownClip &&
            playedBy_.emplace(form_, take.commands.back(), moment.frame).second)
            changed_.emplace(form_, take.commands.back(), take.mode);
    for (const Commands& mode : briefs_[form_].modes)                   // his behaviour may keep it to itself
        if (!isRemembered(take.mode) && std::ranges::count(take.commands, mode.front())) current_.reset();
    return offers;
}

/// Whether the fight can go on. He gets into a mode again by the same commands.
bool Rehearsal::isAsAfter(const Commands& mode)
{
    if (current_ != mode || formOnShow() != form_) return false;
    const auto& wanted = memories_.at(mode);
    if (!mode.empty()) {
        if (!isRemembered(mode)) return false;
        try {
            if (memory() != wanted) walk(stands[0], mode);
        } catch (const Fault&) {
            return false;                           // a mode that begins only once in a fight
        }
    }
    return memory() == wanted;
}

/// Whether his memory tells that he is in it, and not only his behaviour.
bool Rehearsal::isRemembered(const Commands& mode) const
{
    return std::ranges::count(memories_, memories_.at(mode), &std::pair<const Commands, Memory>::second) == 1;
}

// ---- how it is played

/// A new fight, up to that mode of the form that is rehearsed.
void Rehearsal::begin(const Commands& mode)
{
    current_.reset();
    fight_.start(GameMode::SINGLE_VS_PEOPLE);
    fight_.game.press(KEY_ENTER);                   // skips the opening
    if (!fight_.toRound()) throw Fault("the round does not begin");
    a_ = fight_.p1(), b_ = fight_.p2();
    b_->hpMax *= 100;                               // some supers take a whole life with one blow
    movies_ = {&a_->getDisplay()->movie(), &b_->getDisplay()->movie()};
    GameInputer::setInput(GameInputType::P1, {pad_});
    GameInputer::setInput(GameInputType::P2, {opponentsPad_});
    for (const auto& [fighter, side] : {std::pair{a_, GameInputType::P1}, {b_, GameInputType::P2}}) {
        const auto player = makeRef<FighterKeyCtrl>();
        player->inputType = side;
        player->classicMode = true;                 // a key that is held gives its command again and again
        fighter->setActionCtrl(player);
    }

    const Way& way = ways_[form_];
    if (way.firstForm > 0) a_->getDisplay()->gotoAndStop(int(way.firstForm) + 2);
    for (const auto& [stand, commands] : way.legs) walk(stand, commands);
    if (formOnShow() != form_) throw Fault("the move that led into it does not always");
    if (!mode.empty()) walk(stands[0], mode);
    current_ = mode;
}

/// Gives commands for the sake of what they bring about, until he stands and the opponent is on his feet.
void Rehearsal::walk(const Stand& stand, const Commands& commands)
{
    takePlaces(stand);
    int rested = 0;
    const auto arrived = [&] {
        a_->qi = FighterMain::qiMax;
        pressFor(commands);
        frame();
        rested = given_ == commands.size() && isFree(a_) && !armed(b_).isHurtFlying ? rested + 1 : 0;
        return rested > 2;
    };
    expect(arrived, 60, "does not get through " + Take{form_, {}, stand, commands}.name());
}

/// Gives each command of the take as soon as it starts what it has to, and notes what can follow the last one.
std::vector<Rehearsal::Offer> Rehearsal::play()
{
    const Commands& commands = take_->commands;
    const FighterAction& action = armed(a_);
    std::vector<Offer> offers;
    int frames = 0, waited = 0, begun = 0;
    bool answers = false;                           // a blow has started it, not the touch that some stances also wait for
    const auto over = [&] {
        const bool allGiven = given_ == commands.size();
        begun += given_ > 0;
        if (given_ == 0 || begun > take_->pause) pressFor(commands);
        if (take_->kind == Kind::Jump) pad_->held.insert(Action::right);
        if (allGiven) noteOffers(offers, frames);
        if (take_->provokedOn && frames >= *take_->provokedOn) provoke();
        ++frames;
        if (allGiven && !offers.empty() && ++waited > 20 * GameConfig::FPS_GAME) {
            take_->endless = true;
            pad_->held = std::ranges::find(allCommands, offers.back().slot, &Command::slot)->keys;
        }
        frame();
        if (!allGiven && take_->complete) answers = take_->kind == Kind::Answer && !b_->getCurrentHits().empty();
        if (answers && a_->hurtHit) throw Fault("the blow that he answers hurts him");
        // Only the direction of a command was taken
        const bool refused = !take_->complete && (action.isMoving || (action.isDefensing && commands[given_] != "防御"));
        return (isFree(a_) && b_->actionState != FighterActionState::ATTACK_ING) || refused;
    };
    takePlaces(take_->stand);
    // Each place has its own luck, whatever was played before; distances are compared at the same
    fightRandom().seed(take_->kind == Kind::Distance ? 0 : uint64_t(take_->stand.gap + take_->stand.targetHeight));
    for (int i = 0; i < 4; ++i) over();
    expect(over, 30, "does not end");
    return offers;
}

void Rehearsal::takePlaces(const Stand& stand)
{
    const MapMain& map = *fight_.match.gameState->getMap();
    const double apart = (a_->getArea()->width + b_->getArea()->width) / 2 + stand.gap;
    a_->x = stand.cornered ? map.right - 30 - apart : 600;
    b_->x = a_->x + apart;
    a_->y = map.playerBottom - stand.height;
    b_->y = map.playerBottom - stand.targetHeight;
    b_->isApplyG = stand.targetHeight == 0;         // hangs there until it is hit
    a_->setDirect(1), b_->setDirect(-1);
    a_->qi = FighterMain::qiMax;
    a_->energy = a_->energyMax;
    given_ = 0, asked_.clear(), provoked_ = false;
}

/// The keys of the next command, once it is armed. Until then he holds a key that charges.
void Rehearsal::pressFor(const Commands& commands)
{
    const FighterAction& action = armed(a_);
    if (!action.unHolding.empty()) pad_->held = lastKeys_;
    if (given_ == commands.size()) return;
    const auto next = std::ranges::find(allCommands, commands[given_], [&](const Command& one) { return action.*one.slot; });
    if (next == std::end(allCommands)) return;
    asked_ = commands[given_];
    pad_->held = lastKeys_ = next->keys;
}

/// The opponent comes near, also up into the air, and attacks: once, as soon as he can.
void Rehearsal::provoke()
{
    if (b_->actionState == FighterActionState::ATTACK_ING) provoked_ = true, b_->isApplyG = false;
    if (provoked_ || !isFree(b_)) return;
    b_->x = a_->x + a_->direct() * std::min(std::abs(b_->x - a_->x), 40.0);
    b_->y = a_->y;
    b_->setDirect(-a_->direct());
    opponentsPad_->held = {Action::attack};
}

void Rehearsal::noteOffers(std::vector<Offer>& offers, int frame) const
{
    for (const Command& command : allCommands)
        if (const std::string& label = armed(a_).*command.slot;
            !label.empty() && !std::ranges::count(offers, label, &Offer::label))
            offers.push_back({label, command.slot, frame});
}

/// Until both stand, and what he has sent off is gone.
void Rehearsal::cleanUp()
{
    const auto stays = [&](const auto& sprite) { return sprite == a_ || lasting_.contains(sprite->getDisplay()->name); };
    asked_.clear();
    b_->isApplyG = true;
    const auto over = [&] {
        frame();
        return isFree(a_) && isFree(b_) && std::ranges::all_of(a_->team->children, stays);
    };
    expect(over, 120, "leaves something");
    take_ = nullptr;
    expect([&] { return matchGoesOn(); }, 1, "stops the match");
    if (a_->team->children.size() > 1) current_.reset();
}

// ---- what is seen

/// The keys are let go behind it.
void Rehearsal::frame()
{
    for (FighterMain* fighter : {a_, b_}) fighter->hp = fighter->hpMax;
    fight_.match.gameRunData.gameTime = fight_.match.gameRunData.gameTimeMax;
    const bool reeling = b_->actionState == FighterActionState::HURT_ING;
    fight_.frames(1);
    pad_->held.clear(), opponentsPad_->held.clear();
    if (!fight_.match.actionEnable) throw Fault("one blow ends the round");
    if (!asked_.empty() && hasBegun(a_, asked_)) ++given_, asked_.clear();
    if (take_) take_->complete = given_ == take_->commands.size();
    watch(reeling);
}

void Rehearsal::watch(bool reeling)
{
    const GameLogic::HitsObj* const combo = GameLogic::getHitsObj(a_->id);
    const int before = std::exchange(combo_, combo ? combo->hits : 0);
    const HitVO* const blow = combo_ > before ? b_->hurtHit.get() : nullptr;
    body_ = b_->getBodyArea().value_or(body_);                          // a new pose has none until its first tick
    if (take_ && take_->complete) take_->damage += b_->hpMax - b_->hp;
    // A box that chance or a counter has brought only where nobody stood has not missed
    const bool withinReach = take_ && take_->stand.gap <= 60 && take_->stand.targetHeight == 0 && formOnShow() == form_;
    auto& boxes = boxes_[take_ && (take_->again || take_->stand.cornered)];
    const auto note = [&](const HitVO* hit, const std::string& name) {
        if (withinReach) boxes.shown.insert(name);
        if (blow && hit->id == blow->id) boxes.landed.insert(name);
    };
    const auto watchClip = [&](const Clip& clip, const IGameSprite& sprite) {
        played_[clip.symbol().name].insert(clip.currentFrame());
        if (!take_ || (&sprite == a_ && isFree(a_))) return;
        for (const Area* area : clip.areas())
            if (!area->name.ends_with("mian") && area->name != "bdmn" && area->rect.width > 1)
                if (const HitVO* hit = a_->getCtrler()->hitModel->getHitVOByDisplayName(area->name))
                    note(hit, nameOf(clip, *area));
        const double ahead = sprite.direct() > 0 ? body_.x - sprite.x : sprite.x - body_.right();
        take_->moments.push_back(
            {clip.symbol().name, clip.currentFrame(), given_, {ahead, body_.y - sprite.y, body_.width, body_.height},
                b_->isAllowBeHit || blow, reeling, blow ? blow->id : ""});
    };
    const auto shot = [&](const HitVO* hit) { return "the shot " + hit->id + " of " + Take{form_}.name(); };
    watchClip(*a_->getMC()->clip(), *a_);
    for (const auto& sprite : a_->team->children)
        if (sprite->asAttacker()) watchClip(*sprite->asAttacker()->mc(), *sprite);
        else if (sprite->asBullet())
            for (const HitVO* hit : sprite->getCurrentHits()) {
                if (withinReach) boxes.shown.insert(shot(hit));
                // of a volley one hits, and the others pass through him while he is safe
                if (hit->currentArea && hit->currentArea->intersects(body_)) boxes.landed.insert(shot(hit));
            }
    if (blow) boxes.landed.insert(shot(blow));                          // it bursts as it hits
}

void Rehearsal::expect(const std::function<bool()>& condition, double seconds, const std::string& fault)
{
    for (int frames = int(seconds * GameConfig::FPS_GAME); frames > 0; --frames)
        if (condition()) return;
    throw Fault(fault + " (he is on frame " + std::to_string(a_->getMC()->clip()->currentFrame()) + ")");
}

/// Bodies move, and the camera looks at both fighters.
bool Rehearsal::matchGoesOn()
{
    const double x = a_->x;
    a_->setVelocity(x > 600 ? -5 : 5);
    frame();
    a_->setVelocity();
    const GameCamera& camera = *fight_.match.gameState->camera();
    return a_->x != x && camera.getZoom() <= camera.autoZoomMax;
}

size_t Rehearsal::formOnShow() const { return a_->getDisplay()->currentFrame() - 2; }

/// What a move may leave behind for the next: the fields of his movie, a spell on either walk, and what his stance arms.
Rehearsal::Memory Rehearsal::memory() const
{
    auto fields = a_->getDisplay()->script<FighterRoot>()->fields;
    std::erase_if(fields, [](const auto& field) { return field.second == 0; });
    fields["own speed"] = a_->speed, fields["opponent's speed"] = b_->speed;
    for (const Command& command : allCommands) fields["can " + armed(a_).*command.slot] = 1;
    return fields;
}
