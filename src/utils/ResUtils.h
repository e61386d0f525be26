#pragma once
#include "pel/loader/PelClassLoader.h"
#include "platform/display/Picture.h"

/// The interface movies, from which the screens create their parts by name.
class ResUtils {
public:
    static ResUtils& I();

    // The movies
    static constexpr const char* common_ui = "assets/ui/common_ui.mov";
    static constexpr const char* fight = "assets/ui/fight.mov";
    static constexpr const char* gameover = "assets/ui/gameover.mov";
    static constexpr const char* howtoplay = "assets/ui/howtoplay.mov";
    static constexpr const char* loading = "assets/ui/loading.mov";
    static constexpr const char* select = "assets/ui/select.mov";
    static constexpr const char* setting = "assets/ui/setting.mov";
    static constexpr const char* title = "assets/ui/title.mov";
    static constexpr const char* win_ui = "assets/ui/win_ui.mov";         ///< LAN play

    /// Loads them all, once in a run; `error` names the file that is missing or broken, and the part that it lacks.
    /// Throws std::runtime_error while they are being loaded already.
    void initalize(std::function<void()> back, std::function<void(const std::string&)> error);

    const Movie& getMovie(const std::string& movie) const { return movies_.getSwf(movie); }
    /// Each throws std::runtime_error for a name that the movie lacks.
    Ref<Clip> createDisplayObject(const std::string& movie, const std::string& itemName) const;
    Ref<Picture> createBitmapData(const std::string& movie, const std::string& itemName, double width, double height) const;
    ItemClass getItemClass(const std::string& movie, const std::string& itemName) const;

private:
    PelClassLoader movies_;
    bool inited_ = false, initing_ = false;
};
