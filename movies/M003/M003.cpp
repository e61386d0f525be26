/*
 * Drives a fighter with two forms, and one attacker that the second form sends out. Form1 and
 * Form2 each have their own table, stats and supers and derive from Sword, which holds the frames
 * they share, up to 658. Each form's frame() looks at its own cases first and passes the rest to
 * Sword::frame(), so a case in a form replaces the shared one instead of adding to it. Moves link
 * up through labels given to the set calls, gotoAndPlay(), loop() and setTouchFloor().
 */
#include "fighter/script/AttackerScript.h"
#include "fighter/script/FormScript.h"

namespace M003 {

/// What both forms do alike: sword chains, a dive, bullets that outlast others.
class Sword : public FormScript {
protected:
    // Called by the default branch of each form. Frame numbers here have to hold for both clips;
    // where these part, from 671 on, each form has its own cases.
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
            effect().shadow(-200, -200, -200);
            effect().dash();
            break;
        case 44: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // sjyd: towards the opponent
        case 55:
            // Reached through setDash("sjyd") after the shots of 招1, 招2 and 找1, and a little
            // faster than the common dash, 3 against 2.5.
            mc().dash(3);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            effect().shadow(-200, -200, -200);
            effect().dash();
            break;
        case 60:
            mc().dashStop();
            fighter().setDirectToTarget();
            break;
        case 65: mc().idle(); break;
        // 落地
        case 95: mc().idle(); break;
        // 跳砍
        case 101: mc().setAirMove(true); break;
        case 108: mc().setSkillAIR("跳招"); break;
        case 111: mc().idle(); break;
        // 跳招: dives until it lands
        case 117: mc().isApplyG(false); break;
        case 119:
            mc().addQi(5);
            // Named before the fall starts. Frame 127 keeps sending the clip back to 跳招2, so
            // touching the floor is what leads out to 跳招3 and to idle().
            mc().setTouchFloor("跳招3");
            mc().isApplyG(true);
            mc().movePercent(0, 4);
            break;
        case 127: mc().loop("跳招2"); break;
        case 136: mc().idle(); break;
        // 砍1
        case 140: mc().movePercent(0.25); break;
        case 144:
            mc().setAttack("砍2");
            mc().stopMove();
            break;
        case 150: mc().idle(); break;
        // 砍2
        case 158: mc().movePercent(0.5); break;
        case 164: mc().setAttack("砍3"); break;
        case 165: mc().stopMove(); break;
        case 173: mc().idle(); break;
        // 砍3
        case 179:
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 182: mc().setZhao3(); break;
        case 185: mc().setAttack("砍4"); break;
        case 189: mc().endAct(); break;
        case 190: mc().idle(); break;
        // 砍4
        case 208:
            // Forward and up, as negative y points up. Three frames later he is stopped and
            // gravity is turned off, so that he hangs there when setAttackAIR() opens the air
            // attack in frame 214.
            mc().movePercent(5, -5);
            effect().shake(5, 5);
            break;
        case 211:
            mc().stopMove();
            mc().isApplyG(false);
            break;
        case 214: mc().setAttackAIR(); break;
        case 219: mc().endAct(); break;
        case 222: mc().idle(); break;
        // 砍技1
        case 232: mc().addQi(10); break;
        case 241: effect().shake(5, 5); break;
        case 245: effect().endShake(); break;
        case 249: mc().idle(); break;
        // 砍技2
        case 252: mc().movePercent(1); break;
        case 256: effect().shadow(); break;
        case 279: mc().stopMove(); break;
        // Stopped in 279, moved in 280 and stopped again in 281: the whole leap takes place in one
        // frame. 摔2 ends by jumping into this move, so a change here changes the throw too.
        case 280: mc().movePercent(9); break;
        case 281: mc().stopMove(); break;
        case 284: effect().endShadow(); break;
        case 292: mc().idle(); break;
        // 招1
        case 311: mc().addQi(5); break;
        // start and hit are equal, so the bullet keeps its speed when it hits. hp is 10000 here
        // and 20000 for the other bullets of Sword.
        case 319: mc().fire("zh1atm", {.x = {.start = 50, .hit = 50}, .hold = 2, .hits = 1, .hp = 10000}); break;
        case 321: mc().setDash("sjyd"); break;
        case 330: mc().idle(); break;
        // 招2
        case 340: mc().addQi(10); break;
        // 招2 pressed again leads to 找1 with two more bullets. The window opens four frames before
        // 招2 fires its own in 347.
        case 343: mc().setZhao2("找1"); break;
        case 345: mc().endAct(); break;
        case 347: mc().fire("zh21atm", {.x = {.start = 40, .hit = 40}, .hold = 2, .hits = 1, .hp = 20000}); break;
        case 350: mc().setDash("sjyd"); break;
        case 359: mc().idle(); break;
        // 找1
        case 389: mc().fire("zh2atm", {.x = {.start = 40, .hit = 40}, .hold = 2, .hits = 1, .hp = 20000}); break;
        case 399: mc().fire("zh22atm", {.x = {.start = 40, .hit = 40}, .hold = 2, .hits = 1, .hp = 20000}); break;
        case 403: mc().setDash("sjyd"); break;
        case 409: mc().idle(); break;
        // 招3: onto the opponent
        case 453: fighter().moveToTarget(0, 0); break;
        case 459: mc().setZhao3("砍4"); break;
        case 463: mc().idle(); break;
        // 摔1
        case 489: mc().idle(); break;
        // 摔2
        case 504: mc().addQi(20); break;
        case 512: mc().gotoAndPlay("砍技2"); break;
        // never shown
        case 557: mc().idle(); break;
        // 必杀: twenty bullets
        case 568:
            // Gravity goes off ahead of the shots, so that he does not sink while they are fired.
            mc().isApplyG(false);
            effect().bisha(false, "quembis2");
            break;
        case 591: effect().endBisha(); break;
        // From 592 to 649 one bullet leaves every third frame: 57 / 3 + 1 = 20. The cases are
        // sorted by height, not by time: the first two bullets and the last are of other kinds,
        // and between them seven go down at 2, five up at -2, four straight and one down at 5.
        case 592: case 595: mc().fire("bs2atm", {.x = {.start = 30, .hit = 30}, .hold = 2, .hits = 1, .hp = 20000}); break;
        case 598: case 601: case 607: case 619: case 631: case 634: case 643:
            mc().fire("bs1atm", {.x = {.start = 30, .hit = 30}, .y = {.start = 2, .hit = 2}, .hold = 2, .hits = 1, .hp = 20000});
            break;
        case 604: case 616: case 628: case 637:
            mc().fire("bs1atm", {.x = {.start = 30, .hit = 30}, .hold = 2, .hits = 1, .hp = 20000});
            break;
        case 610: case 613: case 622: case 625: case 646:
            mc().fire("bs1atm", {.x = {.start = 30, .hit = 30}, .y = {.start = -2, .hit = -2}, .hold = 2, .hits = 1, .hp = 20000});
            break;
        case 640:
            mc().fire("bs1atm", {.x = {.start = 30, .hit = 30}, .y = {.start = 5, .hit = 5}, .hold = 2, .hits = 1, .hp = 20000});
            break;
        case 649: mc().fire("zh22atm", {.x = {.start = 30, .hit = 30}, .hold = 2, .hits = 1, .hp = 20000}); break;
        case 658: mc().idle(); break;
        }
    }
};

