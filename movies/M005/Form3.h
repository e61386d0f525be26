/*
 * Scripts one fighter form as a table of hits plus a switch over timeline frames. define()
 * registers the hit rows, faces, sounds and stats under string ids, and the frames later pick a
 * face by such an id. frame() acts on the number it is given and keeps no state of its own, so
 * what one frame starts, such as a super or a shake, is ended by a later frame. A move is a run of
 * neighbouring frames that may open follow-ups midway, and labels passed as strings carry control
 * from one run to another.
 */
#pragma once
#include "fighter/script/FormScript.h"

namespace M005 {

/// The last form of M005, and of its kin: heavy, with bullets and a hand out of the ground.
class Form3 : public FormScript {
    void define() override
    {
        // Rows are positional, so a number put in the wrong column still compiles. sh1 and sh2
        // have power 0 and hitType 11; the damage that goes with them sits in the rows sh12 (50)
        // and sh22 (150).
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 40, 3, 3, 6, 300, 0, false},
            {"tz", 80, 3, 3, 5, 400, 0, false},
            {"k1", 25, 1, 2, 0, 400, 0, false},
            {"k2", 50, 3, 10, 0, 600, 0, false},
            {"k3", 80, 6, -7, -7, 600, 0, false},
            {"kj1", 120, 5, 8, -5, 0, 1, true},
            {"kj2", 100, 5, 8, -5, 300, 1, false},
            {"zh1", 60, 3, 7, -3, 0, 1, false},
            {"zh2", 110, 5, 10, 0, 0, 1, false},
            {"zh3", 20, 1, 2, -5, 500, 0, false},
            {"zh32", 30, 1, 0, -6, 500, 0, false},
            {"zh33", 30, 1, 5, -8, 500, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 6, 5, -3, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh22", 150, 3, 10, 0, 1000, 1, false},
            {"bs", 50, 3, 5, 0, 500, 0, false},
            {"bs1", 100, 5, 20, 0, 0, 1, true},
            {"sbs", 350, 3, 10, -15, 0, 1, false},
            {"cbs", 350, 5, 20, 0, 0, 1, false},
            {"cbs2", 100, 5, 20, 0, 1000, 0, false},
            {"cbs3", 300, 5, 20, -20, 1000, 1, false},
        });
        fighter().defineBishaFace("quembis1", "bsface1");
        fighter().defineBishaFace("quembis2", "bsface2");
        fighter().defineBishaFace("quembis3", "bsface3");
        // The three supers below pass this id to bisha(), so the two spellings have to stay the
        // same.
        fighter().defineBishaFace("quembis4", "bsface4");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        // Designated initialisers must follow the order in which the fields are declared, so a new
        // stat has to go in at its declared place.
        stats({.speed = 10, .jumpPower = 15, .heavy = 5, .defenseType = 1});
    }

    // A number without a case does nothing. The cases are tied to positions in the movie, so
    // inserting or removing frames there means renumbering the cases that follow.
    void frame(int n) override
    {
        switch (n) {
        // 走
        case 18: case 24: effect().walk(); break;
        case 26: mc().loop("走"); break;
        // 瞬步
        case 33:
            mc().dash(3);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            effect().shadow(255);
            effect().dash();
            break;
        // The dash is taken down in steps: the shadow ends here, the movement at 41, and idle()
        // comes at 43.
        case 40: effect().endShadow(); break;
        case 41: mc().dashStop(); break;
        case 43: mc().idle(); break;
        // 落地
        case 80: mc().idle(); break;
        // 跳砍
        case 90: mc().setAirMove(true); break;
        case 97: mc().setSkillAIR("跳招"); break;
        case 101: mc().idle(); break;
        // 跳招: dives until it lands
        case 106:
            // Negative y is up, so the dive begins with a hop of 12 before frame 110 drives it
            // down with a positive y.
            mc().move(0, -12);
            effect().shadow(255, 0, 0);
            break;
        case 110:
            mc().movePercent(2, 1);
            // This move has no idle() of its own: touching the floor sends it to 落地, which goes
            // idle at frame 80.
            mc().setTouchFloor("落地");
            break;
        // Repeats the fall until the floor is reached, because the height at which the dive starts
        // varies.
        case 121: mc().loop("跳招loop"); break;
        // 砍1
        case 132:
            mc().movePercent(0.3);
            mc().dampingPercent(0.03);
            break;
        case 136:
            // From here an attack goes on to 砍2; otherwise the run plays out to idle() at 144.
            // Only the strings at 136, 161 and 179 link the four strikes, so a renamed label cuts
            // the chain at that point.
            mc().setAttack("砍2");
            mc().setBisha();
            mc().setZhao1();
            break;
        case 144: mc().idle(); break;
        // 砍2
        case 152:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 161:
            mc().setAttack("砍3");
            mc().setBisha();
            mc().setZhao1();
            break;
        case 164: mc().endAct(); break;
        case 167: mc().idle(); break;
        // 砍3
        case 173:
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 179:
            // The exits differ by strike. The first two offer setBisha() and setZhao1(); this one
            // offers setBishaSUPER(), both skills and setZhao2() besides the next strike.
            mc().setBishaSUPER();
            mc().setSkill1();
            mc().setSkill2();
            mc().setZhao2();
            mc().setAttack("砍4");
            break;
        case 185: mc().endAct(); break;
        case 192: mc().idle(); break;
        // 砍4
        case 200:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        // Only x is taken from the target, so the hand comes up at the opponent's place along the
        // ground but does not follow a jump. With applyG off it is not pulled down either.
        case 208: mc().addAttacker("shou", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = 0}, .applyG = false}); break;
        case 222:
            // No further attack is named, so the chain of strikes ends here and can go on only
            // through these three.
            mc().setBishaUP();
            mc().setZhao3();
            mc().setDash();
            break;
        case 229: mc().endAct(); break;
        case 234: mc().idle(); break;
        // 砍技1
        case 241: mc().addQi(10); break;
        case 247: effect().shake(0, 3); break;
        case 261: mc().endAct(); break;
        case 272: mc().idle(); break;
        // 砍技2: steps back and rushes in slow motion
        case 311: mc().addQi(10); break;
        case 312:
            mc().movePercent(-3);
            effect().dash();
            effect().shadow();
            break;
        case 318: mc().stopMove(); break;
        // Wherever the retreat of frames 312 to 318 ended, this puts the fighter at an offset of
        // 150 from the opponent, so the rush that starts one frame later has the same distance to
        // cover each time.
        case 324: fighter().moveToTarget(-150, 0); break;
        case 325:
            mc().movePercent(3);
            effect().slowDown(0.5);
            break;
        case 333:
            // Brakes the rush and ends the shadow begun at 312.
            mc().dampingPercent(0.2);
            effect().endShadow();
            break;
        case 338: mc().endAct(); break;
        case 345: mc().idle(); break;
        // 招1
        case 385: mc().addQi(10); break;
        // x starts at 30 and loses 1 a step down to 10, so it reaches its slowest after 20 steps.
        case 389: mc().fire("zh1atm", {.x = {.start = 30, .add = -1, .min = 10}, .hold = 0.7, .hits = 1}); break;
        case 401: mc().idle(); break;
        // 招2
        case 404: mc().addQi(10); break;
        case 410: effect().shine(0xF81020); break;
        case 421:
            mc().endAct();
            mc().setDash();
            break;
        case 426: mc().idle(); break;
        // 招3
        case 441: mc().addQi(10); break;
        case 460:
            mc().setZhao2();
            mc().setDash();
            break;
        case 475: mc().endAct(); break;
        case 481: mc().idle(); break;
        // 摔1
        case 489: mc().addQi(10); break;
        case 502: mc().idle(); break;
        // 摔2
        case 512: mc().addQi(20); break;
        case 530: mc().idle(); break;
        // 必杀: six bullets
        case 550: effect().bisha(false, "quembis4"); break;
        // Ends the super's opening one frame before the first bullet at 577; a shot moved earlier
        // would fall inside it.
        case 576: effect().endBisha(); break;
        case 577: case 583: case 589: case 595: case 601:
            // Five shots leave six frames apart, and frame 607 keeps the beat for a sixth of
            // another kind, bs1atm. The negative movePercent() is recoil, and the damping bleeds
            // it off so that the kicks do not become one long slide.
            mc().movePercent(-0.5);
            mc().dampingPercent(0.1);
            effect().shine(0x650A0C);
            // x falls from 30 by 1 a step and stays at 15 after 15 steps.
            mc().fire("bsatm", {.x = {.start = 30, .add = -1, .min = 15}, .hold = 60, .hits = 1});
            break;
        case 607:
            mc().movePercent(-0.5);
            mc().dampingPercent(0.1);
            effect().shine(0x650A0C);
            mc().fire("bs1atm", {.x = {.start = 30, .add = -1, .min = 15}, .hold = 60, .hits = 1});
            break;
        case 620: mc().endAct(); break;
        case 636: mc().idle(); break;
        // 上必杀
        case 667: effect().bisha(false, "quembis4"); break;
        case 688:
            effect().endBisha();
            effect().shake(0, 5);
            break;
        case 693: effect().shine(); break;
        case 694: effect().shine(0x600018); break;
        case 708: mc().endAct(); break;
        case 718: mc().idle(); break;
        // 超必杀
        case 733: effect().bisha(false, "quembis4"); break;
        case 801: effect().endBisha(); break;
        case 805: effect().shine(); break;
        case 806: effect().shine(0x650A0C); break;
        case 832: mc().endAct(); break;
        case 847: mc().idle(); break;
        // 起身
        case 934: mc().movePercent(0.5); break;
        case 941: mc().idle(); break;
        // 击飞_起
        case 956: mc().idle(); break;
        // 开场
        case 971: effect().startShake(0, 3); break;
        // Pairs with startShake() at 971. The shake() calls in the moves are single jolts and have
        // no such end call.
        case 1025: effect().endShake(); break;
        case 1033: effect().endDrevai(); break;
        case 1043: mc().idle(); break;
        // 胜利, 失败
        case 1084: case 1112: mc().stop(); break;
        }
    }
};

}
