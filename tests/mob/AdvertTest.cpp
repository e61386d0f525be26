/*
 * Records which adverts the manager asks for by putting a logging extension in the place of the
 * real one, then sends the host messages of a running game.
 */
#include "ane/ydad/YdAdANE.h"
#include "mob/ctrls/AdManager.h"
#include "utils/hostMessage.h"
#include <gtest/gtest.h>

namespace {
std::string shown;

struct Adverts : ExtensionContext {
    ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>&) override
    {
        shown += function + " ";
        return {};
    }
};
}

TEST(Adverts, ComeWithPausesContinuesAndEveryFewFights)
{
    // Must be offered before initAD, so that the manager finds this one.
    ExtensionContext::offer(YdAdANE::ID, [] { return std::make_unique<Adverts>(); });
    AdManager::I().initAD();
    shown.clear();
    for (int fight = 1; fight <= 8; ++fight) {
        hostMessage("loading_start");
        shown += "| ";
    }
    // Eight fights: "showInter" before the 2nd, 5th and 7th, "showOpen" before the 4th and 8th.
    EXPECT_EQ(shown, "| showInter | | showOpen | showInter | | showInter | showOpen | ");

    shown.clear();
    hostMessage("game_pause");
    hostMessage("game_resume");
    hostMessage("close_confrim", true);
    hostMessage("show_continue");
    EXPECT_EQ(shown, "showInter showOpen ");
}
