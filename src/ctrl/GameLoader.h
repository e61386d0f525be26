#pragma once
#include <functional>
#include <string>

class Assister;
class FighterMain;
class MapMain;

/// Loads the movies of a fight by the ids of their records, anew for every match, and keeps them until `dispose`.
class GameLoader {
public:
    using Fail = std::function<void(const std::string&)>;
    using Process = std::function<void(double)>;

    static void loadFighter(const std::string& id, std::function<void(FighterMain*)> back, Fail fail = {}, Process process = {});
    static void loadAssister(const std::string& id, std::function<void(Assister*)> back, Fail fail = {}, Process process = {});
    static void loadMap(const std::string& id, std::function<void(MapMain*)> back, Fail fail = {}, Process process = {});
    /// What is loaded is made ready for drawing while the loading screen shows. The same for the movies that all fights share.
    static void prepareShared();
    static void dispose();
};
