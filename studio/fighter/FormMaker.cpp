#include "studio/fighter/FormMaker.h"
#include "GameConfig.h"
#include "studio/fighter/Gaps.h"
#include <algorithm>
#include <cmath>
#include <utility>

/// Frames behind those of the fighter's file, for what the template adds.
static int framesBehind(const Template& usual, const Storyboard::Form& form)
{
    int frames = 0;
    for (const Template::Sequence& sequence : usual.sequences) {
        const auto placed = [&](const Entry& entry) { return entry.label == sequence.label; };
        if (std::none_of(form.clip.entries.begin(), form.clip.entries.end(), placed)) frames += sequence.frames;
    }
    return frames;
}

/// Cues may stand behind the last frame that is seen, where a sequence is never shown.
static int scriptedFrames(const Workshop& shop)
{
    return std::max(shop.board.forms[shop.form].clip.frames, shop.scripts.lastFrame());
}

FormMaker::FormMaker(Workshop& shop, const Template& usual)
    : shop_(shop), usual_(usual), form_(shop.board.forms[shop.form]),
      clip_(shop.board.isAssist() ? shop.movie.clip("root", scriptedFrames(shop) + 2) // it leaves before the last two
                                  : shop.movie.clip(shop.figure + ".mc", scriptedFrames(shop) + framesBehind(usual, form_))),
      timeline_(shop, form_.clip, shop.scripts, clip_), course_(clip_, shop.scripts, scriptedFrames(shop))
{
}

ClipBuilder& FormMaker::make()
{
    clip_.figure(shop_.figure);
    placeSequences();
    placeUsualSequences();
    stepIn();
    placeBody();
    placeNamed();
    shop_.shots.finish();
    placeChildren();
    Gaps(clip_, shop_.scripts, course_, bodyWidth()).close();
    placeRanges();
    return clip_;
}

ClipBuilder& FormMaker::makeAssist()
{
    clip_.figure(shop_.figure);
    placeSequences();
    placeNamed();
    for (const Timeline& kept : form_.clips)
        if (!shop_.scripts.mentions(kept.name)) clip_.clip(makeAttacker({}, kept.name), kept.name);
    shop_.shots.finish();
    return clip_;
}

/// The children and areas that the cues name, and the clips that stand ready.
void FormMaker::placeNamed()
{
    for (const ScriptCall& call : shop_.scripts.calls)
        for (const auto& [what, name] : call.mentions) {
            if (what == Named::Bullet) placeBullet(call, name);
            if (what == Named::Attacker && !shop_.board.sent(shop_.form, name, call.frame)->readyFrom)
                clip_.clip(makeAttacker(call, name), name, call.frame, call.frame);
            if (what == Named::Checker) placeChecker(call, name);
            if (what == Named::Grip) placeGrip(call, name);
        }
    for (const Timeline& kept : form_.clips)
        if (kept.readyFrom) clip_.clip(makeAttacker({}, kept.name), kept.name, kept.readyFrom, kept.readyTo);
}

void FormMaker::placeSequences()
{
    for (const Entry& entry : form_.clip.entries) {
        const Template::Sequence* usual = usual_.find(entry.label);
        timeline_.add(entry, usual ? usual->move : "");
        if (usual) carry(*usual, entry.first, entry.last);
    }
}

void FormMaker::placeUsualSequences()
{
    int next = course_.frames + 1;
    for (const Template::Sequence& sequence : usual_.sequences) {
        const auto placed = [&](auto& label) { return label.first == sequence.label; };
        if (std::any_of(clip_.labels.begin(), clip_.labels.end(), placed)) continue;
        timeline_.add({form_.clip.source, sequence.label, next, next + sequence.frames - 1}, sequence.move);
        carry(sequence, next, next + sequence.frames - 1);
        next += sequence.frames;
        if (!sequence.ending.empty()) clip_.cues.push_back({next - 1, sequence.ending});
    }
}

/// Moves the fighter as the template does, unless his own cues move him there.
void FormMaker::carry(const Template::Sequence& usual, int first, int last)
{
    const auto moves = [&](const ScriptCall& call) {
        return first <= call.frame && call.frame <= last && (call.name.starts_with("move") || call.name == "dash");
    };
    if (!usual.motion.empty() && std::ranges::none_of(shop_.scripts.calls, moves))
        clip_.cues.push_back({std::max(first, last - usual.motionFrames), usual.motion});
}

