#pragma once
#include "fighter/cues/CueArguments.h"
#include <functional>

class MovieScript;

/// A cue with its arguments, ready to be run by a clip's script. Returns its answer.
using ReadyCue = std::function<bool(MovieScript&)>;

/// What a name in a fighter's file calls. `CUE` of bindCue.h makes one of a member function.
struct CueKind {
    std::string name;
    bool answers;                                   ///< it can be asked by `if`
    ReadyCue (*bind)(CueArguments& arguments);
};

/// The cues that one class of clips understands. The game runs a fighter's file by it, and the studio checks the file by it.
class CueTable {
public:
    /// Those of `inherited` count as well.
    explicit CueTable(std::vector<CueKind> own, const CueTable* inherited = nullptr);

    struct Bound {
        ReadyCue call;
        std::vector<CueArguments::Mention> mentions;
    };
    /// Throws std::runtime_error for an unknown name, for arguments that don't fit, and for asking one that answers nothing.
    Bound bind(const Cue& cue, bool asked = false) const;

private:
    std::vector<CueKind> kinds_;
};
