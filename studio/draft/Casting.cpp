/*
 * Fills a fighter's plan with movements and drawings: how he strikes and enters, and what is seen
 * of his bullets and blows. cast() sets the order. Supers get their drawings first, because the
 * choice of a movement looks at the strike's drawing and later steps fill in what is still empty.
 * Scenes and attacks follow, and bullets still without a drawing come last. used_ counts the
 * chosen moves through the whole run and steers later choices away from them.
 */
#include "studio/draft/Casting.h"
#include "fighter/models/HitType.h"
#include "studio/Source.h"
#include "studio/fighter/Shots.h"
#include <algorithm>
#include <cmath>

using nlohmann::json;

Casting::Casting(const std::string& root, FormPlan& plan)
    : plan_(plan), moves_(Moves::of(root)), fighter_(Cast::of(root).fighter(plan.board.look)),
      look_(fighter_.forms[std::min(plan.number, fighter_.forms.size() - 1)]),
      wishes_(JsonFile(root + "/content/cast.json").all().value(plan.board.fighter, json::object()))
{
    for (const Move& move : moves_.all()) liked_.push_back(&move);
    // M010 gives 10 * 8 plus the form: 80 for form 0, 81 for form 1. Nothing else goes into the
    // seed, so a fighter keeps his taste from build to build.
    std::mt19937 taste(unsigned(std::atoi(plan.board.fighter.c_str() + 1) * 8 + plan.number));
    for (size_t i = liked_.size(); i > 1; --i) std::swap(liked_[i - 1], liked_[taste() % i]);
    if (plan.number > 0)                // a later form shows the same supers, and moves in a way of its own
        for (const char* key : {"chain", "moves", "gather", "win"}) wishes_.erase(key);
    for (const json& group : {wishes_.value("chain", json::array()), wishes_.value("moves", json::object())})
        for (const json& name : group) used_[name] = 1;             // kept for the commands that wish them
}

void Casting::cast()
{
    gather_ = wish("gather", "gather");
    for (const char* family : {"必杀", "上必杀", "超必杀", "空中必杀"}) castSuper(family);
    for (ClipPlan& clip : plan_.clips)
        for (Sequence& sequence : clip.sequences) {
            if (sequence.origin == Sequence::Written) continue;
            if (sequence.family.empty() && !clip.sentBy) castScene(sequence);
            else castAttack(clip, sequence);
        }
    castShots();
}

// ---- movements

std::vector<const Move*> Casting::suiting(const Uses& uses, const Strike* strike) const
{
    std::vector<const Move*> found;
    const bool armed = look_.weaponKind != "fist" && look_.weaponKind != "caster";
    const auto rank = [&](const Move* move) {
        // Movements of casters count as own for whoever fights, except for gathering and flurries.
        const bool own = move->kind == look_.weaponKind || move->kind == "any" || (!armed && move->kind == "fist") ||
            (move->kind == "caster" && uses[0] != "gather" && uses[0] != "flurry");
        const bool kicks = move->family == "kicks" || (move->family == "throws" && move->kind == "fist");
        const bool hasBlades = look_.twoWeapons || std::ranges::count(move->strikeWith, file::Joint::FarTip) == 0;
        if (!(own || kicks) || !hasBlades || std::ranges::count(uses, move->use) == 0) return -1;
        // A strike lasts when its first and last frame are 7 or more apart. usesOf() and wished()
        // use the same bound, so the three must change together.
        const bool lasts = strike && strike->last - strike->first >= 7, oddLength = strike && lasts != move->strikesOn();
        const auto taken = used_.find(move->name);
        // Lower is better. An own move for the first use that was chosen once costs 4 and beats an
        // unused kick for the second use at 3 + 2 = 5; chosen twice it costs 8 and loses.
        return 3 * int(std::ranges::find(uses, move->use) - uses.begin()) + 2 * !own + 4 * oddLength +
            4 * (taken == used_.end() ? 0 : taken->second);
    };
    std::ranges::copy_if(liked_, std::back_inserter(found), [&](const Move* move) { return rank(move) >= 0; });
    // The sort is stable, so equals stay in the order of liked_, where the fighter's taste shows.
    std::ranges::stable_sort(found, {}, rank);
    return found;
}

