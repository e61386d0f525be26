#pragma once
#include "MainGame.h"
#include <filesystem>
#include <functional>
#include <string>
#include <vector>

/// A new folder for temporary files, with a name of its own.
std::filesystem::path freshFolder();

/// The real game, without window and sound, on a clock that the test turns.
///
/// One in a process: settings, listeners and loaded files live as long as that, so only its first game starts afresh. A second
/// one is refused. `tests` gives every test a process of its own; a test that needs more games forks, as OtherGame does.
class Game {
public:
    /// Starts it with a new storage folder, in which it may find a save file. It stands at the start-up picture.
    explicit Game(const std::string& saveFile = {});
    ~Game();

    /// Passes so much of the game's time.
    void run(double seconds);
    /// Passes time until the condition holds; false when it did not within so many seconds.
    bool until(const std::function<bool()>& condition, double seconds = 60);
    /// Until the title menu takes keys. Throws with the trace when it never does.
    void toTitle();

    /// A short press of a key: a letter, or a KeyCode.
    void press(int key);
    void hold(int key, double seconds);
    void setKey(int key, bool down);

    /// The screen that shows, if it is of that kind, or null.
    template <class Screen> Screen* screen() const
    {
        return MainGame::stageCtrl ? MainGame::stageCtrl->current<Screen>() : nullptr;
    }
    /// Whether a text on the screen has this in it.
    static bool shows(const std::string& part);
    /// Whether the curtain between two scenes hides any of it.
    static bool isCovered();
    /// Every line that the game has written for its developers.
    std::vector<std::string> trace;
    /// Whether one of them has this in it.
    bool traced(const std::string& part) const;

    const std::filesystem::path storage;
};
