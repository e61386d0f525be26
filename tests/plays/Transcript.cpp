/*
 * Replays a script's words against a running game and returns the script with a report under each
 * command line. play() hands the words one by one to act(), which presses keys, touches the
 * screen, starts fights or lets time pass. Time passes through pass(), whose polling calls
 * watch(). That compares the game with what the last poll left in screen_, inRound_, seen_ and
 * layer_, and tells the differences; sounds arrive on their own by the callback set in the
 * constructor. All of it is appended to told_, so the report stands in the order of events.
 */
#include "plays/Transcript.h"
#include "data/FighterModel.h"
#include "harness/Cast.h"
#include "map/MapMain.h"
#include "pel/display/BitmapFontText.h"
#include "platform/core/Random.h"
#include "platform/display/Picture.h"
#include "platform/display/TextField.h"
#include "platform/input/Events.h"
#include "plays/Sparrer.h"
#include <cxxabi.h>
#include <fstream>
#include <sstream>

namespace {
MovieClass<FighterRoot> root("Sparrer");
MovieClass<Sparrer> form("Sparrer::Form1");

const std::map<std::string, int> MODES{
    {"training", GameMode::TRAINING}, {"people", GameMode::SINGLE_VS_PEOPLE}, {"arcade", GameMode::SINGLE_ACRADE}};

const std::map<std::string, void (MainGame::*)()> SCREENS{{"credits", &MainGame::goCredits}, {"continue", &MainGame::goContinue},
    {"gameover", &MainGame::goGameOver}, {"congratulations", &MainGame::goCongratulations}};

// A single character is its own key code, so "J" gives 74. "N3" gives KEY_NUMPAD_0 + 3. Other
// names must stand in the table, or at() throws std::out_of_range.
int keyOf(const std::string& name)
{
    static const std::map<std::string, int> keys{{"UP", KEY_UP}, {"DOWN", KEY_DOWN}, {"LEFT", KEY_LEFT}, {"RIGHT", KEY_RIGHT},
        {"ENTER", KEY_ENTER}, {"ESC", KEY_ESCAPE}};
    if (name.size() == 1) return name[0];
    if (name.size() == 2 && name[0] == 'N') return KEY_NUMPAD_0 + name[1] - '0';
    return keys.at(name);
}

/// To ten pixels: enough to see a thing out of its place.
std::string placeOf(const Rect& rect)
{
    // 44 becomes 40 and 45 becomes 50, since lround rounds halves away from zero.
    const auto round = [](double value) { return std::to_string(std::lround(value / 10) * 10); };
    return round(rect.x) + "," + round(rect.y) + " " + round(rect.width) + "x" + round(rect.height);
}

constexpr double SHORT = 0.07;                  // two steps of the slowest clock

std::string whole(double value) { return std::to_string(std::lround(value)); }
}

Transcript::Transcript()
{
    // With a fixed seed the numbers drawn from this generator repeat, so two runs of one script
    // can be compared.
    showRandom().seed(1);
    castSparrers();
    // Optional so that it can be built here, after the cast has been changed, instead of before
    // the constructor's body.
    names_.emplace();
    soundsTo([this](const Sound& sound) { tell("    " + nameOf(sound)); });
}

// The callback holds this object's address, so it has to be taken back before the object is gone.
Transcript::~Transcript() { soundsTo({}); }

void Transcript::castSparrers()
{
    // A copy, taken before showCast() is called, so that the old fighters can be read while the
    // loop below goes through the new list.
    const auto real = FighterModel::I().getAllFighters();               // lend their faces
    const std::string movie = fight_.game.storage / "sparrer.mov";
    const auto bytes = Sparrer::movie();
    std::ofstream(movie, std::ios::binary).write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
    showCast({{"LEFT", "RIGHT"}});
    // Steps along with the loop and is not compared with the end, so the old list must be at least
    // as long as the new one.
    auto face = real.begin();
    for (auto& [id, fighter] : FighterModel::I().getAllFighters()) {
        const FighterVO& lender = *(face++)->second;
        fighter->fileUrl = movie;
        fighter->startFrame = 2;
        fighter->faceUrl = lender.faceUrl, fighter->faceBigUrl = lender.faceBigUrl, fighter->faceBarUrl = lender.faceBarUrl;
    }
    fight_.fighter = "LEFT", fight_.opponent = "RIGHT";
}

std::string Transcript::nameOf(const Sound& sound) const
{
    if (const std::string name = names_->of(sound); !name.empty()) return "sound " + name;
    // Matches by address: the sound must be the very object that the first fighter's movie holds.
    // Outside a fight there is no such fighter, and the test is passed over.
    for (const std::string cry : Sparrer::CRIES)
        if (fight_.p1() && fight_.p1()->getDisplay()->movie().sound(cry) == &sound) return cry;
    return "sound from a file";
}

