#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// One cue as it is written: `setAttack 砍2`, `fire zh1atm x=10,2.5,25 hold=5`.
struct Cue {
    std::string name;
    std::vector<std::string> words;                 ///< its arguments; quoted ones keep their quotes
};

/// One line of cues: `stopMove; if not fighter.justHit k4: endAct; idle else setAttack 砍5`. A lone `-` has none.
struct CueLine {
    /// Throws std::runtime_error with the reason.
    explicit CueLine(std::string_view text);

    std::vector<Cue> always;
    std::optional<Cue> question;
    std::vector<Cue> ifYes, ifNo;
};

/// The words of a line. What stands in quotes is one word, and so is each `;` and `:` that ends one.
std::vector<std::string> wordsOf(std::string_view line);
/// A word without its quotes.
std::string unquoted(std::string_view word);