std::string Casting::choose(const std::vector<const Move*>& moves)
{
    const std::string name = moves.empty() ? "cast_forward" : moves[0]->name;
    ++used_[name];
    return name;
}

std::string Casting::wish(const char* key, std::string_view use)
{
    const std::string name = wishes_.value(key, "");
    // A known wish is taken whatever its use, and is not counted. Otherwise the best move for that
    // use is chosen.
    return moves_.find(name) ? name : choose(suiting({use}, nullptr));
}

Casting::Uses Casting::usesOf(const Sequence& sequence, const Strike& strike) const
{
    // Gives the uses in order of preference. An earlier test hides the later ones: a short plain
    // hit of power 90 and hity -2, without a drawing and made standing on the ground, passes them
    // all and ends as heavy, then blow.
    const Point speed = sequence.speedOn(strike.first);
    const bool lasts = strike.last - strike.first >= 7;
    const bool dives =
        speed.y > 8 || sequence.falls || (sequence.waits() && (sequence.inAir() || sequence.find({"setTouchFloor"})));
    if (!strike.hit) {
        // The result is used unchecked, so a strike without a hit must have a call on its first
        // frame that sends something.
        const ScriptCall* const call =
            *std::ranges::find_if(sequence.calls, [&](auto* c) { return c->frame == strike.first && c->sends(); });
        if (sequence.inAir()) return {"air_cast", "air"};
        if (call->named(Named::Bullet).empty())
            return call->attacker().x.moveToTarget ? Uses{"cast_down", "cast_up"} : Uses{"cast", "heavy"};
        if (lasts) return {"beam", "flurry"};
        return call->bullet().y.start.value_or(0) < -2 ? Uses{"cast_up", "lift"} : Uses{"cast", "blow"};
    }
    const HitRecord& hit = *strike.hit;
    if (hit.hitType == HitType::CATCH && !lasts && !sequence.inAir()) return {"grab"};
    if (dives) return {"dive", "air"};
    if (sequence.inAir()) return strike.drawing.empty() ? Uses{"air"} : Uses{"air_cast", "air"};
    if (speed.x >= 18) return lasts && hit.hurtType == 0 ? Uses{"flurry", "rush"} : Uses{"rush", "heavy"};
    if (speed.y < -6) return {"lift", "air"};
    // When he hardly moves, the pose follows from where the drawing appears, so the drawing must
    // have been set by now.
    if (!strike.drawing.empty() && speed.x < 4 && !isChain(sequence.family)) {
        if (strike.drawing.place() == Drawing::Place::Body) return lasts ? Uses{"flurry", "burst"} : Uses{"burst", "heavy"};
        if (lasts) return {"beam", "flurry"};
        if (strike.drawing.place() == Drawing::Place::Hand) return {"cast", "heavy"};
        return hit.hity < -4 ? Uses{"cast_up", "lift"} : Uses{"cast_down", "heavy"};
    }
    if (lasts) return {"flurry"};
    if (hit.hity <= -4) return {"lift", "heavy"};
    return hit.hurtType == 1 || hit.power >= 80 ? Uses{"heavy", "blow"} : Uses{"blow", "low"};
}

std::vector<const Move*> Casting::movementsFor(const Sequence& sequence, const Strike& strike) const
{
    return suiting(usesOf(sequence, strike), &strike);
}