/// Who begins to attack steps ahead until his own cues say how he moves, or the blow is about to land: else whoever walks away
/// would be out of its reach by then.
void FormMaker::stepIn()
{
    const auto label = std::ranges::find(clip_.labels, "砍1", [](const auto& label) { return label.first; });
    if (label == clip_.labels.end()) return;
    const int first = label->second;
    const auto blow = std::ranges::find_if(timeline_.landed(), [&](const auto& landed) { return landed.first >= first; });
    if (blow == timeline_.landed().end()) return;
    int last = blow->first - 1;
    const auto own = std::ranges::find_if(shop_.scripts.calls, [&](const ScriptCall& call) {
        static constexpr std::string_view moving[]{"move", "movePercent", "stopMove"};
        return first <= call.frame && call.frame <= last && std::ranges::count(moving, call.name);
    });
    if (own != shop_.scripts.calls.end()) last = own->frame;
    if (last <= first) return;
    clip_.cues.push_back({first, "move " + std::to_string(int(GameConfig::PUSH_SPEED))});
    if (own == shop_.scripts.calls.end()) clip_.cues.push_back({last, "stopMove"});
    step_ = GameConfig::PUSH_SPEED * (last - first);
}

double FormMaker::bodyWidth() const { return 24 * std::sqrt(shop_.look.shoulder / 18.5) * shop_.look.size; }

void FormMaker::placeBody()
{
    const double width = bodyWidth(), height = 50 * shop_.look.size;
    int first = 1;
    const auto stand = [&](int last) {
        if (first <= last) clip_.area("bdmn", {-width / 2, -height, width, height}, first, last);
    };
    const std::set<std::string> answers = counterAnswers();
    for (const auto& [label, frame] : clip_.labels)
        if (label == "击飞_倒") {           // lying on the ground
            stand(frame - 1);
            clip_.area("bdmn", {-height / 2, -width / 2, height, width / 2}, frame, frame);
            first = frame + 1;
        } else if (answers.contains(label)) {       // the blow still stands: he is as safe from it as one whom it has hurt
            stand(frame - 1);
            first = frame + GameConfig::HURT_GAP_FRAME;
        }
    stand(clip_.frames);
}

/// The labels that a counter starts, whether the form arms it or one of its attackers.
std::set<std::string> FormMaker::counterAnswers() const
{
    std::set<std::string> labels;
    const auto add = [&](const ClipScripts& scripts) {
        for (const ScriptCall& call : scripts.calls)
            if (call.name == "setHurtAction") labels.insert(call.named(Named::Label));
    };
    add(shop_.scripts);
    for (const Timeline& sent : form_.clips) add(ClipScripts(sent));
    return labels;
}

void FormMaker::placeChildren()
{
    for (const Storyboard::Child& child : form_.children) {
        ClipBuilder& loop = shop_.movie.clip(shop_.figure + "." + child.name, 12);
        shop_.shots.fly(loop, child.drawing, 0, 0, loop.frames, true);
        clip_.clip(loop.name, child.name, child.first, child.last);
        std::ranges::rotate(clip_.children, clip_.children.end() - 1);         // behind him
    }
}

void FormMaker::placeBullet(const ScriptCall& call, const std::string& child)
{
    // From the hand, but not from beyond an opponent who stands near, nor over his head
    const Point hand = timeline_.strikingPoint(call.frame);
    const double highest = call.bullet().y.start.value_or(0) == 0 ? -38 : -100;
    Drawing drawing{Shots::flying(shop_.fighter.theme)};
    for (const Storyboard::Shot& shot : form_.shots)
        if (shot.child == child) drawing = shot.drawing;
    // The bullet itself starts aside, not only its picture: there it bursts, and from there it meets the edge of the map
    const Point aside{std::exchange(drawing.ahead, 0), -std::exchange(drawing.higher, 0)};
    clip_.clip(makeBullet(call, child, drawing), child, call.frame, call.frame)
        .at(std::clamp(hand.x, 8.0, 24.0) + aside.x, std::clamp(hand.y, highest, -10.0) + aside.y);
}

/// The fastest that a bullet gets along one axis.
static double fastest(const BulletMotion& motion)
{
    double speed = 0;
    for (const auto& given : {motion.start, motion.add, motion.max, motion.min, motion.hit})
        speed = std::max(speed, std::abs(given.value_or(0)));
    return speed;
}

std::string FormMaker::makeBullet(const ScriptCall& call, const std::string& child, const Drawing& drawing)
{
    const HitRecord* hit = shop_.scripts.hit(child);
    // flies as its speed points
    const BulletParams flight = call.bullet();
    const double across = flight.x.start.value_or(0), down = flight.y.start.value_or(0);
    const double angle = std::round(std::atan2(down, across == 0 ? 5 : across) * 180 / M_PI);
    const int step = int(std::hypot(fastest(flight.x), fastest(flight.y)));
    std::string name = "bullet." + drawing.text();
    for (const double part : {drawing.bulletRadius(hit->power), angle, double(step)}) name += "." + std::to_string(int(part));
    const bool once = step == 0 && !flight.hold;        // neither time nor the edge of the map would end it
    if (once) name += ".once";
    if (shop_.movie.hasClip(name)) return name;

    constexpr int turn = 12, burst = 8;
    ClipBuilder& bullet = shop_.movie.clip(name, turn + burst + 2);
    if (!once) bullet.label("loop", turn);
    bullet.label("hit", turn + 1).label("remove", turn + burst + 1);
    const Rect box = shop_.shots.fly(bullet, drawing, hit->power, angle, turn);
    shop_.shots.burst(bullet, drawing, hit->power, turn + 1, turn + burst);
    // its box, and the way of one tick behind it, so that it passes through nobody
    bullet.area("main", Matrix::place(0, 0, 1, 1, angle) * Rect{box.x - step, box.y, box.width + step, box.height});
    return name;
}