class Form1 : public Sword {
    void define() override
    {
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 30, 1, 3, 6, 300, 0, false},
            {"tz", 50, 1, 0, 15, 400, 0, false},
            {"tz2", 50, 6, 3, 2, 400, 1, false},
            {"k1", 25, 1, 2, 0, 300, 0, false},
            {"k2", 25, 1, 3, 0, 400, 0, false},
            {"k3", 50, 6, 5, -7, 600, 0, false},
            {"k4", 80, 6, 4, -4, 0, 1, false},
            {"kj1", 100, 5, 0, -4, 300, 0, true},
            {"kj2", 15, 1, 3, 0, 300, 0, false},
            {"kj21", 30, 6, 5, 0, 400, 1, false},
            {"zh1", 75, 5, 5, 0, 150, 0, false},
            {"zh2", 50, 5, 15, 0, 1000, 0, false},
            {"zh21", 60, 5, 15, 0, 1000, 1, false},
            {"zh22", 70, 5, 15, 0, 1000, 1, true},
            {"zh3", 30, 1, 6, -6, 500, 0, false},
            {"zh31", 30, 1, 1, -1, 500, 0, false},
            {"zh32", 60, 3, 8, 0, 0, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 6, 3, -2, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh21", 20, 4, 0, 0, 1000, 0, false},
            {"sh22", 20, 4, -10, 0, 1000, 1, false},
            {"bs1", 25, 4, 1, 0, 1000, 0, false},
            {"bs2", 50, 5, 1, 0, 1000, 0, false},
            {"bs3", 30, 4, 0, 0, 800, 0, false},
            {"bs", 100, 5, 10, 0, 0, 1, true},
            {"sbs", 30, 4, 0, -1, 800, 0, false},
            {"sbs2", 50, 5, 10, -5, 0, 1, false},
            {"cbs1", 35, 1, 0, 0, 3000, 0, false},
            {"cbs2", 50, 1, 50, 0, 5000, 0, false},
            {"cbs3", 30, 4, 0, 10, 1000, 0, true},
            {"cbs", 500, 5, 50, -20, 0, 1, true},
            {"cbs6", 200, 5, 50, -20, 1000, 1, true},
        });
        fighter().defineBishaFace("quembis1", "bsface1");
        fighter().defineBishaFace("quembis2", "bsface2");
        fighter().defineBishaFace("quembis3", "bsface3");
        fighter().defineBishaFace("quembis4", "bsface4");
        fighter().defineHurtSound({"snd_hurt2"});
        fighter().defineHurtFlySound({"snd_hurt2"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 10, .jumpPower = 17, .heavy = 4, .defenseType = 0, .energy = 250});
    }

    void frame(int n) override
    {
        switch (n) {
        // 站立, 走: the great super costs less
        case 1: mc().setBishaSUPER("超必杀", 200); break;
        // Replaces the case of Sword for this frame, so walk() has to be repeated. Frame 1 and
        // this one pass 200 for the super; the dashes call setBishaSUPER() without arguments, so
        // the lower cost holds for a start from standing or walking.
        case 14:
            effect().walk();
            mc().setBishaSUPER("超必杀", 200);
            break;
        // 上必杀: heals
        case 672: effect().bisha(false, "quembis1"); break;
        case 682: fighter().addHp(250); break;
        case 701: effect().endBisha(); break;
        case 702: effect().startShake(5, 5); break;
        case 761: effect().endShake(); break;
        case 769: mc().idle(); break;
        // 超必杀
        case 796: effect().bisha(true, "quembis2"); break;
        case 869: effect().endBisha(); break;
        case 870: fighter().moveToTarget(0, 0, false); break;
        case 872: mc().isApplyG(false); break;
        // The super splits here: when cbs2 has hit, 超必杀2 adds a second bisha() and the cbsatm
        // bullet; otherwise the clip goes to 超必杀3 and on to idle() in 1063.
        case 900: mc().gotoAndPlay(fighter().justHit("cbs2") ? "超必杀2" : "超必杀3"); break;
        // 超必杀2
        case 908: effect().bisha(true); break;
        case 932: effect().endBisha(); break;
        case 936: mc().fire("cbsatm", {.x = {.start = 100, .hit = 100}, .hold = 5, .hits = 1, .hp = 20000}); break;
        case 983: mc().idle(); break;
        // 起身 with 超必杀3, 击飞_起, 开场
        case 1063: case 1080: case 1156: mc().idle(); break;
        // 胜利, 失败
        case 1197: case 1225: mc().stop(); break;
        // drevai
        case 1267: fighter().doDrevai(); break;
        // Needed for the shared moves: without it the dashes and sword chains would do nothing in
        // this form, and no move below 672 would get back to idle().
        default: Sword::frame(n);
        }
    }
};