/// What the cast says of this command, where it can do what the cues ask.
const Move* Casting::wished(const Sequence& sequence, const Strike& strike) const
{
    if (sequence.family.empty()) return nullptr;
    const json chain = wishes_.value("chain", json::array());
    std::string name = wishes_.value("moves", json::object()).value(sequence.family, "");
    // A chain family that ends in 3 takes chain[2], which then wins over an entry under moves.
    if (const size_t step = sequence.family.back() - '1'; isChain(sequence.family) && step < chain.size()) name = chain[step];
    const Move* move = moves_.find(name);
    if (!move || !move->strikes()) return nullptr;

    const std::string_view use = usesOf(sequence, strike)[0];
    // The strike that grabs gets the grab whose finish is the wished throw; castAttack() then
    // gives the throw itself to the last strike.
    if (move->use == "throw" && use == "grab")                      // the grab that ends in it
        for (const Move* grab : suiting({"grab"}, nullptr))
            if (grab->finish == move->name) return grab;
    const auto inAir = [](std::string_view word) { return word == "dive" || word.starts_with("air"); };
    const bool lasts = strike.last - strike.first >= 7;
    // The constructor has set 1, so more means that the move has been chosen since and the wish is
    // spent. Air and ground do not mix, nor do grabs and blows.
    if (used_.at(name) > 1 || inAir(use) != inAir(move->use) || (use == "grab") != (move->use == "grab")) return nullptr;
    if ((use == "dive" && sequence.waits() && move->use != "dive") || (move->use == "throw" && !sequence.isThrow()))
        return nullptr;
    // The length must fit too, but in the air, in a rush and for a throw either will do.
    return lasts == move->strikesOn() || inAir(use) || use == "rush" || move->use == "throw" ? move : nullptr;
}

void Casting::castScene(Sequence& sequence)
{
    // A later form comes in by transforming, whatever the cast wishes.
    if (sequence.label == "开场") sequence.move = plan_.number > 0 ? "transform" : wish("enter", "enter");
    if (sequence.label == "胜利") sequence.move = wish("win", "win");
    if (sequence.label == "失败") sequence.move = wish("lose", "lose");
    if (sequence.label == "drevai") sequence.move = "transform";
}

void Casting::castAttack(const ClipPlan& clip, Sequence& sequence)
{
    // Clips that a call sends get drawings but no moves, unless they are twins. Where this is
    // false sentBy is set, on which the call of force() below relies.
    const bool seen = !clip.sentBy || clip.twin;
    if (seen) sequence.move = sequence.inAir() && !clip.sentBy ? "air_charge" : gather_;
    if (seen && sequence.find({"setHurtAction"})) sequence.move = "guard";
    const Move* before = nullptr;
    for (Strike& strike : sequence.strikes) {
        const bool magic = strike.hit && strike.hit->hitType >= HitType::MAGIC && strike.hit->hitType <= HitType::STONE &&
            strike.hit->hitType != HitType::KAN_HEAVY;
        const bool special = sequence.family.starts_with("招") || sequence.family.starts_with("砍技") || sequence.isSuper();
        const bool still = std::abs(sequence.speedOn(strike.first).x) < 6 && !sequence.inAir();
        const Move* move = seen ? wished(sequence, strike) : nullptr;
        const bool casts = move && move->kind == "caster";
        // Comes before the choice of a movement, which depends on the drawing. A drawing from
        // castSuper() is left alone.
        if (strike.hit && strike.drawing.empty() &&
            (strike.raised || !seen || casts || (magic && special && (still || sequence.isSuper()))))
            strike.drawing =
                force(strike, still && (seen || clip.sentBy->attacker().applyG || !clip.sentBy->attacker().y.offset));
        if (!seen) continue;
        // After a move with a finish, the last strike takes that finish, even over a wish.
        if (before && !before->finish.empty() && &strike == &sequence.strikes.back()) move = moves_.find(before->finish);
        strike.move = choose(move ? std::vector{move} : movementsFor(sequence, strike));
        before = moves_.find(strike.move);
    }
    for (Strike& strike : sequence.strikes) followPush(sequence, strike);
    if (seen || !sequence.strikes.empty()) return;

    // An attacker on its way
    if (sequence.find({"move"}) && sequence.way == Sequence::Command)
        sequence.extras.push_back({"", sequence.first, sequence.last, {.name = Shots::flying(fighter_.theme), .size = 14}});
}

