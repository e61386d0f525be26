#pragma once
#include "harness/Fight.h"
#include "plays/AssetNames.h"

/// Plays a file's keys in the real game, and writes under each line what came of it: screens, sounds, blows, gauges, places.
///
///     > J 1.5s DOWN ENTER     short presses, and a second and a half in between
///     > +D 0.5s -D            a key that is held
///     > @400,300              a finger
///     > look                  all that shows, from back to front
///     > training              a fight of that mode, without the way through the menus
///
/// The fighters are two of one small movie of the tests' own, so that a change to a real one shows nowhere.
class Transcript {
public:
    Transcript();
    ~Transcript();
    /// The same file, with what happens now in place of what stood there.
    std::string play(std::istream& file);
    /// Goes with it.
    const std::filesystem::path& folder() const { return fight_.game.storage; }

private:
    struct Seen {                               ///< of a fighter
        std::string label;
        double hp = 0;
        bool tinted = false;
        bool operator==(const Seen&) const = default;
    };
    struct View {                               ///< of a node's parent
        Matrix matrix;                          ///< to the screen
        Rect cut;                               ///< what shows of it there
        const Movie* movie = nullptr;
    };
    struct Shown {                              ///< pictures of one name that lie one on another
        std::string name;
        int count = 0;
        Rect place = {};
    };

    void castSparrers();
    std::string nameOf(const Sound& sound) const;

    void act(const std::string& word);
    void tap(const std::string& place);
    void pass(double seconds);
    void watch();
    void watchFighter(const FighterMain& fighter, int side);
    void watchLayer(const Container& layer);
    void look();
    void collect(const Node& node, View view, std::vector<Shown>& shown) const;
    std::string mapPart(const Node& node) const;
    void tell(std::string line);

    Fight fight_;
    std::optional<AssetNames> names_;
    std::string told_, screen_;
    Seen seen_[2];
    bool inRound_ = false;
    std::vector<std::pair<Ref<const Clip>, Point>> layer_;      ///< what stands among the fighters, and where it appeared
};
