/*
 * Sets up one fighter and drives his moves from the frames of his clip. define() fills the table
 * of hits, the faces for the supers, the sounds and the stats; frame() is given a frame number and
 * does what that frame needs. A move runs through rising numbers: it starts motion or effects,
 * opens follow-ups with the set calls, and goes back with idle(). Jumps between moves name labels
 * of the clip, and hit ids such as bs1 link frame() to the table, so labels, ids and frame numbers
 * have to change together.
 */
#include "fighter/script/FormScript.h"

namespace M001 {

/// Bare hands and bullets; the super goes on only when its catch held.
class Form1 : public FormScript {
    // The face names are the ones that effect().bisha() passes in frame(): tavrosk2 for 必杀,
    // tavrosk1 for 上必杀, tavrosk3 for 超必杀 and tavrosk4 in the air. A renamed face has to be changed
    // in both places.
    void define() override
    {
        // Read by column: k4 has power 80, hitType 7, hitx 8 and hity -10. Rows with hurtTime 0
        // have hurtType 1, and the three with hitType 11 (sh1, sh2, bs1) set isBreakDef.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 30, 1, 3, 0, 400, 0, false},
            {"tz", 80, 7, 10, 10, 400, 1, false},
            {"k1", 20, 1, 2, 0, 300, 0, false},
            {"k2", 30, 1, 3, 0, 600, 0, false},
            {"k3", 50, 6, 5, 0, 600, 0, false},
            {"k4", 80, 7, 8, -10, 0, 1, false},
            {"kj1", 30, 9, 8, 0, 0, 1, true},
            {"kj2", 40, 2, 5, 0, 500, 0, false},
            {"kj21", 50, 2, 6, 0, 500, 0, false},
            {"kj22", 80, 9, 6, -12, 500, 0, false},
            {"zh1", 100, 7, 8, 0, 300, 1, false},
            {"zh2", 20, 4, 0, 0, 500, 0, false},
            {"zh22", 30, 9, 9, 0, 700, 0, false},
            {"zh3", 100, 7, 7, -7, 500, 1, false},
            {"sh1", 10, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 6, 5, 0, 1000, 0, false},
            {"sh2", 10, 11, 0, 0, 1000, 0, true},
            {"sh21", 30, 4, 3, 0, 1000, 0, false},
            {"sh22", 30, 9, 12, 0, 1000, 1, false},
            {"bs1", 50, 11, 0, 0, 5000, 0, true},
            {"bs2", 20, 6, 0, 0, 500, 0, false},
            {"bs", 200, 0, 12, 0, 0, 1, true},
            {"sbs", 80, 9, 4, -5, 800, 0, false},
            {"sbs1", 80, 4, 4, -5, 800, 0, false},
            {"sbs2", 80, 9, 8, -6, 0, 1, false},
            {"cbs", 100, 7, 0, 0, 1000, 0, false},
            {"cbs1", 30, 2, 1, -0.2, 1000, 0, false},
            {"cbs2", 30, 7, 15, 0, 1000, 1, false},
            {"kbs", 80, 4, 2, 10, 1000, 0, false},
            {"kbs1", 80, 7, 6, 10, 0, 1, false},
        });
        fighter().defineBishaFace("tavrosk1", "bsface1");
        fighter().defineBishaFace("tavrosk2", "bsface2");
        fighter().defineBishaFace("tavrosk3", "bsface3");
        fighter().defineBishaFace("tavrosk4", "bsface4");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 10, .jumpPower = 15, .heavy = 3, .defenseType = 1});
    }

    // Frames without a case do nothing here. Qi is added near the start of a move and with no test
    // for a hit, so a move that misses earns it as well: 5 for 招1 and 招3, 10 for 砍技1, 招2 and 摔1,
    // 20 for 摔2.
    void frame(int n) override
    {
        switch (n) {
        // 走
        case 14: case 22: effect().walk(); break;
        case 24: mc().loop("走"); break;
        // 瞬步
        case 35:
            mc().dash(2.7);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            effect().shadow();
            effect().dash();
            break;
        case 44: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // 落地
        case 79: mc().idle(); break;
        // 跳砍
        case 87: mc().isApplyG(false); break;
        case 89: mc().fire("tkatm", {.x = {6, 2, 15}, .y = {6, 2, 15}, .hold = 60, .hits = 1}); break;
        case 96: mc().setSkillAIR("跳招"); break;
        case 99: mc().idle(); break;
        // 跳招
        case 108: mc().isApplyG(true); break;
        case 129: mc().idle(); break;
        // 砍1
        case 133: mc().movePercent(0.25); break;
        // The window for the chain: an attack from here on leads to 砍2, and without one the move
        // runs out to idle() in frame 143. 砍2 and 砍3 do the same for their successors; 砍4 opens
        // none, so the chain ends there.
        case 137:
            mc().setAttack("砍2");
            mc().setZhao1();
            mc().setBisha();
            mc().stopMove();
            break;
        case 143: mc().idle(); break;
        // 砍2
        case 151: mc().movePercent(0.5); break;
        case 157:
            mc().setAttack("砍3");
            mc().setZhao2();
            mc().setBisha();
            mc().setSkill1();
            mc().setSkill2();
            break;
        case 158: mc().stopMove(); break;
        case 166: mc().idle(); break;
        // 砍3
        case 172:
            // No stopMove() follows in this move, unlike in 砍1 and 砍2, so the damping has to bring
            // the step to rest.
            mc().movePercent(1);
            mc().dampingPercent(0.1);
            break;
        case 177:
            mc().setBishaUP();
            mc().setSkill2();
            mc().setZhao2();
            mc().setZhao3();
            mc().setAttack("砍4");
            break;
        case 185: mc().endAct(); break;
        case 192: mc().idle(); break;
        // 砍4
        case 199: effect().shine(); break;
        case 212: mc().endAct(); break;
        case 217: mc().idle(); break;
        // 砍技1, and 砍技12 when it reaches the opponent
        case 222: mc().addQi(10); break;
        case 229:
            mc().setHitTarget("kj10atm", "砍技12");
            mc().movePercent(2.3);
            effect().dash();
            break;
        case 252:
            mc().dampingPercent(0.2);
            effect().endShadow();
            break;
        case 268: mc().endAct(); break;
        case 284: mc().idle(); break;
        // 砍技2
        case 301:
            // Three lunges of growing strength, 1.3, 1.6 and 2.2; each gives new speed after the
            // damping of the one before.
            mc().movePercent(1.3);
            mc().dampingPercent(0.3);
            break;
        case 309:
            mc().movePercent(1.6);
            mc().dampingPercent(0.3);
            break;
        case 318:
            mc().movePercent(2.2);
            mc().dampingPercent(0.3);
            break;
        case 324:
            mc().setZhao3();
            mc().setBishaUP();
            break;
        case 343: mc().idle(); break;
        // 招1
        case 349: mc().addQi(5); break;
        case 354:
            mc().fire("zh1atm", {.x = {14, 2, 25}, .hold = 80, .hits = 1});
            effect().shine();
            break;
        case 378: mc().endAct(); break;
        case 386: mc().idle(); break;
        // 招2
        case 391: mc().addQi(10); break;
        case 398: effect().shine(0x049FF7); break;
        case 404:
            mc().setSkill1();
            mc().setZhao1();
            mc().setBishaUP();
            break;
        case 416: mc().endAct(); break;
        case 427: mc().idle(); break;
        // 招3
        case 432: mc().addQi(5); break;
        case 435:
            // The negative y sends this one upwards, while the bullets of the two air moves have a
            // positive y and go down.
            mc().fire("zh3atm", {.x = {7, 2, 20}, .y = {-3, -1.5, -10}, .hold = 5, .hits = 1});
            effect().shine(0x009700);
            break;
        case 458: mc().endAct(); break;
        case 464: mc().idle(); break;
        // 摔1
        case 468: mc().addQi(10); break;
        case 487: mc().idle(); break;
        // 摔2
        case 498: mc().addQi(20); break;
        case 541: mc().idle(); break;
        // 必杀
        case 551: effect().bisha(false, "tavrosk2"); break;
        case 574: effect().endBisha(); break;
        // Five tests, one every second frame. A catch that lands in frame 578 is found in 579 and
        // leads to 必杀2; after a miss in 583 the clip runs on to idle() in 594.
        case 575: case 577: case 579: case 581: case 583: mc().justHitToPlay("bs1", "必杀2"); break;
        case 594: mc().idle(); break;
        // 必杀2, when the catch held
        case 691: mc().endAct(); break;
        case 716: mc().idle(); break;
        // 上必杀
        case 726: effect().bisha(false, "tavrosk1"); break;
        case 742: effect().endBisha(); break;
        case 744: effect().shine(); break;
        case 771: mc().endAct(); break;
        case 784: mc().idle(); break;
        // 超必杀
        case 790: effect().bisha(true, "tavrosk3"); break;
        case 812: effect().endBisha(); break;
        case 814: mc().addAttacker("zedruvo", {.x = {.offset = -180, .moveToTarget = true}, .y = {.offset = -40, .moveToTarget = true}, .applyG = false}); break;
        case 854: effect().startShake(0, 2); break;
        case 904: effect().endShake(); break;
        case 915: mc().endAct(); break;
        case 944: mc().idle(); break;
        // 起身
        case 1018: mc().movePercent(0.5); break;
        case 1023: mc().idle(); break;
        // 击飞_起
        case 1043: mc().idle(); break;
        // 开场
        case 1116: mc().idle(); break;
        // 胜利, 失败
        case 1157: case 1185: mc().stop(); break;
        // 空中必杀
        case 1197: effect().bisha(false, "tavrosk4"); break;
        case 1210: effect().endBisha(); break;
        case 1211:
            // The first of three shots. The push back and up is damped out, and with gravity off
            // he stays in the air for the others in frames 1219 and 1227.
            mc().fire("kbsatm", {.x = {6, 2, 15}, .y = {6, 2, 15}, .hold = 80, .hits = 2});
            mc().move(-10, -10);
            mc().damping(0.5, 0.5);
            mc().isApplyG(false);
            break;
        case 1219: mc().fire("kbsatm", {.x = {6, 2, 15}, .y = {6, 2, 15}, .hold = 80, .hits = 2}); break;
        case 1227: mc().fire("kbs1atm", {.x = {6, 2, 15}, .y = {6, 2, 15}, .hold = 80, .hits = 2}); break;
        case 1240: mc().endAct(); break;
        case 1251: mc().idle(); break;
        }
    }
};

// Built when the program starts, so the two classes are known by these names without a call from
// elsewhere.
static MovieClass<FighterRoot> root("M001");
static MovieClass<Form1> form1("M001::Form1");

}
