#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

/// A call that a frame script makes, read from the C++ text.
struct ScriptCall {
    std::string file;
    int line;
    int frame;                          ///< 0 when the text doesn't say
    std::string on;                     ///< the handle: "mc" of mc().idle(); empty for the script's own functions
    std::string name;
    std::vector<std::string> arguments;

    /// An argument that is a quoted text, without its quotes; empty for any other.
    std::string text(size_t number) const;
    /// All quoted texts in the arguments.
    std::vector<std::string> texts() const;
    double number(size_t argument) const;
    /// What follows `.name =` in an argument; empty when it is not there.
    std::string field(const std::string& name) const;
    /// The speed at the start that `.name = {...}` gives a bullet.
    double speed(const std::string& name) const;
    std::string where() const { return file + ":" + std::to_string(line) + ": "; }
};

/// The hit definitions and frame scripts of one clip.
struct ClipScripts {
    struct Hit {
        std::string id;
        double power = 0;
        int type = 0;
        double push = 0, lift = 0;      ///< away and down
        bool knocksDown = false;
    };
    std::string base;                   ///< the class whose scripts run where this one has none
    std::vector<Hit> hits;
    std::vector<ScriptCall> calls;      ///< in order of frames

    /// The definition of that id, also when the name has "atm" in it: "k1atm" stands for "k1". Null when there is none.
    const Hit* hit(const std::string& name) const;
    /// Whether it is a blow, or a name that a call quotes.
    bool knows(const std::string& name) const;
    int lastFrame() const { return calls.empty() ? 0 : calls.back().frame; }
};

/// What the C++ files of a movie ask of its content: labels, children, faces, sounds.
class Scripts {
public:
    /// `folder` is that of the movie, such as ".../movies/M009"; classes of other movies that it includes count too.
    explicit Scripts(const std::string& folder);

    /// By the name under which it is registered, such as "M009::Form1"; null when there is none.
    const ClipScripts* find(const std::string& registered) const;

private:
    void readFolder(const std::string& folder);
    void inherit(const std::string& name, std::set<std::string>& done);

    std::set<std::string> folders_;
    std::map<std::string, ClipScripts> classes_;        // by namespace and name
    std::map<std::string, std::string> registered_;     // name in movie files -> class

    friend class ScriptReader;
};