// ---- drawings

Drawing Casting::force(const Strike& strike, bool nearGround) const
{
    // The strike must have a hit. Away from the ground its type picks one of three drawings; near
    // the ground a type without a drawing of its own takes what Shots::rising() names for the
    // theme.
    const int type = strike.hit->hitType;
    const bool armed = look_.weaponKind != "fist" && look_.weaponKind != "caster";
    if (!nearGround) {
        if (type == HitType::ELECTRIC) return {"lightning"};
        return {type == HitType::KAN || type == HitType::KAN_HEAVY || (armed && type < HitType::MAGIC) ? "slash" : "burst"};
    }
    if (type == HitType::FIRE) return {"blaze"};
    if (type == HitType::ICE) return {"spikes"};
    if (type == HitType::ELECTRIC) return {"storm"};
    return {type == HitType::STONE ? "rocks" : Shots::rising(fighter_.theme)};
}

std::vector<Drawing> Casting::drawingsOf(const std::string& family) const
{
    static const std::vector<std::string> known = Drawing::names();
    std::vector<Drawing> drawings;
    // Words that name no drawing are passed over without a message, and a family without a wish
    // gives an empty list.
    for (const std::string& word : wordsOf(wishes_.value("draws", json::object()).value(family, "")))
        if (std::ranges::count(known, word)) drawings.push_back({word});
    return drawings;
}

/// A super shows all that the cast names for it: as its bullets, as its blows, and the rest only to be seen.
void Casting::castSuper(const std::string& family)
{
    std::vector<Drawing> drawings = drawingsOf(family);
    std::vector<std::pair<Sequence*, Strike*>> blows;
    Sequence* sender = nullptr;
    for (ClipPlan& clip : plan_.clips)
        for (Sequence& sequence : clip.sequences) {
            if (sequence.family != family || sequence.origin == Sequence::Written) continue;
            // A hit without power goes into neither group and gets no drawing here.
            for (Strike& strike : sequence.strikes)
                if (strike.hit && strike.hit->power > 0) blows.push_back({&sequence, &strike});
                else if (!strike.hit) sender = &sequence;
        }
    if (drawings.empty()) return;
    // For 超必杀 in form 2 this is 1.3 * 1.2 = 1.56, so a size of 24 becomes 37 after rounding.
    const double grand = (family == "超必杀" ? 1.3 : 1) * (1 + .1 * plan_.number);
    const auto sized = [&](Drawing drawing, double power) {
        const bool isPower = drawing.staging().size == 0;
        if (isPower) drawing.size = std::round((drawing.name == "beam" || drawing.name == "frost" ? 15 : 24) * grand);
        else if (grand > 1) drawing.size = std::round(drawing.radius(power) * grand);
        return drawing;
    };

    size_t next = 0;
    // Those fit for bullets move to the front in their own order, so drawings[0] tells whether
    // there is one. Without a sender nothing moves.
    std::ranges::stable_partition(drawings, [&](const Drawing& drawing) { return sender && drawing.suitsAsBullet(); });
    for (const Sequence& sequence : plan_.clips[0].sequences)
        for (const ScriptCall* call : sequence.calls) {
            const std::string child = call->named(Named::Bullet);
            const bool chosen = std::ranges::count(plan_.shots, child, &std::pair<std::string, Drawing>::first);
            if (sequence.family != family || child.empty() || chosen || !drawings[0].suitsAsBullet()) continue;
            // When the fitting ones run out, the first serves again. next is not reset, so the
            // blows go on with the first drawing left.
            Drawing shot = drawings[next < drawings.size() && drawings[next].suitsAsBullet() ? next++ : 0];
            const auto same = [&](const ScriptCall* other) { return !other->named(Named::Bullet).empty(); };
            shot.size = std::round((std::ranges::count_if(sequence.calls, same) > 3 ? 14 : 24) * grand);
            plan_.shots.push_back({child, shot});
        }

    // The first is what the super is about: it strikes the greatest blow. A fighter on the move strikes the others himself.
    const auto damage = [](const std::pair<Sequence*, Strike*>& blow) { return blow.second->hit->power * blow.second->hits(); };
    // Three hits of power 40 make 120 and come before a single one of 100.
    std::ranges::stable_sort(blows, std::greater(), damage);
    for (const auto& [sequence, strike] : blows) {
        const bool moves = std::abs(sequence->speedOn(strike->first).x) > 6;
        if (next < drawings.size()) strike->drawing = sized(drawings[next++], strike->hit->power);
        else if (!moves && strike->hits() > 2) strike->drawing = sized(drawings.back(), strike->hit->power);
    }
    // Null when the super neither strikes with power nor sends, and the loop then does not run. A
    // sender has at least one strike, so back() has something to give.
    Sequence* const stage = blows.empty() ? sender : blows[0].first;
    for (; stage && next < drawings.size(); ++next) {
        const Strike& with = blows.empty() ? stage->strikes.back() : *blows[0].second;
        Drawing drawing = sized(drawings[next], 0);
        if (drawing.name == "moon" || drawing.name == "sun" || drawing.name == "fireworks") drawing.higher = 50;
        // Begins 8 frames before the blow: for a blow on frame 20 that is 12, or 15 when the
        // sequence starts there. Frozen frames are skipped, up to the blow at most.
        int first = std::max(stage->first, with.first - 8);
        while (stage->frozenOn(first) && first < with.first) ++first;
        if (drawing.staging().size == 0) first = with.first;        // bare force comes with the blow
        const int length = drawing.staging().size == 0 ? std::max(10, with.last - with.first) : 32;
        stage->extras.push_back({"", first, std::min(stage->last, first + length), drawing});
    }
}

