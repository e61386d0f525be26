#pragma once
#include "platform/figure/Pose.h"
#include "studio/draw/Pen.h"
#include <map>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <set>
#include <string>
#include <vector>

class JsonFile;
struct Shapes;

/// How a fighter carries himself, in all that he does. The numbers go from -1 to 1; 0 is as the acts say.
struct Manner {
    double low = 0;                     ///< on his toes .. deep in the knees
    double bow = 0;                     ///< chest out .. hunched
    double chin = 0;                    ///< head bent down .. nose up
    double side = 0;                    ///< faces the viewer .. the opponent
    double wide = 0;                    ///< sparing .. sweeping
    double reel = 0;                    ///< 0 firm .. 1 drunk
    double beat = 0;                    ///< flowing .. jerky
    std::string arms;                   ///< what they do while they are free: a gesture, or none

    auto operator<=>(const Manner&) const = default;
};

/// One entry of content/figures/gestures.json: how free arms are held.
struct Gesture {
    struct Arms {
        std::optional<Pose::Arm> near, far;
        std::optional<double> weapon;
    };
    Arms bare, armed;
    Pose::Hand hand;
    double loose;                       ///< how much of their swing they keep in stance and walk
};

/// How one fighter looks, with colours and measures worked out. The words are those of content/figures/README.md.
struct Look {
    std::string build, hairdo, face, eyes, hat, mark, beard, wear, sleeve, hand, pants, foot, weapon;
    std::string stance;                 ///< pose, and with "stance_" before it the act, of its standing
    std::set<std::string> cloth;
    /// skin hair eye top under legs acc boot metal, and what follows from them
    std::map<std::string, Colour, std::less<>> colours;
    double size, shoulder, waist, hip, depth, arm, leg, head;       ///< of the build
    double reach = 0;                   ///< of the weapon
    std::optional<double> grip;         ///< where the far hand holds a long weapon
    std::string weaponKind;             ///< fist blade heavy pole caster
    bool female = false, twoWeapons = false, pads = false;
    Manner manner;
    const Shapes* shapes;

    Colour colour(std::string_view name) const { return colours.find(name)->second; }
};

/// Changes what the record names: the keys of content/figures/poses.json.
void change(Pose& pose, const nlohmann::json& record);

/// The files of content/figures/acts/ by their names: the "acts" of one family, and the "poses" that only they need.
std::map<std::string, JsonFile> readFamilies(const std::string& root);

/// One entry of the roster.
struct Fighter {
    std::string id, english, chinese, theme;
    int series = 0;
    Colour colour;                      ///< of its blows and shots
    std::vector<Look> forms;            ///< at least one
};

/// Everybody who fights. Read once, from content/roster.json and content/figures/.
class Cast {
public:
    /// `root` is the project's folder.
    static const Cast& of(const std::string& root);
    explicit Cast(const std::string& root);
    ~Cast();

    const std::vector<Fighter>& fighters() const { return fighters_; }
    /// By id, such as "M001"; throws std::runtime_error for an unknown one.
    const Fighter& fighter(std::string_view id) const;
    /// By the names of content/figures/: "fist", "bust", "charge" ...; throws std::runtime_error for an unknown one.
    const Pose& pose(std::string_view name) const;
    /// Null for an unknown name.
    const Gesture* gesture(std::string_view name) const;
    /// From a look record; throws std::runtime_error that names a wrong word.
    Look look(const nlohmann::json& record) const;

private:
    Manner manner(const nlohmann::json& record) const;

    std::unique_ptr<Shapes> shapes_;
    std::map<std::string, Pose, std::less<>> poses_;
    std::map<std::string, Gesture, std::less<>> gestures_;
    std::vector<Fighter> fighters_;
};
