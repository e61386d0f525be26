/*
 * Scripts the first form of a fighter and the double it can summon, and registers these together
 * with the other forms and the root under their movie names. Form1 follows the same scheme as its
 * kin: define() fills the tables, frame() reacts to frame numbers, and labels join runs of frames
 * into moves. What sets it apart is how far the labels reach: a follow-up may name a quite
 * different move, and one super tests whether its blow landed before it leads into a string of
 * further supers. The double runs on its own timeline and shares no state with Form1 here.
 */
#include "fighter/script/AttackerScript.h"
#include "movies/M005/Form2.h"
#include "movies/M005/Form3.h"

namespace M005 {

/// The sword. Heals itself, sets a double on the opponent, and chains supers that cost nothing.
class Form1 : public FormScript {
    void define() override
    {
        // The ids are lookup keys as well as names: frame 1607 asks justHit() for mmpxx, so
        // renaming that row alone would cut off everything behind that test. sbs and sbs2 turn
        // checkDirect off, while the other rows keep its default.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 30, 1, 3, 8, 400, 0, false},
            {"tz", 80, 7, 8, 0, 400, 1, false},
            {"tz2", 200, 7, 8, 0, 400, 1, false},
            {"tz0", 25, 1, 3, 10, 400, 0, false},
            {"k1", 20, 1, 2, 0, 300, 0, false},
            {"k2", 30, 1, 3, 0, 600, 0, false},
            {"k3", 50, 3, 1, -4, 600, 0, false},
            {"k4", 60, 5, 0, 4, 600, 0, false},
            {"kj1", 20, 1, 3, 0, 0, 0, false},
            {"kj12", 20, 7, 8, -5, 0, 1, true},
            {"kj2", 20, 1, 3, 3, 200, 0, false},
            {"kj21", 30, 3, 3, -5, 1000, 0, true},
            {"kj23", 20, 2, 3, 0, 300, 0, false},
            {"kj24", 40, 3, 5, 0, 400, 0, false},
            {"kj25", 40, 3, 4, -7, 500, 0, false},
            {"zh1", 80, 5, 3, 0, 300, 1, true},
            {"zh2", 80, 5, 3, -5, 300, 0, true},
            {"mmp", 80, 7, 3, -10, 800, 0, true},
            {"mmpxx", 80, 7, 0, -20, 3000, 0, true},
            {"zh3", 30, 1, 5, -5, 500, 0, false},
            {"zh32", 60, 3, 8, 0, 0, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 3, 5, 0, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh21", 20, 4, 0, 0, 1000, 0, false},
            {"sh22", 20, 3, -10, 0, 1000, 1, false},
            {"xx", 20, 1, 0, 20, 500, 0, false},
            {"mmp233", 100, 5, 5, 10, 5000, 0, false},
            {"asd", 500, 5, 5, 10, 2000, 1, false},
            {"bs1", 10, 4, 10, 0, 1000, 0, false},
            {"bs3", 30, 4, 0, 0, 800, 0, false},
            {"bs", 100, 5, 10, 0, 0, 1, true},
            {"sbs", 10, 1, 0, 2, 800, 0, false, {.checkDirect = false}},
            {"sbs2", 80, 5, 10, -5, 0, 1, false, {.checkDirect = false}},
            {"cbs1", 15, 1, 0, 0, 1000, 0, false},
            {"cbs2", 20, 1, 0, -10, 2000, 0, false},
            {"cbs3", 30, 4, 0, 10, 1000, 0, true},
            {"cbs", 200, 5, 20, 0, 0, 1, false},
        });
        fighter().defineBishaFace("quembis1", "bsface1");
        // Used by 超必杀, while quembis3 below goes to startDrevai(). The other supers here call
        // bisha() without a face.
        fighter().defineBishaFace("quembis2", "bsface2");
        fighter().defineBishaFace("quembis3", "bsface3");
        fighter().defineBishaFace("quembis4", "bsface4");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 12, .jumpPower = 15, .heavy = 3, .defenseType = 0});
    }

    // Frame numbers are those of this form's own movie, so equal numbers in another form mean
    // other moves.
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
            break;
        case 44: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // 落地
        case 79: mc().idle(); break;
        // 跳砍
        case 85: mc().setAirMove(true); break;
        case 92: mc().setSkillAIR("跳招"); break;
        case 96: mc().idle(); break;
        // 跳招: dives until it lands
        case 101: mc().isApplyG(false); break;
        case 108:
            mc().addQi(5);
            // Gravity has been off since frame 101, which keeps the fighter from sinking during
            // the wind-up.
            mc().isApplyG(true);
            effect().shadow(255, 0, 0);
            break;
        // Negative y is up: the fighter is put 50 above the opponent, so the dive starts close by
        // wherever the jump took place.
        case 112: fighter().moveToTarget(0, -50); break;
        case 116:
            // The landing label is set before the fall begins, since it is the way out of the loop
            // at 124. The drift of 0.1 backwards lasts only two frames, until 118 starts the real
            // dive.
            mc().setTouchFloor("跳招3");
            fighter().setDirectToTarget();
            mc().movePercent(-0.1, 0.1);
            break;
        case 118: mc().movePercent(1, 1); break;
        case 124: mc().loop("跳招2"); break;
        case 126:
            // The dive may have carried the fighter past the opponent, so it turns again after
            // landing.
            fighter().setDirectToTarget();
            effect().endShadow();
            break;
        case 136: mc().idle(); break;
        // 砍1
        case 140: mc().movePercent(0.25); break;
        case 144:
            // Opens the next strike; 165 to 185 do the same for 砍3 and 砍4. Without an attack in
            // time the run reaches its own idle() and the chain is over.
            mc().setAttack("砍2");
            mc().setZhao1();
            mc().stopMove();
            break;
        case 150: mc().idle(); break;
        // 砍2
        case 158: mc().movePercent(0.5); break;
        case 165: mc().stopMove(); break;
        case 169: mc().setAttack("砍3"); break;
        case 173: mc().idle(); break;
        // 砍3
        case 185: mc().setAttack("砍4"); break;
        case 192:
            mc().endAct();
            mc().idle();
            break;
        // 砍4
        case 206: mc().movePercent(0.25); break;
        case 211: mc().stopMove(); break;
        case 212:
            // The fourth strike names no further attack, so it goes on through a special, a super
            // or a skill.
            mc().setZhao2();
            mc().setBisha();
            mc().setSkill1();
            break;
        case 229: mc().idle(); break;
        // 砍技1
        case 232: mc().addQi(10); break;
        case 240: mc().movePercent(1); break;
        // Names the first strike again, so this skill can lead back into the chain of four.
        case 241: mc().setAttack("砍1"); break;
        case 244: effect().dash(); break;
        case 258:
            mc().stopMove();
            effect().shadow(255, 0, 0);
            break;
        case 267: mc().idle(); break;
        // 砍技2
        case 269:
            mc().dampingPercent(0.2);
            effect().endShadow();
            break;
        case 277: mc().endAct(); break;
        case 307: mc().movePercent(0.5); break;
        case 331:
            // The argument sends the skill to 哈哈 at frame 1503. From there the labels can lead on
            // through 打到后 and mmp to 跳招, so a change to any of those runs also changes what this
            // move can become.
            mc().setSkill2("哈哈");
            mc().stopMove();
            break;
        case 345: mc().idle(); break;
        // never shown
        case 366: mc().addQi(10); break;
        case 370: mc().movePercent(1); break;
        case 376: mc().dampingPercent(0.05); break;
        case 393:
            mc().setBishaUP();
            mc().setZhao3();
            mc().setDash();
            break;
        case 401: mc().endAct(); break;
        case 407: mc().idle(); break;
        // 招1
        case 419: mc().addQi(5); break;
        // x starts at 50 and has 3 as its value for a hit, so the bullet slows sharply on contact;
        // hits allows it three.
        case 425: mc().fire("zh1atm", {.x = {.start = 50, .hit = 3}, .hold = 1, .hits = 3}); break;
        case 428:
            mc().setZhao2();
            mc().setBisha();
            break;
        case 437: mc().endAct(); break;
        case 443: mc().idle(); break;
        // 招2: behind the opponent
        case 448: mc().addQi(10); break;
        // The offset of 10 carries the fighter across to the other side, which is why it turns to
        // face the opponent at 462.
        case 456: fighter().moveToTarget(10, 0); break;
        case 462: fighter().setDirectToTarget(); break;
        case 472:
            mc().setSkill2();
            // Leads to the same mmp run that 打到后 opens at frame 1538, so that run has two ways in.
            mc().setZhao3("mmp");
            mc().setBisha();
            break;
        case 487: mc().idle(); break;
        // 招3
        case 508: mc().addQi(5); break;
        // Rises while moving forward, as negative y is up; both parts go on until stopMove() at
        // 519.
        case 510: mc().movePercent(0.5, -1); break;
        case 519: mc().stopMove(); break;
        case 525: mc().idle(); break;
        // 摔1
        case 538: mc().addQi(10); break;
        case 557: mc().idle(); break;
        // 摔2
        case 568: mc().addQi(20); break;
        case 588: mc().idle(); break;
        // never shown
        case 621: mc().idle(); break;
        // 必杀: heals
        case 629: fighter().addHpPercent(0.4); break;
        // The health was already given at 629, so a move broken off after this point has still
        // healed.
        case 632: effect().bisha(); break;
        case 655: effect().endBisha(); break;
        case 666:
            effect().endBisha();
            mc().idle();
            break;
        // never shown
        case 668: mc().dampingPercent(0.2); break;
        case 670: effect().shine(0x049FF7); break;
        case 697: effect().shine(); break;
        case 707: mc().endAct(); break;
        case 711: mc().dampingPercent(0.2); break;
        case 722: mc().idle(); break;
        // 上必杀: sets a double on the opponent
        case 736: effect().bisha(); break;
        case 769:
            // Both axes are taken from the target, so the double appears right on the opponent, in
            // the air too. The name has to match the class registered at the end as
            // M005::fensheng.
            mc().addAttacker("fensheng", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = 0, .moveToTarget = true}});
            effect().shine();
            effect().endBisha();
            break;
        // Names its own move, so a super pressed from here on sets another double without going
        // back to idle first.
        case 776: mc().setBisha("上必杀"); break;
        case 843: mc().idle(); break;
        // 超必杀: drops on the opponent, then blows itself back
        case 860: effect().bisha(true, "quembis2"); break;
        case 937: effect().endBisha(); break;
        case 940: fighter().moveToTarget(0, {}, false); break;
        case 989:
            effect().shine();
            effect().shine(0x049FF7);
            break;
        case 992:
            // The lift of 150 happens at once and the downward movement then brings the fighter
            // back, so there is a real fall that can end in 超必杀2 even if it stood on the floor.
            mc().movePercent(0, 1);
            mc().setTouchFloor("超必杀2");
            fighter().moveOnce(0, -150);
            break;
        // Holds the fall until the floor label set at 992 takes over; the flash and jolt at 1011
        // come after this loop.
        case 1009: mc().loop("mirvolk1"); break;
        case 1011:
            effect().shine();
            effect().shake(0, 5);
            break;
        // The move ends by throwing the fighter itself backwards and up, with no idle() of its
        // own.
        case 1049: mc().hurtFly(-15, -5); break;
        // 起身
        case 1128: mc().movePercent(0.5); break;
        case 1133: mc().idle(); break;
        // 击飞_起
        case 1153: mc().idle(); break;
        // 开场
        case 1226: mc().idle(); break;
        // 胜利, 失败
        case 1267: case 1295: mc().stop(); break;
        // drevai
        case 1311: effect().startDrevai("quembis3"); break;
        case 1333:
            effect().shine(0xFFFF00);
            effect().startShake(0, 3);
            break;
        // Comes 137 frames after startDrevai() at 1311, which leaves that span for the show;
        // moving either call changes its length.
        case 1448: fighter().doDrevai(); break;
        // 哈哈: goes on when it reaches the opponent
        case 1503:
            // Contact jumps to 打到后. On a miss the rush runs out into idle() at 1518, which keeps
            // it from sliding into the frames of the hit branch right behind it.
            mc().setHitTarget("kjatm", "打到后");
            mc().movePercent(3);
            break;
        case 1518: mc().idle(); break;
        // 打到后
        case 1519: mc().stopMove(); break;
        // Reached only after contact, and opens mmp as the next step.
        case 1538: mc().setZhao3("mmp"); break;
        case 1543: mc().idle(); break;
        // mmp
        case 1549: mc().stopMove(); break;
        case 1550: mc().addQi(5); break;
        case 1552: mc().movePercent(0.5, -1); break;
        case 1561: mc().stopMove(); break;
        case 1562:
            mc().setBisha();
            // Sends 招1 to the dive 跳招 instead of its usual move, since mmp has just lifted the
            // fighter.
            mc().setZhao1("跳招");
            break;
        case 1567: mc().idle(); break;
        // 空中必杀: goes on when the opponent is stunned
        case 1570: effect().bisha(); break;
        case 1581: effect().endBisha(); break;
        case 1607:
            // The test is for this one id, so a hit by another row does not count. On success the
            // timeline jumps to 飞起来; otherwise idle() stops it from running into those frames,
            // which start only two frames later.
            if (fighter().justHit("mmpxx")) mc().gotoAndPlay("飞起来");
            else mc().idle();
            break;
        // 飞起来
        case 1609:
            // Follows the opponent, whom the mmpxx row threw up with a hity of -20, to a point 50
            // above.
            fighter().moveToTarget(0, -50);
            mc().isApplyG(true);
            break;
        case 1624:
            mc().movePercent(0, 5);
            mc().isApplyG(true);
            // Touching the floor after this steep fall leads to 下来了, which opens the next super
            // without asking for input.
            mc().setTouchFloor("下来了");
            break;
        case 1648: case 1663: mc().isApplyG(true); break;
        case 1675:
            mc().isApplyG(true);
            mc().movePercent(1.5);
            break;
        case 1685: mc().stopMove(); break;
        case 1746: mc().isApplyG(true); break;
        case 1756: mc().idle(); break;
        // 下来了
        case 1758:
            mc().isApplyG(true);
            effect().bisha();
            break;
        case 1769: effect().endBisha(); break;
        case 1773:
            mc().movePercent(0, 5);
            mc().isApplyG(true);
            // The second fall has its own label, 掉下来了, so that landing moves the string on instead
            // of repeating 下来了.
            mc().setTouchFloor("掉下来了");
            break;
        case 1797: case 1812: mc().isApplyG(true); break;
        // Here the player has to act again: pressing the up super goes to mmp233. The 0 is the
        // cost, so the string can go on with no qi left.
        case 1814: mc().setBishaUP("mmp233", 0); break;
        case 1822: mc().idle(); break;
        // mmp233
        case 1824:
            // Goes straight to the opponent's position, so the follow-up connects from wherever
            // the last fall ended.
            fighter().moveToTarget(0, 0, false);
            effect().bisha();
            break;
        case 1836:
            mc().addQi(5);
            effect().endBisha();
            break;
        case 1838: mc().movePercent(0.5, -1); break;
        case 1847: mc().stopMove(); break;
        // The last link, again at cost 0. Without it the run goes idle at 1858.
        case 1852: mc().setBishaSUPER("最后的高潮", 0); break;
        case 1858: mc().idle(); break;
        // 最后的高潮
        case 1861:
            // Turns first, because the dive below moves along the facing.
            fighter().setDirectToTarget();
            effect().bisha();
            mc().isApplyG(true);
            effect().shadow(255, 0, 0);
            break;
        case 1869: effect().endBisha(); break;
        case 1872: fighter().moveToTarget(0, -50); break;
        case 1876:
            // Repeats the dive of 跳招 but with labels of its own, 帅气 for landing and 跳招233 for the
            // loop; sharing the old ones would drop the fighter into the plain move halfway.
            mc().setTouchFloor("帅气");
            mc().movePercent(-0.1, 0.1);
            break;
        case 1878: mc().movePercent(1, 1); break;
        case 1884: mc().loop("跳招233"); break;
        case 1886: effect().endShadow(); break;
        case 1907: mc().idle(); break;
        }
    }
};

/// The double.
class fensheng : public AttackerScript {
    void frame(int n) override
    {
        // The double has a single life of 51 frames and then ends its act; it needs no other call
        // from Form1.
        if (n == 51) attacker().endAct();
    }
};

// These static objects register the classes as they are constructed, during static initialisation,
// in the order written here. The strings have to match the names in the movie, and the headers of
// Form2 and Form3 take effect through these lines.
static MovieClass<FighterRoot> root("M005");
static MovieClass<Form1> form1("M005::Form1");
static MovieClass<Form2> form2("M005::Form2");
static MovieClass<Form3> form3("M005::Form3");
// The variable is not called fensheng because that name would hide the class in this namespace.
static MovieClass<fensheng> fenshengClip("M005::fensheng");

}