/// What strikes many times goes along with whom it pushes.
void Casting::followPush(const Sequence& sequence, Strike& strike) const
{
    if (!strike.hit || strike.drawing.empty() || strike.hits() < 2) return;
    // How far the one who is hit gets ahead of the fighter: hitx 8 over 10 frames against a
    // fighter who stands gives 7.2 * 10 = 72. A drawing up to 1.5 * 72 + 30 = 138 wide then
    // travels 72.
    double way = 0;
    for (int frame = strike.first; frame < strike.last; ++frame)
        way += .9 * strike.hit->hitx - sequence.speedOn(frame).x;
    const bool reaches = strike.drawing.box(strike.hit->power).width > 1.5 * way + 30;
    // At most 400. A drawing whose staging has a way of its own goes at least 20, even when nobody
    // is pushed ahead.
    if (way > 20 && !reaches) strike.drawing.path = std::round(std::min(way, 400.0));
    else if (strike.drawing.staging().way > 0) strike.drawing.path = std::round(std::max(way, 20.0));
}

/// Bullets of skills are small things of his supers now and then: they tell who he is.
void Casting::castShots()
{
    std::vector<Drawing> own;
    for (const char* family : {"必杀", "上必杀", "空中必杀", "超必杀"})
        std::ranges::copy_if(drawingsOf(family), std::back_inserter(own), [](const Drawing& drawing) {
            return drawing.suitsAsBullet() && drawing.staging().size > 0;
        });
    std::set<std::string> children;
    for (const ScriptCall& call : plan_.scripts.calls) {
        const std::string child = call.named(Named::Bullet);
        if (child.empty() || std::ranges::count(plan_.shots, child, &std::pair<std::string, Drawing>::first)) continue;
        // The first, third and fifth new child get a drawing, the second and fourth none. With two
        // drawings these are own[0], own[1] and own[0] again. A child met a second time is not
        // counted.
        if (children.insert(child).second && children.size() % 2 == 1 && !own.empty())
            plan_.shots.push_back({child, own[children.size() / 2 % own.size()]});
    }
}
