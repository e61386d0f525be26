#pragma once
#include "platform/display/Clip.h"
#include "platform/display/Picture.h"
#include <functional>
#include <map>
#include <string>

/// A symbol of an interface movie: each call makes a new clip of it.
using ItemClass = std::function<Ref<Clip>()>;

/// The interface movies, from which the screens create their parts by name.
class ResUtils {
public:
    static ResUtils& I();

    // The movies
    static constexpr const char* common_ui = "common_ui";
    static constexpr const char* fight = "fight";
    static constexpr const char* gameover = "gameover";
    static constexpr const char* howtoplay = "howtoplay";
    static constexpr const char* loading = "loading";
    static constexpr const char* select = "select";
    static constexpr const char* setting = "setting";
    static constexpr const char* title = "title";
    static constexpr const char* win_ui = "win_ui";         ///< LAN play

    /// Loads them all, once in a run; `error` names the file that is missing or broken.
    /// Throws std::runtime_error while they are being loaded already.
    void initalize(std::function<void()> back, std::function<void(const std::string&)> error);

    /// Each throws std::runtime_error for a name that the movie lacks.
    Ref<Clip> createDisplayObject(const std::string& movie, const std::string& itemName) const;
    Ref<Picture> createBitmapData(const std::string& movie, const std::string& itemName, double width, double height) const;
    ItemClass getItemClass(const std::string& movie, const std::string& itemName) const;

private:
    const Movie& movie(const std::string& name) const;

    std::map<std::string, Ref<Movie>> movies_;
    bool initing_ = false;
};