std::string FormMaker::makeAttacker(const ScriptCall& call, const std::string& child)
{
    const Timeline* timeline = shop_.board.sent(shop_.form, child, call.frame);
    const std::string name = shop_.figure + "." + timeline->title();
    if (shop_.movie.hasClip(name)) return name;

    const ClipScripts own(*timeline);
    // the engine removes it before its last two frames
    ClipBuilder& clip = shop_.movie.clip(name, std::max(timeline->frames, own.lastFrame()) + 2);
    // A double that is set on the opponent stands one blow before him; drawings that start at the fighter's feet rise to his
    // hands.
    const auto moves = [](const Entry& entry) { return !entry.move.empty(); };
    const bool shown = std::any_of(timeline->entries.begin(), timeline->entries.end(), moves);
    const bool onTarget = call.attacker().x.moveToTarget, raised = call.attacker().y.offset.value_or(0) < 0;
    const Point origin = shown ? Point{onTarget ? -32.0 : 0, 0} : Point{0, raised ? 0 : -28.0};
    if (shown) clip.figure(shop_.figure).at({.x = origin.x, .alpha = .85});
    TimelineMaker maker(shop_, *timeline, own, clip, origin);
    for (const Entry& entry : timeline->entries) maker.add(entry);
    for (const ScriptCall& asked : own.calls)
        if (!asked.named(Named::Checker).empty()) placeContact(clip, asked, origin);
    return name;
}

/// The box in which an attacker meets an opponent. It ends where the clip goes on then: as long as it is there, it meets him
/// anew.
void FormMaker::placeContact(ClipBuilder& clip, const ScriptCall& call, const Point& origin)
{
    int last = clip.frames;
    for (const auto& [label, frame] : clip.labels)
        if (label == call.named(Named::Label) && frame > call.frame) last = frame - 1;
    const std::string name = call.named(Named::Checker);
    const auto placed = [&](const ClipBuilder::Area& area) { return area.name == name; };
    if (std::none_of(clip.areas.begin(), clip.areas.end(), placed))
        clip.area(name, {origin.x - 18, origin.y - 24, 36, 36}, std::max(1, call.frame), last);
}

/// The box before the body that finds out whether a rush has reached the opponent, unless the file places one.
void FormMaker::placeChecker(const ScriptCall& call, const std::string& name)
{
    const auto there = [&](const ClipBuilder::Area& area) {
        return area.name == name && area.first <= call.frame && call.frame <= area.last;
    };
    int last = call.frame;
    if (call.name == "setHitTarget") {
        last = course_.endOfSequence(call.frame);
        if (course_.goesRound(last + 1)) last = course_.endOfSequence(last + 1);     // a dive or a rush looks for him all the way
    }
    if (std::any_of(clip_.areas.begin(), clip_.areas.end(), there)) return;
    constexpr Rect ahead{0, -45, 34, 40};
    clip_.area(name, ahead, call.frame, last);
    if (call.name == "setHitTarget")
        for (const int miss : playsOnAt(call, last)) clip_.area(name, ahead, miss, course_.endOfSequence(miss));
}

/// The first frames of the sequences to which a rush jumps when it has touched nobody.
std::vector<int> FormMaker::playsOnAt(const ScriptCall& rush, int last) const
{
    std::vector<int> frames;
    for (const ScriptCall& jump : shop_.scripts.calls) {
        if (jump.name != "gotoAndPlay" || jump.frame < rush.frame || jump.frame > last) continue;
        for (const auto& [label, first] : clip_.labels)
            if (label == jump.named(Named::Label) && label != rush.named(Named::Label) && first > last) frames.push_back(first);
    }
    return frames;
}

/// The point at which a grabbed opponent stands: below the gripping hand.
void FormMaker::placeGrip(const ScriptCall& call, const std::string& name)
{
    // Clear of the broadest body unless he is lifted over it: the one who is held would else push his holder back on every step
    const double clear = bodyWidth() / 2 + 22, head = -50 * shop_.look.size;
    for (int frame = call.frame; frame <= course_.endOfSequence(call.frame); ++frame) {
        const Point hand = timeline_.strikingPoint(frame);
        Point feet{hand.x + 6, std::min(0.0, hand.y + 34)};
        if (feet.y > head) feet.x = std::max(feet.x, clear);
        clip_.area(name, {feet.x, feet.y, 1, 1}, frame, frame);
    }
    if (!shop_.scripts.hit(name)) clip_.area(name, {clear, 0, 1, 1}, 1, course_.frames);   // in the sequences that hold on to it
}
