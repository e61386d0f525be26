// Two players who press whatever comes to mind; and that a fight follows from its seed and its keys alone.
#include "ctrl/game_ctrls/fightHash.h"
#include "data/FighterModel.h"
#include "movies/Bout.h"
#include "platform/core/Random.h"

namespace {
struct Mashing : Bout {
    /// `fightHash()` after each gesture of a few bursts of them. After each burst both let go, and all has to come to rest.
    std::vector<uint64_t> play(const std::string& fighter, const std::string& opponent, uint64_t seed)
    {
        Random dice(Random(seed).bits());
        std::vector<uint64_t> hashes;
        start(fighter, opponent, seed);
        for (int burst = 0; burst < 4 && isOn(); ++burst) {
            for (int gesture = 0; gesture < 40 && isOn(); ++gesture) {
                if (gesture % 10 == 0) a->qi = b->qi = 300;
                change(a, b, dice), change(b, a, dice);
                fight.game.run(0.05 + 0.4 * dice.next());
                if (dice.next() < 0.02 && fight.match.actionEnable) pause();
                hashes.push_back(fightHash());
            }
            a.held = b.held = {};
            EXPECT_TRUE(until([&] { return unrest().empty(); }, 60)) << unrest();
        }
        EXPECT_EQ(errors(), std::vector<std::string>());
        return hashes;
    }

private:
    bool isOn() const { return fight.match.gameState; }

    /// He holds on to his keys, or takes a direction with a button or with the transform.
    static void change(Player& player, const Player& other, Random& dice)
    {
        const GameInputAction ahead = player->x < other->x ? right : left, away = ahead == right ? left : right;
        const auto oneOf = [&](std::initializer_list<GameInputAction> keys) { return keys.begin()[dice.bits() % keys.size()]; };
        if (dice.next() < 0.3) return;
        player.held.clear();
        if (dice.next() < 0.7) player.held.insert(oneOf({up, down, ahead, ahead, away}));
        if (dice.next() < 0.7) player.held.insert(oneOf({attack, attack, attack, skill, skill, jump, dash, superSkill}));
        else player.held.insert(drevai);
    }

    void pause()
    {
        for (int twice = 0; twice < 2; ++twice) fight.game.press(KEY_ESCAPE), fight.game.run(0.5);
    }
};

/// Each takes a part of the cast.
struct RandomKeys : Mashing, testing::TestWithParam<int> {
    static constexpr int PARTS = 4;
};
INSTANTIATE_TEST_SUITE_P(, RandomKeys, testing::Range(0, RandomKeys::PARTS));

struct MoveWithChance {
    const char* fighter;
    Bout::Keys keys;
};
const MoveWithChance MOVES_WITH_CHANCE[]{
    {"m042", {Bout::up, Bout::superSkill}},
    {"m047", {Bout::up, Bout::superSkill}},
    {"m081", {Bout::superSkill}},
    {"m153", {Bout::dash}},
    {"m171", {Bout::down, Bout::superSkill}},
    {"m181", {Bout::down, Bout::superSkill}},
};
struct FightChance : Bout, testing::Test { };
}

TEST_P(RandomKeys, AllComesToRestAndTheChanceForShowChangesNothing)
{
    GameData::I().config.quality = GetParam() % 2 ? "high" : "medium";          // 60 and 30 frames a second
    GameData::I().config.applyConfig();
    std::vector<std::string> cast;
    for (const auto& [id, data] : FighterModel::I().getAllFighters()) cast.push_back(id);
    for (size_t i = 2 * GetParam(); i < cast.size(); i += 2 * PARTS) {
        const std::string &fighter = cast[i], &opponent = cast[(i + 1) % cast.size()];
        SCOPED_TRACE(fighter + " against " + opponent);
        showRandom().seed(1);
        const std::vector<uint64_t> here = play(fighter, opponent, i);
        showRandom().seed(Random().bits());
        EXPECT_TRUE(play(fighter, opponent, i) == here) << "two devices would compute different fights";
    }
}

/// Random keys seldom reach these, and one roll in ten seldom shows in a hash.
TEST_F(FightChance, IsWhatMovesDrawOn)
{
    for (const auto& [fighter, keys] : MOVES_WITH_CHANCE) {
        start(fighter, "m009");
        stand(40);
        const uint64_t before = fightRandom().state();
        press(a, keys);
        EXPECT_TRUE(until([&] { return fightRandom().state() != before; })) << fighter;
    }
}
