/*
 * Drives the real game on simulated time: until is the one loop that pumps events and advances the
 * stage, and run, toTitle, press and hold all wait through it. The constructor sets up trace and
 * storage before it adds launch to the stage, and the destructor takes them down again. The
 * questions about text and curtain look at the stage as it stands and pass no time.
 */
#include "harness/Game.h"
#include "input/GameInputer.h"
#include "launch.h"
#include "pel/display/BitmapFontText.h"
#include "platform/Device.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include "platform/display/TextField.h"
#include "platform/files/Storage.h"
#include "state/MenuState.h"
#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <stdexcept>
#include <utility>

std::filesystem::path freshFolder()
{
    std::string folder = std::filesystem::temp_directory_path() / "bells-XXXXXX";
    // mkdtemp puts the real name into the string in place.
    if (!mkdtemp(folder.data())) throw std::runtime_error("No folder " + folder);
    return folder;
}

Game::Game(const std::string& saveFile) : storage(freshFolder())
{
    static bool started = false;
    // The flag is never cleared, so a second Game is refused even after the first is gone.
    if (std::exchange(started, true)) throw std::logic_error("A second Game in one process would find what the first one left");
    traceTo([this](std::string_view line) { trace.emplace_back(line); });
    setStorageFolder(storage);
    // Has to be there before launch is added, so that the starting game can find it.
    if (!saveFile.empty()) std::ofstream(storage / "gaxsave.sav") << saveFile;
    Stage::I().add(makeRef<launch>());
}

Game::~Game()
{
    Stage::I().removeAll();
    // The callback holds this, so it must not outlive the object.
    traceTo({});
    std::filesystem::remove_all(storage);
}

void Game::run(double seconds)
{
    until([] { return false; }, seconds);
}

bool Game::until(const std::function<bool()>& condition, double seconds)
{
    // The condition is tested first, so one that holds already passes no time. Time is rounded up
    // to whole steps: at 30 frames a second, 0.07 s takes three.
    for (double passed = 0; !condition(); passed += 1 / Stage::I().frameRate) {
        if (passed >= seconds) return false;
        pumpEvents();
        Stage::I().advance();
    }
    return true;
}

void Game::toTitle()
{
    if (until([this] { return screen<MenuState>() && GameInputer::enabled; })) return;
    std::string lines = "The title did not show.";
    for (auto& line : trace) lines += "\n" + line;
    throw std::runtime_error(lines);
}

void Game::press(int key)
{
    constexpr double SHORT = 0.07;              // two steps of the slowest clock
    hold(key, SHORT);
    // Gives the game steps with the key up, so that the next press is a new one.
    run(SHORT);
}

void Game::hold(int key, double seconds)
{
    setKey(key, true);
    run(seconds);
    setKey(key, false);
}

void Game::setKey(int key, bool down) { Stage::I().key({key, down}); }

namespace {
bool shownIn(const Node* node, const std::string& part)
{
    // A hidden node hides what is below it, so its children are not searched.
    if (!node->visible || node->alpha <= 0) return false;
    if (auto* text = dynamic_cast<const TextField*>(node)) return text->text().find(part) != std::string::npos;
    if (auto* text = dynamic_cast<const BitmapFontText*>(node)) return text->text().find(part) != std::string::npos;
    auto* container = dynamic_cast<const Container*>(node);
    for (int i = 0; container && i < container->count(); ++i)
        if (shownIn(container->at(i), part)) return true;
    return false;
}
}

bool Game::shows(const std::string& part) { return shownIn(&Stage::I(), part); }

bool Game::isCovered()
{
    // Only the topmost child of the root is looked at, and the root needs at least one.
    const Container& root = *MainGame::I().root();
    const auto* const top = dynamic_cast<const Clip*>(root.at(root.count() - 1));
    return top && top->symbol().name == "trans_mc";
}

bool Game::traced(const std::string& part) const
{
    return std::any_of(trace.begin(), trace.end(), [&part](auto& line) { return line.find(part) != line.npos; });
}
