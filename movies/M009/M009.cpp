/*
 * Scripts a one-form fighter and registers it with its root. define() loads the hit rows, faces,
 * sounds and stats, and frame() turns frame numbers into movement, effects and openings for the
 * next move. Most moves follow one rhythm: gain qi, step forward, stop, open the follow-ups, go
 * idle. The follow-ups differ from move to move, so the routes between strikes, specials and
 * supers are spread over the cases and not kept in one table.
 */
#include "fighter/script/FormScript.h"

namespace M009 {

/// Strikes in chains of five, dives on the opponent, and throws one bullet that gathers speed and climbs.
class Form1 : public FormScript {
    void define() override
    {
        // Only sbs turns checkDirect off. sh1 and sh2 have no power themselves; the damage beside
        // them is in sh12 (150) and sh21 (250).
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 50, 4, 3, 2, 400, 0, false},
            {"tz", 100, 5, 5, 10, 500, 0, false},
            {"k1", 40, 4, 4, 0, 400, 0, false},
            {"k2", 40, 3, 5, 0, 600, 0, false},
            {"k3", 50, 3, 8, 0, 600, 0, false},
            {"k4", 50, 3, 5, 0, 500, 0, false},
            {"k5", 60, 5, 5, 0, 500, 0, false},
            {"kj1", 100, 3, 6, -6, 600, 0, false},
            {"kj12", 100, 2, 5, 0, 300, 0, false},
            {"kj2", 150, 3, 6, -6, 600, 0, false},
            {"zh1", 150, 8, 20, 0, 0, 1, false},
            {"zh2", 150, 3, 10, 0, 500, 0, true},
            {"zh3", 200, 8, 8, -6, 0, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 150, 3, 8, 0, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh21", 250, 3, 20, 0, 0, 1, false},
            {"bs1", 25, 4, 10, 0, 1000, 0, false},
            {"bs", 150, 5, 15, 0, 0, 1, true},
            {"sbs", 400, 7, 10, -10, 0, 1, false, {.checkDirect = false}},
            {"cbs1", 30, 4, 5, 0, 1000, 0, false},
            {"cbs", 200, 5, 20, -5, 0, 1, true},
            {"kbs1", 25, 4, 6, 6, 500, 0, false},
            {"kbs", 150, 5, 10, 6, 0, 1, false},
        });
        fighter().defineBishaFace("ilmeroc1", "bsface1");
        // Kept for 超必杀; the other three supers show ilmeroc1. Both ids are repeated as strings in
        // the frames and have to match.
        fighter().defineBishaFace("ilmeroc2", "bsface2");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 15, .jumpPower = 20, .heavy = 6, .defenseType = 1});
    }

    // Numbers without a case do nothing, so a gap between two cases just lets the movie play on
    // with whatever the earlier one set.
    void frame(int n) override
    {
        switch (n) {
        // 走
        case 14: case 22: effect().walk(); break;
        case 24: mc().loop("走"); break;
        // 瞬步
        case 35:
            mc().dash(2.5);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            // The dash itself earns 20 qi, as much as a whole special, and opens three supers at
            // the same moment.
            mc().addQi(20);
            effect().shadow(255, 0, 255);
            effect().dash();
            break;
        case 44: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // 落地
        case 79: mc().idle(); break;
        // 起身
        case 151: mc().movePercent(0.5); break;
        case 156: mc().idle(); break;
        // 击飞_起, 开场
        case 181: case 249: mc().idle(); break;
        // 胜利, 失败
        case 290: case 318: mc().stop(); break;
        // 跳砍
        case 329:
            // Cancels the speed of the jump and turns gravity off, so the fighter hangs in the air
            // for the strike; frame 334 then lets it drift slightly back and up.
            mc().movePercent(0, 0);
            mc().isApplyG(false);
            mc().addQi(10);
            break;
        case 334: mc().movePercent(-0.1, -0.1); break;
        case 338: mc().stopMove(); break;
        case 341:
            // Opened only after the strike, so the air super and the dive follow from this move at
            // its end.
            mc().setBishaAIR();
            mc().setSkillAIR("跳招");
            break;
        case 344: mc().idle(); break;
        // 跳招: dives until it lands
        case 348:
            mc().isApplyG(false);
            mc().addQi(20);
            // Set three frames before the dive starts to move, so a floor met early is still
            // caught. Landing goes to 跳招end, past the loop at 360.
            mc().setTouchFloor("跳招end");
            break;
        case 351: mc().movePercent(1.5, 1.5); break;
        case 360: mc().loop("跳招loop"); break;
        case 366: mc().idle(); break;
        // 砍1
        case 369: mc().addQi(5); break;
        case 370: mc().movePercent(0.4); break;
        case 374:
            // First link of five: 374, 397, 419 and 446 each name the next strike. Played through,
            // the chain earns 5 + 5 + 5 + 10 + 10 = 35 qi, and the steps grow from 0.4 to 1.3.
            mc().setAttack("砍2");
            // Ends the step begun at 370, since movePercent() sets a lasting speed and not a
            // single shift.
            mc().stopMove();
            break;
        case 380: mc().idle(); break;
        // 砍2
        case 386: mc().addQi(5); break;
        case 388: mc().movePercent(0.45); break;
        case 393: mc().stopMove(); break;
        case 397:
            mc().setAttack("砍3");
            // The second strike opens a skill and the up super here, while the third opens the
            // other skill, 招1 and the dash. Shifting a link therefore also shifts which moves can
            // be joined to it.
            mc().setSkill2();
            mc().setBishaUP();
            break;
        case 403: mc().idle(); break;
        // 砍3
        case 407: mc().addQi(5); break;
        case 410: mc().movePercent(0.6); break;
        case 417: mc().stopMove(); break;
        case 419:
            mc().setSkill1();
            mc().setAttack("砍4");
            mc().setZhao1();
            mc().setDash();
            break;
        case 431: mc().idle(); break;
        // 砍4
        case 434: mc().addQi(10); break;
        case 438: mc().movePercent(1); break;
        case 444: mc().stopMove(); break;
        case 446:
            mc().setBisha();
            mc().setAttack("砍5");
            mc().setZhao1();
            break;
        case 460: mc().idle(); break;
        // 砍5
        case 469: mc().addQi(10); break;
        case 473:
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 483: mc().stopMove(); break;
        case 488:
            // The last strike names no further attack; it alone in the chain opens the SUPER, and
            // the skill, special and dash let the player go on.
            mc().setBishaSUPER();
            mc().setSkill2();
            mc().setZhao1();
            mc().setDash();
            break;
        case 498: mc().idle(); break;
        // 招1
        case 502: mc().addQi(20); break;
        case 536: mc().idle(); break;
        // 招2
        case 548: mc().addQi(20); break;
        case 552:
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 560: mc().stopMove(); break;
        case 562:
            // This special leads to supers, a skill or another special but not to a plain strike.
            mc().setBishaSUPER();
            mc().setBisha();
            mc().setSkill1();
            mc().setZhao1();
            break;
        case 580: mc().idle(); break;
        // 招3
        case 593: mc().addQi(20); break;
        // x goes from 10 by 2.5 a step to 25, y from -4 by -1 to -10. Both need six steps, and
        // since 4/10, 1/2.5 and 10/25 are all 0.4 the bullet speeds up along a straight line;
        // changing one value alone would bend its path.
        case 602: mc().fire("zh3atm", {.x = {10, 2.5, 25}, .y = {-4, -1, -10}, .hold = 5, .hits = 1}); break;
        case 630: mc().idle(); break;
        // 砍技2: strikes from behind the opponent
        case 642: mc().addQi(20); break;
        case 644: effect().dash(); break;
        // The dash effect plays one frame earlier, at the old place, before the fighter is moved
        // past the opponent.
        case 645: fighter().moveToTarget(20, 0); break;
        case 649: mc().movePercent(1); break;
        case 654: mc().stopMove(); break;
        case 659:
            mc().setBishaUP();
            mc().setZhao3();
            mc().setBisha();
            // Jump is offered here beside the supers and 招3, so the string can be carried into the
            // air moves.
            mc().setJump();
            break;
        case 680: mc().idle(); break;
        // 砍技1: a rush that goes on when it reaches the opponent
        case 704:
            // Contact jumps to 砍技1down, so the rush has two ends. On a miss it is stopped at 716
            // and goes idle at 717, which keeps it out of the hit branch that begins on the very
            // next frame.
            mc().setHitTarget("kj0atm", "砍技1down");
            mc().addQi(20);
            mc().movePercent(3.5);
            effect().dash();
            effect().shadow(255, 0, 255);
            break;
        case 716: mc().stopMove(); break;
        case 717: mc().idle(); break;
        // 砍技1down
        case 718: mc().stopMove(); break;
        case 719:
            // Two damped steps, 0.5 here and 1 at 727, keep the fighter close to the opponent
            // between the blows.
            mc().movePercent(0.5);
            mc().dampingPercent(0.1);
            break;
        case 727:
            mc().movePercent(1);
            mc().dampingPercent(0.1);
            break;
        case 732:
            mc().setBishaUP();
            mc().setBisha();
            mc().setZhao1();
            mc().setZhao3();
            // Joins the chain at its last strike, skipping the four before it.
            mc().setAttack("砍5");
            mc().setJump();
            break;
        case 750: mc().idle(); break;
        // 必杀
        case 765: effect().bisha(false, "ilmeroc1"); break;
        // The flash at 785 waits until the super's opening is over; the other supers keep the same
        // order.
        case 782: effect().endBisha(); break;
        case 785: effect().shine(0x93F6F6); break;
        case 816: mc().idle(); break;
        // 上必杀
        case 839: effect().bisha(false, "ilmeroc1"); break;
        case 874: effect().endBisha(); break;
        case 880: effect().shine(0x93F6F6); break;
        case 953: mc().idle(); break;
        // 超必杀
        case 971: effect().bisha(true, "ilmeroc2"); break;
        case 1014: effect().endBisha(); break;
        case 1017:
            effect().shine(0x93F6F6);
            effect().shine(0xFFFF00);
            // Shakes until endShake() at 1121, that is for 104 frames; leaving the move before
            // then would skip that call.
            effect().startShake(0, 3);
            break;
        case 1121: effect().endShake(); break;
        case 1143: mc().idle(); break;
        // 空中必杀
        case 1150:
            // The speed is cleared and gravity turned off before the super opens, so the fighter
            // stays at the height where it was called.
            mc().movePercent(0, 0);
            mc().isApplyG(false);
            effect().bisha(false, "ilmeroc1");
            break;
        case 1176: effect().endBisha(); break;
        case 1180: effect().shine(0x93F6F6); break;
        case 1228: mc().idle(); break;
        // 摔1
        case 1242: mc().addQi(20); break;
        // The throw steps in by 0.4 and stops after eight frames; the second throw uses a damped
        // 1.3 and earns 30 qi instead of 20.
        case 1256: mc().movePercent(0.4); break;
        case 1264: mc().stopMove(); break;
        case 1275: mc().idle(); break;
        // 摔2
        case 1287: mc().addQi(30); break;
        case 1302:
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 1311: mc().stopMove(); break;
        case 1327: mc().idle(); break;
        }
    }
};

// Static and inside the namespace, so these names do not clash with a root or form1 in another
// fighter's source. Constructing them is what registers the classes under the given strings.
static MovieClass<FighterRoot> root("M009");
static MovieClass<Form1> form1("M009::Form1");

}