// Lines that begin with neither mark are dropped, so an earlier report can be played again and
// gets its results replaced. Lines with '#' are only copied. told_ is not emptied here, so a
// second call on the same object would add to the first report.
std::string Transcript::play(std::istream& file)
{
    for (std::string line; std::getline(file, line);) {
        if (!line.starts_with('#') && !line.starts_with('>')) continue;
        told_ += line + "\n";
        if (line[0] == '#') continue;
        std::istringstream words(line.substr(2));
        for (std::string word; words >> word;) act(word);
    }
    return told_;
}

// The order of the tests decides what a word means. A leading digit is always a time, so digit
// keys cannot be pressed by a bare digit; "1.5s" gives 1.5 because stod stops at the letter. What
// matches nothing else is taken as a key.
void Transcript::act(const std::string& word)
{
    if (word == "look") return look();
    // Watches at once, so that the new screen is told even before any time passes.
    if (const auto mode = MODES.find(word); mode != MODES.end()) return fight_.start(mode->second), watch();
    if (const auto screen = SCREENS.find(word); screen != SCREENS.end()) return (MainGame::I().*screen->second)();
    if (std::isdigit(word[0])) return pass(std::stod(word));
    if (word[0] == '@') return tap(word.substr(1));
    // No time passes here: the key stays as it is set until a later word changes it, and the words
    // between decide how long it is held.
    if (word[0] == '+' || word[0] == '-') return fight_.game.setKey(keyOf(word.substr(1)), word[0] == '+');
    // Down and up each get their own short wait, so that the game can notice both. One press takes
    // 0.14 s.
    for (const bool down : {true, false}) {
        fight_.game.setKey(keyOf(word), down);
        pass(SHORT);
    }
}

void Transcript::tap(const std::string& place)
{
    // For "400,300" the first stod stops at the comma and gives 400, the second starts behind it
    // and gives 300.
    const double x = std::stod(place), y = std::stod(place.substr(place.find(',') + 1));
    for (const auto phase : {TouchEvent::Begin, TouchEvent::End}) {
        Stage::I().touch({phase, 1, x, y});
        pass(SHORT);
    }
}

void Transcript::pass(double seconds)
{
    // The condition is never true, so the wait lasts its full time, and every poll of it serves to
    // watch the game.
    fight_.game.until([this] { return watch(), false; }, seconds);
}

void Transcript::tell(std::string line)
{
    // A text on the screen may hold line breaks. Left in, they would start a line without the two
    // leading spaces, and one beginning with '>' would be run as a command at the next playing.
    std::ranges::replace(line, '\n', ' ');
    told_ += "  " + line + "\n";
}

// ---- what happens

void Transcript::watch()
{
    const Istage& stage = *MainGame::stageCtrl->currentStage();
    // The demangled name is allocated with malloc, so it must be released with free and not with
    // delete.
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(typeid(stage).name(), {}, {}, {}), std::free);
    // exchange() stores the new name and returns the old one, so screen_ already holds the new
    // screen when it is told.
    if (std::exchange(screen_, name.get()) != name.get()) tell(screen_);
    if (!fight_.match.gameState || !fight_.p1()) {
        layer_.clear();
        inRound_ = false;
        return;
    }
    const GameRunDataVO& data = fight_.match.gameRunData;
    if (std::exchange(inRound_, fight_.match.actionEnable) != inRound_)
        tell("round " + whole(data.round) + (inRound_ ? " begins, " : " ends, ") + whole(data.gameTime) + " s left");
    // Between rounds layer_ keeps its entries, and they are compared again once the next round is
    // on.
    if (!inRound_) return;
    watchFighter(*fight_.p1(), 0);
    watchFighter(*fight_.p2(), 1);
    watchLayer(*fight_.p1()->getDisplay()->parent());
}

void Transcript::watchFighter(const FighterMain& fighter, int side)
{
    // A line is told when the label, the hit points or the tint change. Place, energy and gauge
    // are printed but do not count as a change, or a walking fighter would fill the report.
    const bool tinted = fighter.getDisplay()->colour != ColourTransform();
    const Seen now{fighter.getMC()->currentFrameName(), fighter.hp, tinted};
    if (std::exchange(seen_[side], now) == now) return;
    tell(whole(double(fight_.match.gameRunData.frames)) + " " + fighter.data->id + " " + now.label + " " + whole(fighter.x) +
         "," + whole(fighter.y) + (fighter.direct() > 0 ? " >" : " <") + "  hp " + whole(now.hp) + " energy " +
         whole(fighter.energy) + " gauge " + whole(fighter.qi) + (tinted ? " tinted" : ""));
}