/// Stronger and faster, in a red shadow; its plain moves heal.
class Form2 : public Sword {
    void define() override
    {
        // The ids are those of Form1, except that cbs6 is gone and gt2 and gt3 are added. Power is
        // higher in each shared row but sh2, bs2 and bs3, where it is equal.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 50, 1, 3, 6, 300, 0, false},
            {"tz", 60, 1, 0, 15, 400, 0, false},
            {"tz2", 60, 6, 3, 2, 400, 1, false},
            {"k1", 35, 1, 2, 0, 300, 0, false},
            {"k2", 35, 1, 3, 0, 400, 0, false},
            {"k3", 60, 6, 5, -7, 600, 0, false},
            {"k4", 90, 6, 4, -4, 0, 1, false},
            {"kj1", 120, 5, 0, -4, 300, 0, true},
            {"kj2", 25, 1, 3, 0, 300, 0, false},
            {"kj21", 50, 6, 5, 0, 400, 1, false},
            {"zh1", 95, 5, 5, 0, 150, 0, false},
            {"zh2", 60, 5, 15, 0, 1000, 0, false},
            {"zh21", 70, 5, 15, 0, 1000, 1, false},
            {"zh22", 80, 5, 15, 0, 1000, 1, true},
            {"zh3", 50, 1, 6, -6, 500, 0, false},
            {"zh31", 50, 1, 1, -1, 500, 0, false},
            {"zh32", 80, 3, 8, 0, 0, 1, false},
            {"sh1", 5, 11, 0, 0, 1000, 0, true},
            {"sh12", 75, 6, 3, -2, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh21", 40, 4, 0, 0, 1000, 0, false},
            {"sh22", 40, 4, -10, 0, 1000, 1, false},
            {"bs1", 35, 4, 1, 0, 1000, 0, false},
            {"bs2", 50, 5, 1, 0, 1000, 0, false},
            {"bs3", 30, 4, 0, 0, 800, 0, false},
            {"bs", 120, 5, 10, 0, 0, 1, true},
            {"sbs", 50, 4, 0, -1, 800, 0, false},
            {"sbs2", 70, 5, 10, -5, 0, 1, false},
            {"gt2", 0, 1, 0, 0, 200, 0, false},
            {"gt3", 800, 6, 5, -5, 200, 1, false},
            {"cbs1", 50, 1, 0, 0, 3000, 0, false},
            {"cbs2", 75, 1, 50, 0, 5000, 0, false},
            {"cbs3", 40, 4, 0, 10, 1000, 0, true},
            {"cbs", 800, 5, 50, -20, 0, 1, true},
        });
        fighter().defineBishaFace("quembis1", "bsface1");
        fighter().defineBishaFace("quembis2", "bsface2");
        fighter().defineBishaFace("quembis3", "bsface3");
        fighter().defineBishaFace("quembis4", "bsface4");
        fighter().defineHurtSound({"snd_hurt2"});
        fighter().defineHurtFlySound({"snd_hurt2"});
        fighter().defineDieSound({"snd_hurt1"});
        // Against Form1: speed 13 for 10, jumpPower 19 for 17 and energy 300 for 250.
        stats({.speed = 13, .jumpPower = 19, .heavy = 4, .defenseType = 0, .energy = 300});
    }

    void frame(int n) override
    {
        switch (n) {
        // 站立
        case 1: effect().shadow(145, 0, 0); break;
        // None of these numbers has a case in Sword, so nothing shared is lost; adding one that
        // has would hide the shared case. There is no test for a hit: 5 health and 5 qi come
        // whenever the frame is played. 17 lies in the walk, which loops from 24, so walking heals
        // on each pass.
        case 17: case 39: case 71: case 93: case 106: case 132: case 145: case 159: case 180: case 210: case 236: case 265: case 314:
        case 344:
            fighter().addHp(5);
            mc().addQi(5);
            break;
        // 招1
        case 321:
            // This case hides the one in Sword, so setDash("sjyd") is repeated before saltrev is
            // opened at a cost of 200.
            mc().setDash("sjyd");
            mc().setBisha("saltrev", 200);
            break;
        // saltrev: a dash through bodies
        case 671: effect().bisha(false, "quembis2"); break;
        case 696:
            mc().move(50);
            // Passing through bodies has to be ended on two ways: without contact the clip runs on
            // to 738, while with contact the jump to saltrev2 skips that frame and 748 ends it.
            mc().setHitTarget("gt1atm", "saltrev2");
            fighter().setCross(true);
            effect().endBisha();
            break;
        case 738:
            mc().idle();
            fighter().setCross(false);
            break;
        // saltrev2, when it reached the opponent
        case 743:
            // Bound to the opponent on both axes, 10 to one side and 20 above; followTarget keeps
            // it with him when he moves. It ends itself in its own frame 38, through reksivo
            // below.
            mc().addAttacker("reksivo", {.x = {.offset = -10, .moveToTarget = true, .followTarget = true},
                                            .y = {.offset = -20, .moveToTarget = true, .followTarget = true}, .applyG = false});
            mc().move(30);
            break;
        case 748:
            mc().stopMove();
            fighter().setCross(false);
            break;
        case 799: mc().idle(); break;
        // 上必杀: heals
        case 816: effect().bisha(false, "quembis1"); break;
        // From 816 on these cases are those of Form1 moved by 144 frames, behind saltrev: 682 +
        // 144 = 826, 900 + 144 = 1044, 1225 + 144 = 1369. Whoever changes a super in one form
        // finds its twin in the other this way.
        case 826: fighter().addHp(250); break;
        case 845: effect().endBisha(); break;
        case 846: effect().startShake(5, 5); break;
        case 905: effect().endShake(); break;
        case 913: mc().idle(); break;
        // 超必杀
        case 940: effect().bisha(true, "quembis2"); break;
        case 1013: effect().endBisha(); break;
        case 1014: fighter().moveToTarget(0, 0, false); break;
        case 1016: mc().isApplyG(false); break;
        case 1044: mc().gotoAndPlay(fighter().justHit("cbs2") ? "超必杀2" : "超必杀3"); break;
        // 超必杀2
        case 1052: effect().bisha(true); break;
        case 1076: effect().endBisha(); break;
        case 1080: mc().fire("cbsatm", {.x = {.start = 100, .hit = 100}, .hold = 5, .hits = 1, .hp = 20000}); break;
        case 1127: mc().idle(); break;
        // 起身 with 超必杀3, 击飞_起, 开场
        case 1207: case 1224: case 1300: mc().idle(); break;
        // 胜利, 失败
        case 1341: case 1369: mc().stop(); break;
        default: Sword::frame(n);
        }
    }
};

// The attacker that saltrev2 adds. It has one thing to do here, endAct() in frame 38; its other
// frames pass without action.
class reksivo : public AttackerScript {
    void frame(int n) override
    {
        if (n == 38) attacker().endAct();
    }
};

// Sword has no entry, since it serves as a base for the two forms; the others are entered by name
// when the program starts.
static MovieClass<FighterRoot> root("M003");
static MovieClass<Form1> form1("M003::Form1");
static MovieClass<Form2> form2("M003::Form2");
static MovieClass<reksivo> reksivoClip("M003::reksivo");

}
