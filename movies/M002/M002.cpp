/*
 * Gives a sword fighter his hits and stats and drives his moves frame by frame. Besides plain
 * chains, frame() holds loops within the clip: a frame tests for an overlap or a hit and sends the
 * clip back to a label, while a counter field limits the passes. Moves that pass through the
 * opponent switch setCross() on and, in a later frame, off again. A jump with gotoAndPlay() does
 * not leave frame(), so what stands after it in the same case still runs.
 */
#include "fighter/script/FormScript.h"

namespace M002 {

/// The fastest sword: dashes and charges that look for the opponent, and a super that runs through him and back.
class Form1 : public FormScript {
    // frame() asks for tz, k4 and bs1 by name through justHit(), so these ids have to stay in the
    // table. The face names quovel1 to quovel4 are used the same way by effect().bisha().
    void define() override
    {
        // A row may have power 0 and still be needed: bs1 does no harm of its own but tells the
        // charge of 必杀 whether it has connected.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 30, 1, 3, 8, 300, 0, false},
            {"tz", 20, 1, 1, 0, 400, 0, false},
            {"tz1", 80, 6, 10, -10, 0, 1, false},
            {"k1", 20, 1, 2, 0, 300, 0, false},
            {"k2", 30, 1, 3, 0, 450, 0, false},
            {"k3", 40, 6, 5, 0, 550, 0, false},
            {"k4", 60, 6, 12, 0, 550, 0, false},
            {"k5", 80, 6, 25, -8, 0, 1, false},
            {"kj10", 0, 0, 2, 0, 400, 0, true},
            {"kj11", 50, 1, 8, 0, 550, 0, false},
            {"kj12", 70, 6, 10, -2, 0, 1, false},
            {"kj2", 50, 6, 5, 0, 550, 0, true},
            {"kj22", 30, 6, 5, -3, 550, 0, false},
            {"zh1", 20, 1, 2, 2, 450, 0, false},
            {"zh2", 70, 6, 2, 0, 550, 0, false},
            {"zh20", 0, 10, 0, 0, 400, 0, false},
            {"zh3", 60, 5, 2, 0, 550, 0, false},
            {"zh32", 60, 3, 8, 0, 0, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 3, 5, 0, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh21", 150, 6, 10, -10, 1000, 1, false},
            {"bs1", 0, 0, 0, 0, 1000, 0, false},
            {"bs3", 0, 1, 0, 0, 800, 0, false},
            {"bs31", 350, 6, 0, 3, 600, 0, false},
            {"bs", 100, 5, 10, 0, 0, 1, true},
            {"sbs1", 400, 6, 10, 2, 0, 1, true},
            {"kbs", 150, 5, 2, 0, 500, 0, true},
            {"kbs1", 20, 1, 0, 0, 1000, 0, false},
            {"cbs", 650, 6, -10, -18, 0, 1, true},
            {"cbs1", 20, 1, 2, 2, 1000, 0, false},
            {"cbs2", 400, 6, 10, -18, 0, 1, true},
        });
        fighter().defineBishaFace("quovel1", "bsface1");
        fighter().defineBishaFace("quovel2", "bsface2");
        fighter().defineBishaFace("quovel3", "bsface3");
        fighter().defineBishaFace("quovel4", "bsface4");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 14, .jumpPower = 18, .heavy = 3, .defenseType = 0});
    }

    void frame(int n) override
    {
        switch (n) {
        // 走
        case 14: case 22: effect().walk(); break;
        case 24: mc().loop("走"); break;
        // 瞬步
        case 36:
            mc().dash(4.5);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            break;
        case 44: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // 落地
        case 79: mc().idle(); break;
        // 跳砍
        case 85: mc().setAirMove(true); break;
        case 97: mc().setSkillAIR("跳招"); break;
        case 101: mc().idle(); break;
        // 跳招
        case 107: mc().isApplyG(false); break;
        case 115:
            // Passing through bodies begins with the push and lasts until frame 120; gravity, off
            // since 107, comes back here.
            mc().addQi(5);
            mc().isApplyG(true);
            mc().move(50);
            fighter().setCross(true);
            break;
        case 119:
            // After a hit he stops and the clip runs on; after a miss it jumps to 跳招0 without a
            // stop, so the speed of move(50) is kept.
            if (fighter().justHit("tz")) mc().stopMove();
            else mc().gotoAndPlay("跳招0");
            break;
        case 120:
            mc().damping(1);
            fighter().setCross(false);
            break;
        case 125: mc().idle(); break;
        // 砍1
        case 135: mc().movePercent(0.25); break;
        case 139:
            mc().setAttack("砍2");
            mc().setZhao1();
            mc().setBishaUP();
            mc().stopMove();
            break;
        case 147: mc().idle(); break;
        // 砍2
        case 151: mc().movePercent(0.5); break;
        case 155: mc().stopMove(); break;
        case 158:
            mc().setAttack("砍3");
            mc().setZhao1();
            mc().setBisha();
            break;
        case 167: mc().idle(); break;
        // 砍3
        case 179:
            mc().setBisha();
            mc().setSkill2();
            mc().setZhao1();
            mc().setAttack("砍4");
            break;
        case 190: mc().endAct(); break;
        case 197: mc().idle(); break;
        // 砍4
        case 199: mc().movePercent(1); break;
        case 203: mc().stopMove(); break;
        case 206:
            // Only a k4 that hit opens 砍5; 招3 and the dash are open either way.
            if (fighter().justHit("k4")) mc().setAttack("砍5");
            mc().setZhao3();
            mc().setDash();
            break;
        case 209: mc().endAct(); break;
        case 212: mc().idle(); break;
        // 砍5
        case 225: mc().addAttacker("shoudao", {.x = {.offset = 0, .moveToTarget = true}, .applyG = false}); break;
        case 228: mc().endAct(); break;
        case 233: mc().idle(); break;
        // 砍技1: dashes on until it reaches the opponent, 21 times at most
        case 237:
            mc().addQi(10);
            jc1 = 0;
            mc().movePercent(2.5);
            effect().shadow(0, 255, 255);
            effect().dash();
            break;
        case 238:
            // Move and jump are opened in each pass, so the search can be broken off before it
            // finds anyone.
            ++jc1;
            mc().setMove();
            mc().setJump();
            break;
        case 239:
            // jc1 is 1 on the first pass, and 1 to 20 go back to 砍技11; on the 21st it is 21 and
            // 砍技10 ends the search. When the areas overlap there is no jump, and the clip runs on
            // to stopMove() in frame 240.
            if (!overlapsTarget("pzjc1")) mc().gotoAndPlay(jc1 > 20 ? "砍技10" : "砍技11");
            break;
        case 240:
            mc().stopMove();
            effect().endShadow();
            break;
        case 254:
            mc().setSkill2();
            mc().setZhao1();
            break;
        case 263: mc().idle(); break;
        // 砍技1反
        case 265: fighter().setDirectToTarget(); break;
        case 266:
            // The same dash as 砍技1, with a counter of its own, after frame 265 has turned him
            // towards the opponent. 必杀 and 空中必杀 lead here through setSkill1(), since he may have
            // gone past the opponent by then.
            mc().addQi(10);
            jc2 = 0;
            mc().movePercent(2.5);
            effect().shadow(0, 255, 255);
            effect().dash();
            break;
        case 267:
            ++jc2;
            mc().setMove();
            mc().setJump();
            break;
        case 268:
            if (!overlapsTarget("pzjc1")) mc().gotoAndPlay(jc2 > 20 ? "砍技10反" : "砍技11反");
            break;
        case 269:
            mc().stopMove();
            effect().endShadow();
            break;
        case 292:
            fighter().setDirectToTarget();
            mc().idle();
            break;
        // 砍技2
        case 296: mc().addQi(10); break;
        case 299: mc().movePercent(1.5); break;
        case 307: mc().stopMove(); break;
        case 317: mc().endAct(); break;
        case 318:
            mc().setBishaUP();
            mc().setAttack("砍技21");
            mc().setDash();
            break;
        case 323: mc().idle(); break;
        // 砍技21
        case 337: mc().endAct(); break;
        case 338:
            mc().setJump();
            mc().setBisha();
            mc().setDash();
            break;
        case 347: mc().idle(); break;
        // 招1
        case 353: mc().addQi(5); break;
        case 371: mc().endAct(); break;
        case 372: mc().setBishaUP(); break;
        case 387: mc().idle(); break;
        // 招2
        case 391: mc().addQi(10); break;
        case 397:
            // He is set 20 away from the opponent only when pzjc2 overlaps him; otherwise the move
            // is played where he stands.
            if (overlapsTarget("pzjc2")) fighter().moveToTarget(20, 0);
            break;
        case 409: mc().endAct(); break;
        case 411:
            mc().setBishaUP();
            mc().setAttack("砍1");
            mc().setSkill1();
            mc().setDash();
            break;
        case 418: mc().idle(); break;
        // 招3
        case 451: mc().addQi(5); break;
        case 458: effect().shine(); break;
        case 462:
            mc().setBishaUP();
            mc().setZhao2();
            mc().setDash();
            break;
        case 468: mc().setZhao1(); break;
        case 478: mc().idle(); break;
        // 摔1
        case 481: mc().addQi(10); break;
        case 498: mc().idle(); break;
        // 摔2
        case 511: mc().addQi(20); break;
        case 543: mc().idle(); break;
        // 必杀: charges until the first blow is taken or guarded, or has missed 11 times
        case 554: effect().bisha(false, "quovel2"); break;
        case 576:
            jc = 0;
            fighter().setCross(true);
            break;
        case 577:
            // A guarded blow counts as well, because of the second argument. The jump does not end
            // the case: movePercent(4) and endBisha() run on each pass, which also keeps up the
            // speed.
            if (fighter().justHit("bs1", true)) mc().gotoAndPlay("必杀1");
            else ++jc;
            mc().movePercent(4);
            effect().endBisha();
            break;
        case 578:
            // jc was raised to 1 by the first miss; misses 1 to 10 go back to cf, and the 11th
            // makes jc 11 and ends in 必杀0. The test is repeated here because the blow may land
            // between the two frames.
            if (fighter().justHit("bs1", true)) mc().gotoAndPlay("必杀1");
            else if (jc > 10) mc().gotoAndPlay("必杀0");
            else mc().loop("cf");
            break;
        case 579: mc().gotoAndPlay(fighter().justHit("bs1", true) ? "必杀1" : "必杀0"); break;
        case 583: mc().stopMove(); break;
        case 614:
            mc().endAct();
            fighter().setCross(false);
            break;
        case 616:
            // He may stand beyond the opponent now, so both follow-ups are the 反 ones; 200 is the
            // cost passed for the super.
            mc().setSkill1("砍技1反");
            mc().setBishaSUPER("超必杀反", 200);
            break;
        case 647: mc().idle(); break;
        // 上必杀
        case 654: effect().bisha(false, "quovel1"); break;
        case 669: effect().endBisha(); break;
        case 671: effect().shine(); break;
        case 687: mc().idle(); break;
        // 超必杀
        case 703: effect().bisha(true); break;
        case 719: effect().endBisha(); break;
        case 722: mc().movePercent(2); break;
        // mirror() flips the sign of scaleX and leaves the facing alone, so the signs given to
        // movePercent() keep their meaning: the -5 in frame 748 runs back the way he came.
        case 723: mirror(); break;
        case 728: mc().dampingPercent(0.15); break;
        case 734: effect().bisha(true, "quovel3"); break;
        case 746: effect().endBisha(); break;
        case 748:
            fighter().setCross(true);
            mc().movePercent(-5);
            break;
        case 753:
            fighter().setCross(false);
            mc().dampingPercent(0.15);
            break;
        case 765: mc().idle(); break;
        // 超必杀反
        case 767: mirror(); break;
        // The counterpart of 超必杀: it turns the picture before it starts, and moves by -2 and then
        // 5 where the other moves by 2 and then -5.
        case 768: effect().bisha(true); break;
        case 780: effect().endBisha(); break;
        case 783: mc().movePercent(-2); break;
        case 784: mirror(); break;
        case 789: mc().dampingPercent(0.15); break;
        case 795: effect().bisha(true, "quovel3"); break;
        case 808: effect().endBisha(); break;
        case 809:
            fighter().setCross(true);
            mc().movePercent(5);
            break;
        case 814:
            fighter().setCross(false);
            mc().dampingPercent(0.15);
            break;
        case 824: mc().idle(); break;
        // 空中必杀: dives and grabs
        case 826: effect().bisha(true, "quovel4"); break;
        // Placed 10 beside and 30 above the opponent, as negative y points up.
        case 830: fighter().moveToTarget(10, -30, false); break;
        case 842: effect().endBisha(); break;
        case 844:
            // Straight down. setTouchFloor() names the way out: after each test below the clip
            // goes to xj with no counter, so it is landing that leads on to js.
            mc().movePercent(0, 1);
            mc().setTouchFloor("js");
            break;
        case 846:
            // An opponent who is touched on the way down is carried along, bound to ydzx.
            if (overlapsTarget("kbs1atm")) mc().moveTarget({.followmc = "ydzx"});
            break;
        case 847: mc().gotoAndPlay("xj"); break;
        case 848: mc().stopMove(); break;
        case 861:
            mc().setSkill1("砍技1反");
            mc().setBisha();
            break;
        case 875: mc().idle(); break;
        // 起身
        case 964: mc().movePercent(0.5); break;
        case 969: mc().idle(); break;
        // 击飞_起, 开场
        case 989: case 1059: mc().idle(); break;
        // 胜利, 失败
        case 1103: case 1131: mc().stop(); break;
        // never shown: there is no form to turn into
        case 1147: effect().startDrevai("quembis3"); break;
        case 1169:
            effect().shine(0xFFFF00);
            effect().startShake(0, 3);
            break;
        case 1284: fighter().doDrevai(); break;
        }
    }

    /// The picture turns round; the facing stays.
    void mirror() { root().clip().scaleX *= -1; }

    // Fields, since frame() is entered anew for each frame. Each move resets its own before its
    // loop, in frames 576, 237 and 266, so an earlier run that was broken off leaves no count
    // behind.
    int jc = 0, jc1 = 0, jc2 = 0;           // passes of the charge and of the two dashes
};

static MovieClass<FighterRoot> root("M002");
static MovieClass<Form1> form1("M002::Form1");

}
