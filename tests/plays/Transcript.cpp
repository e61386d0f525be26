#include "plays/Transcript.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameRender.h"
#include "data/FighterModel.h"
#include "map/MapMain.h"
#include "pel/display/BitmapFontText.h"
#include "platform/core/Random.h"
#include "platform/display/Picture.h"
#include "platform/display/TextField.h"
#include "platform/input/Events.h"
#include "plays/Sparrer.h"
#include "ui/Cast.h"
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
    const auto round = [](double value) { return std::to_string(std::lround(value / 10) * 10); };
    return round(rect.x) + "," + round(rect.y) + " " + round(rect.width) + "x" + round(rect.height);
}

std::string whole(double value) { return std::to_string(std::lround(value)); }
}

Transcript::Transcript()
{
    showRandom().seed(1);
    const std::string movie = fight_.game.storage / "sparrer.mov";
    const auto bytes = Sparrer::movie();
    std::ofstream(movie, std::ios::binary).write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size()));
    showCast({{"LEFT", "RIGHT"}});
    for (auto& [id, fighter] : FighterModel::I().getAllFighters()) {
        fighter->fileUrl = movie;
        fighter->startFrame = 2;
        fighter->faceBarUrl = fighter->faceUrl;
    }
    fight_.fighter = "LEFT", fight_.opponent = "RIGHT";
    soundsTo([this](const Sound& sound) { hear(sound); });
}

Transcript::~Transcript() { soundsTo({}); }

std::string Transcript::play(std::istream& file)
{
    for (std::string line; std::getline(file, line);) {
        if (line.starts_with("  ")) continue;
        told_ += line + "\n";
        if (!line.starts_with("> ")) continue;
        std::istringstream words(line.substr(2));
        for (std::string word; words >> word;) act(word);
    }
    return told_;
}

void Transcript::act(const std::string& word)
{
    constexpr double SHORT = 0.07;              // two steps of the slowest clock
    if (word == "look") return look();
    if (const auto mode = MODES.find(word); mode != MODES.end()) return fight_.start(mode->second), watch();
    if (const auto screen = SCREENS.find(word); screen != SCREENS.end()) return (MainGame::I().*screen->second)();
    if (std::isdigit(word[0])) return pass(std::stod(word));
    if (word[0] == '+' || word[0] == '-') return fight_.game.setKey(keyOf(word.substr(1)), word[0] == '+');
    for (const bool down : {true, false}) {
        fight_.game.setKey(keyOf(word), down);
        pass(SHORT);
    }
}

void Transcript::pass(double seconds)
{
    fight_.game.until([this] { return watch(), false; }, seconds);
}

void Transcript::tell(std::string line)
{
    std::ranges::replace(line, '\n', ' ');
    told_ += "  " + line + "\n";
}

// ---- what happens

void Transcript::hear(const Sound& sound)
{
    static const std::map<const Sound*, std::string> names = [] {
        std::map<const Sound*, std::string> found;
        for (const std::string name : {"op", "back", "select", "loading", "continue", "congratulation"}) found[AssetManager::I().getSound(name)] = name;
        for (const auto& file : std::filesystem::directory_iterator(PROJECT_FOLDER "/content/sounds")) {
            std::ifstream lines(file.path());
            for (std::string line; std::getline(lines, line);) {
                const std::string name = line.substr(0, line.find(' '));
                found[AssetManager::I().getSound(name)] = found[AssetManager::I().getEffectSound(name)] = name;
            }
        }
        return found;
    }();
    const auto known = names.find(&sound);
    tell("    sound " + (known == names.end() ? "of the stage" : known->second));
}

void Transcript::watch()
{
    const Istage& stage = *MainGame::stageCtrl->currentStage();
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(typeid(stage).name(), {}, {}, {}), std::free);
    if (std::exchange(screen_, name.get()) != name.get()) tell(screen_);
    if (!fight_.match.gameState || !fight_.p1()) {
        layer_.clear();
        inRound_ = false;
        return;
    }
    const GameRunDataVO& data = fight_.match.gameRunData;
    if (std::exchange(inRound_, fight_.match.actionEnable) != inRound_)
        tell("round " + std::to_string(data.round) + (inRound_ ? " begins, " : " ends, ") + std::to_string(data.gameTime) + " s left");
    if (!inRound_) return;
    watchFighter(*fight_.p1(), 0);
    watchFighter(*fight_.p2(), 1);
    watchLayer(*fight_.p1()->getDisplay()->parent());
}

