#pragma once
#include "studio/draft/Plan.h"
#include "studio/fighter/Moves.h"
#include <random>
#include <set>

/// Chooses the movements and drawings of a form. It begins with who he is: content/cast.json names movements by command and
/// what his supers show. Where that says nothing or does not suit the cues, weapon, theme and what the cues do decide.
class Casting {
public:
    Casting(const std::string& root, FormPlan& plan);

    void cast();

    /// All movements with which he could strike that blow, the likeliest first.
    std::vector<const Move*> movementsFor(const Sequence& sequence, const Strike& strike) const;
    /// What strikes in the place of a limb that can't reach.
    Drawing force(const Strike& strike, bool nearGround) const;
    Rect boxOf(const Move& move) const { return moves_.strikeBox(move, look_); }

private:
    using Uses = std::vector<std::string_view>;

    void castScene(Sequence& sequence);
    void castAttack(const ClipPlan& clip, Sequence& sequence);
    void castSuper(const std::string& family);
    void castShots();
    void followPush(const Sequence& sequence, Strike& strike) const;
    Uses usesOf(const Sequence& sequence, const Strike& strike) const;
    std::vector<const Move*> suiting(const Uses& uses, const Strike* strike) const;
    const Move* wished(const Sequence& sequence, const Strike& strike) const;
    std::string wish(const char* key, std::string_view use);
    std::string choose(const std::vector<const Move*>& moves);
    std::vector<Drawing> drawingsOf(const std::string& family) const;

    FormPlan& plan_;
    const Moves& moves_;
    const Fighter& fighter_;
    const Look& look_;
    nlohmann::json wishes_;
    std::vector<const Move*> liked_;    // all movements, in an order of his own
    std::map<std::string, int> used_;
    std::string gather_;
};