/// Effects and what the fighters send off.
void Transcript::watchLayer(const Container& layer)
{
    const auto placeIn = [](auto& list, const Clip* clip) {
        return std::ranges::find_if(list, [clip](auto& entry) { return entry.first == clip; });
    };
    // Built anew at each look. A known clip is carried over with the place where it first
    // appeared, a new one is told, and what is in layer_ but not here has left.
    decltype(layer_) now;
    for (int i = 0; i < layer.count(); ++i) {
        const auto* const clip = dynamic_cast<const Clip*>(layer.at(i));
        if (!clip || clip == fight_.p1()->getDisplay() || clip == fight_.p2()->getDisplay()) continue;
        if (const auto known = placeIn(layer_, clip); known != layer_.end()) {
            now.push_back(*known);
            continue;
        }
        now.emplace_back(clip, Point{clip->x, clip->y});
        const bool scenery = clip->depth < 0 || (clip->count() > 0 && clip->at(0)->depth < 0);
        // A lower index than the first fighter's means further back.
        const bool behind = scenery || i < layer.indexOf(fight_.p1()->getDisplay());
        tell("    " + std::string(clip->symbol().name) + " " + whole(clip->x) + "," + whole(clip->y) +
             (clip->scaleX < 0 ? " turned" : "") + (behind ? " behind" : ""));
    }
    // Only what travelled is told when it goes: from 100 to 115 is silent, from 100 to 130 is
    // told. The clip is no longer in the layer here, so its Ref must keep it readable.
    for (const auto& [clip, start] : layer_)
        if (placeIn(now, clip) == now.end() && std::abs(clip->x - start.x) > 20)
            tell("    " + std::string(clip->symbol().name) + " gone at " + whole(clip->x) + "," + whole(clip->y));
    layer_ = std::move(now);
}

// ---- what shows

void Transcript::look()
{
    std::vector<Shown> shown;
    collect(Stage::I(), {{}, {0, 0, Stage::I().screenWidth, Stage::I().screenHeight}}, shown);
    // A part of the map comes with a count of 0 and shows its name alone. A count of 3 adds " *3"
    // before the place.
    for (const auto& [name, count, place] : shown)
        tell(name + (count > 1 ? " *" + std::to_string(count) : "") + (count > 0 ? " " + placeOf(place) : ""));
}

/// Which part of the fight's map a node is; empty for anything else.
std::string Transcript::mapPart(const Node& node) const
{
    const MapMain* const map = fight_.match.gameState ? fight_.match.gameState->getMap() : nullptr;
    if (!map) return {};
    const std::pair<const Node*, const char*> parts[]{{map->bgLayer, "backdrop"}, {map->moveBgLayer, "distance"},
        {map->mapLayer, "ground"}, {map->frontFixLayer, "things in front"}, {map->frontLayer, "foreground"}};
    for (const auto& [layer, name] : parts)
        if (layer == &node) return name;
    return {};
}

/// Adds each picture and text, and a row of the same picture as one.
void Transcript::collect(const Node& node, View view, std::vector<Shown>& shown) const
{
    // Returning here leaves out the children too, however visible they are themselves.
    if (!node.visible || node.alpha <= 0) return;
    if (const std::string part = mapPart(node); !part.empty()) return shown.push_back({part});      // a map has its own tests
    view.matrix = view.matrix * node.matrix();
    // The window is cut before the shift because it stays put while the content moves beneath it.
    // With x 50 and width 100 it covers 0 to 100, and content at 50 appears at 0.
    if (const auto& part = node.scrollRect) {
        view.cut = view.cut.intersection(view.matrix * Rect{0, 0, part->width, part->height});
        view.matrix = view.matrix * Matrix{1, 0, 0, 1, -part->x, -part->y};
    }
    // Pictures further down look up their names in the movie of the nearest clip above them.
    if (const auto* clip = dynamic_cast<const Clip*>(&node)) view.movie = &clip->movie();
    if (const auto* container = dynamic_cast<const Container*>(&node)) {
        for (int i = 0; i < container->count(); ++i) collect(*container->at(i), view, shown);
        return;
    }
    const Rect place = view.matrix * node.bounds();
    if (!place.intersects(view.cut)) return;
    std::string name;
    if (const auto* text = dynamic_cast<const TextField*>(&node)) name = '"' + text->text() + '"';
    if (const auto* text = dynamic_cast<const BitmapFontText*>(&node)) name = '"' + text->text() + '"';
    if (const auto* picture = dynamic_cast<const Picture*>(&node)) {
        name = names_->of(*picture);
        if (name.empty() && view.movie) name = view.movie->nameOf(picture->cutout);
    }
    if (name.empty()) name = "picture";
    // Only neighbours of one name are joined: heart, heart, heart becomes one entry of three.
    // Nameless pictures stay apart, since they need not be the same picture.
    if (shown.empty() || shown.back().name != name || name == "picture") shown.push_back({name});
    ++shown.back().count;
    shown.back().place = shown.back().place.united(place);
}