void Transcript::watchFighter(const FighterMain& fighter, int side)
{
    const Seen now{fighter.getMC()->currentFrameName(), fighter.hp};
    if (std::exchange(seen_[side], now) == now) return;
    tell(std::to_string(GameRender::frames) + " " + fighter.data->id + " " + now.label + " " + whole(fighter.x) + "," +
         whole(fighter.y) + (fighter.direct() > 0 ? " >" : " <") + "  hp " + whole(now.hp) + " energy " + whole(fighter.energy) +
         " gauge " + whole(fighter.qi));
}

/// Effects and what the fighters send off.
void Transcript::watchLayer(const Container& layer)
{
    const auto placeIn = [](auto& list, const Clip* clip) { return std::ranges::find(list, clip, [](auto& entry) { return entry.first.get(); }); };
    decltype(layer_) now;
    for (int i = 0; i < layer.count(); ++i) {
        const auto* const clip = dynamic_cast<const Clip*>(layer.at(i));
        if (!clip || clip == fight_.p1()->getDisplay() || clip == fight_.p2()->getDisplay()) continue;
        if (const auto known = placeIn(layer_, clip); known != layer_.end()) {
            now.push_back(*known);
            continue;
        }
        now.emplace_back(clip, Point{clip->x, clip->y});
        const bool behind = i < layer.indexOf(fight_.p1()->getDisplay());
        tell("    " + std::string(clip->symbol().name) + " " + whole(clip->x) + "," + whole(clip->y) +
             (clip->scaleX < 0 ? " turned" : "") + (behind ? " behind" : ""));
    }
    for (const auto& [clip, start] : layer_)
        if (placeIn(now, clip) == now.end() && std::abs(clip->x - start.x) > 20)
            tell("    " + std::string(clip->symbol().name) + " gone at " + whole(clip->x) + "," + whole(clip->y));
    layer_ = std::move(now);
}

// ---- what shows

void Transcript::look()
{
    std::vector<const Node*> parts{MainGame::I().root()};
    if (const GameState* const fight = fight_.match.gameState) {
        const MapMain& map = *fight->getMap();          // a stage has its own tests, and who stands on it is told above
        const Container& stage = *fight_.match.gameState->display();
        parts.clear();
        for (int i = 0; i < stage.count(); ++i) parts.push_back(stage.at(i));
        std::erase_if(parts, [&](auto* part) { return part == map.bgLayer || part == map.moveBgLayer || part == fight->gameLayer(); });
    }
    std::vector<Shown> shown;
    for (const Node* part : parts) collect(*part, nullptr, shown);
    for (const auto& [name, count, place] : shown) tell(name + (count > 1 ? " *" + std::to_string(count) : "") + " " + placeOf(place));
}

/// Adds each picture and text, and a row of the same picture as one.
void Transcript::collect(const Node& node, const Movie* movie, std::vector<Shown>& shown)
{
    if (!node.visible || node.alpha <= 0) return;
    if (const auto* clip = dynamic_cast<const Clip*>(&node)) movie = &clip->movie();
    if (const auto* container = dynamic_cast<const Container*>(&node)) {
        for (int i = 0; i < container->count(); ++i) collect(*container->at(i), movie, shown);
        return;
    }
    const Rect place = node.boundsIn(MainGame::I().root());
    if (!place.intersects({0, 0, 800, 600})) return;
    std::string name;
    if (const auto* text = dynamic_cast<const TextField*>(&node)) name = '"' + text->text() + '"';
    if (const auto* text = dynamic_cast<const BitmapFontText*>(&node)) name = '"' + text->text() + '"';
    if (const auto* picture = dynamic_cast<const Picture*>(&node); picture && movie) name = movie->nameOf(picture->cutout);
    if (name.empty()) name = "picture";
    if (shown.empty() || shown.back().name != name) shown.push_back({name});
    ++shown.back().count;
    shown.back().place = shown.back().place.united(place);
}
