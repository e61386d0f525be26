#pragma once
#include "platform/display/Image.h"
#include "platform/movie/Movie.h"
#include "platform/sound/Sound.h"
#include <functional>
#include <string>

namespace pugi {
class xml_node;
}

/// Where files come from. Every answer comes later, between frames.
class IAssetLoader {
public:
    virtual ~IAssetLoader() = default;
    using Fail = std::function<void()>;
    using Process = std::function<void(double)>;

    /// Gives the root element. A text that is not well-formed fails like a missing file.
    virtual void loadXML(const std::string& url, std::function<void(const pugi::xml_node&)> back, Fail fail) = 0;
    virtual void loadSwf(const std::string& url, std::function<void(Movie*)> back, Fail fail, Process process = {}) = 0;
    virtual void loadSound(const std::string& url, std::function<void(Sound*)> back, Fail fail, Process process = {}) = 0;
    virtual void loadBitmap(const std::string& url, std::function<void(Image*)> back, Fail fail, Process process = {}) = 0;

    /// The game has taken what it needs from a file, so that a copy of it may go. Pictures have to stay: their pixels are read
    /// when they are first drawn.
    virtual void dispose(const std::string&) {}
    /// For loaders that have to fetch or unpack something. Only what start-up shows meanwhile is read before: assets/ui and
    /// assets/pad.
    virtual void loadPreLoad(std::function<void()> back, std::function<void(const std::string&)>, Process) { back(); }
};
