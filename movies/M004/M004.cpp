/*
 * Scripts one fighter form by the number of the frame being played. define() fills the hit table,
 * faces, sounds and stats, and frame() runs the commands that belong to one number on a single
 * long timeline. A stretch of frames either opens follow-ups and later falls back to idle(), or
 * jumps on to another label by itself, at some points only if justHit() confirms that a given row
 * landed. Clips sent off from the body have their own count of frames and their own small scripts
 * that end them. The static objects at the end tie the classes to their names.
 */
#include "fighter/script/AttackerScript.h"
#include "fighter/script/FormScript.h"

namespace M004 {

/// Chains many moves; its supers go on, and some cost nothing, once a first blow has landed.
class Form1 : public FormScript {
    // The ids in the first column are what frame() asks justHit() about. zh1, zh3, bs and cbs must
    // stay spelled alike in both places: a mistyped string still compiles, and the branch that
    // waits for it would not be taken.
    void define() override
    {
        // hurtTime is 0 just where hurtType is 1, as in bs2 and sbs. sh1 and sh2 have power 0, and
        // the damage sits in sh12 (50) and sh22 (150), so that is where to tune it. Two rows carry
        // a trailing option; the others leave it out and keep its default.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 30, 3, 3, 0, 300, 0, false},
            {"mmp", 80, 5, 0, 0, 500, 0, false},
            {"tz", 100, 5, 5, 8, 300, 1, false},
            {"mmp2atm", 10, 3, 0, 0, 500, 0, true},
            {"k1", 40, 1, 1, 0, 300, 0, false},
            {"k2", 50, 1, 2, 0, 500, 0, false},
            {"k3", 70, 3, 3, -3, 700, 0, false},
            {"k4", 70, 5, 5, 0, 600, 1, false},
            {"kj1", 100, 5, 8, 0, 700, 0, true},
            {"kj2", 10, 1, 3, 0, 500, 0, false},
            {"kj21", 50, 1, 3, -8, 500, 1, true},
            {"zh1", 20, 9, -3, 0, 500, 0, false},
            {"zh2", 100, 3, 8, -3, 600, 1, true},
            {"zh3", 100, 9, 0, -8, 500, 0, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 3, 5, 0, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh22", 150, 5, 5, -8, 500, 1, true},
            {"bs233", 20, 1, 0, 1, 1000, 0, false},
            {"bs", 10, 1, 0, 0, 800, 0, false},
            {"bs2333", 400, 1, 0, 0, 800, 1, false, {.checkDirect = false}},
            {"bs2", 100, 5, 10, -5, 0, 1, false, {.checkDirect = false}},
            {"sbs", 350, 9, 10, -8, 0, 1, true},
            {"asd", 80, 5, 8, 0, 500, 0, false},
            {"cbs", 20, 1, 0, 0, 500, 0, false},
        });
        // The first string is the key that effect().bisha() is given in frame(), so a key renamed
        // here has to be renamed there too.
        fighter().defineBishaFace("vindosk1", "bsface5");
        fighter().defineBishaFace("vindosk2", "bsface6");
        fighter().defineBishaFace("vindosk3", "bsface7");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        // Designated initialisers must follow the order in which the struct declares its members,
        // and a member left out keeps its default.
        stats({.speed = 10, .jumpPower = 15, .heavy = 3});
    }

    void frame(int n) override
    {
        // A frame without a case has no command and the clip just plays on. Since the numbers are
        // positions on the timeline, adding or removing a frame in the drawing shifts every case
        // after it.
        switch (n) {
        // 走
        case 12: case 20: effect().walk(); break;
        case 26: mc().loop("走"); break;
        // 瞬步
        case 35:
            // The dash lasts 11 frames, from 35 to the dashStop() at 46, and three more pass
            // before idle() at 49.
            mc().dash(2.5);
            effect().shadow(255, 204, 51);
            effect().dash();
            break;
        case 46: mc().dashStop(); break;
        case 49: mc().idle(); break;
        // 落地
        case 79: mc().idle(); break;
        // 跳砍
        case 87: mc().movePercent(1); break;
        case 94:
            // The way into 跳招 stays open for four frames: it is named here at 94, and idle() ends
            // the stretch at 98.
            mc().stopMove();
            mc().setSkillAIR("跳招");
            break;
        case 98: mc().idle(); break;
        // 跳招
        case 103:
            mc().addQi(5);
            mc().movePercent(1.5);
            mc().isApplyG(true);
            break;
        case 118: mc().stopMove(); break;
        case 122: mc().idle(); break;
        // 砍1
        case 129: mc().movePercent(0.25); break;
        case 135:
            // The ground chain is built from windows like this one. 135 names 砍2 as the next
            // attack, and if none comes, idle() ends the chain at 140. In the same way 砍2 names 砍3
            // at 159, and 砍3 names 砍4 at 177.
            mc().setAttack("砍2");
            mc().setBishaSUPER();
            mc().stopMove();
            break;
        case 140: mc().idle(); break;
        // 砍2
        case 147: mc().movePercent(0.25); break;
        case 153: mc().stopMove(); break;
        case 159:
            mc().setZhao1();
            mc().setSkill2();
            mc().setAttack("砍3");
            break;
        case 164: mc().endAct(); break;
        case 166: mc().idle(); break;
        // 砍3
        case 170:
            // Push and brake are set together, the brake at a tenth of the push (0.05 to 0.5), so
            // the lunge dies down without a stopMove() later in the stretch.
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 177:
            // Five follow-ups open at once, with eleven frames to use them before idle() at 188.
            mc().setBishaUP();
            mc().setBisha();
            mc().setSkill1();
            mc().setAttack("砍4");
            mc().setZhao3();
            break;
        case 188: mc().idle(); break;
        // 砍技1: goes on when it reaches the opponent
        case 191: mc().addQi(10); break;
        // If the opponent is not reached by 208, idle() ends the move there, which keeps it from
        // running on into the frames of rambusk from 210.
        case 204: mc().setHitTarget("mmp3atm", "rambusk"); break;
        case 208: mc().idle(); break;
        // rambusk
        case 210: mc().stopMove(); break;
        case 221: mc().endAct(); break;
        case 225: mc().idle(); break;
        // 砍技2
        case 243: mc().addQi(10); break;
        case 282: mc().idle(); break;
        // 招3: behind the opponent
        case 303: mc().addQi(5); break;
        case 307: effect().shine(0x93F6F6); break;
        case 317:
            mc().endAct();
            // A hit by zh3 makes 电疗 the clip for this follow-up in place of the default. The test
            // has to come by 317, because the next frame leaves for 砍5 whether the blow landed or
            // not.
            if (fighter().justHit("zh3")) mc().setZhao1("电疗");
            break;
        case 318:
            // The move comes before the jump, so 砍5 starts from the new place beside the opponent.
            fighter().moveToTarget(20, 0);
            mc().gotoAndPlay("砍5");
            break;
        // 招2
        case 343: mc().idle(); break;
        // 摔1
        case 345: mc().addQi(10); break;
        case 362: mc().idle(); break;
        // 摔2
        case 387: mc().addQi(20); break;
        case 416: mc().idle(); break;
        // 必杀: goes on when it hit
        case 427: effect().bisha(true, "vindosk1"); break;
        case 451:
            // Every bisha() in this script has its endBisha() later in the same stretch, here
            // after 24 frames, with no jump between the two. A jump added in between would skip
            // the end.
            effect().endBisha();
            fighter().setCross(true);
            mc().movePercent(3);
            break;
        case 462: mc().stopMove(); break;
        case 463:
            // 之后 starts at 464, the very next frame, so a miss must leave through idle() here or
            // it would play on into the follow-up.
            if (fighter().justHit("bs")) mc().gotoAndPlay("之后");
            else mc().idle();
            break;
        // 之后
        case 464: effect().bisha(false, "vindosk1"); break;
        case 494: effect().endBisha(); break;
        // Sent one frame after endBisha(), as at 1356 and 1704. With moveToTarget set on both axes
        // the clip is placed by the opponent and not by the fighter.
        case 495: mc().addAttacker("fensheng", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = 0, .moveToTarget = true}}); break;
        case 560: mc().endAct(); break;
        case 561: mc().idle(); break;
        // 超必杀: arms supers that cost nothing when it hit
        case 612: effect().shine(0x93F6F6); break;
        case 615: effect().bisha(true, "vindosk3"); break;
        case 631:
            effect().endBisha();
            // The launch at 990 uses the same clip name but gets a shorter life: hirvoska631 ends
            // its act at frame 44, hirvoska990 at 29.
            mc().addAttacker("hirvoska", {.x = {.offset = 0}, .y = {.offset = 0}, .applyG = false});
            break;
        case 636:
            effect().shine(0x93F6F6);
            effect().shine();
            break;
        case 660:
            // The second argument is the cost, 0 here. The three labels lead to the stretches
            // whose first cases are 1130, 427 and 1512. On a miss nothing is opened, and the clip
            // plays on to the same jump at 687.
            if (fighter().justHit("cbs")) {
                mc().setBishaUP("上必杀", 0);
                mc().setBisha("必杀", 0);
                mc().setBishaSUPER("圣母", 0);
            }
            break;
        case 687: mc().gotoAndPlay("我是个垃圾"); break;
        // 起身
        case 773: mc().idle(); break;
        // 击飞_起
        case 793: mc().idle(); break;
        // 开场
        case 863: mc().idle(); break;
        // 胜利, 失败
        case 904: case 932: mc().stop(); break;
        // 砍4
        case 942:
            mc().stopMove();
            effect().shine(0x93F6F6);
            break;
        case 944:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 951:
            // No setAttack() is called here, so the chain of plain attacks stops at its fourth
            // stroke and goes on through a skill, a zhao or a dash.
            mc().setSkill1();
            mc().setZhao3();
            mc().setZhao2();
            mc().setDash();
            break;
        case 962: mc().idle(); break;
        // 电疗
        case 964:
            mc().dampingPercent(0.6);
            effect().endShadow();
            break;
        case 965: mc().addQi(5); break;
        // The shot leaves four frames before the follow-ups open at 971, so they cannot cut the
        // move short before it is fired.
        case 967: mc().fire("mmpatm", {.x = {.start = 20, .hit = 1}, .hold = 1.5, .hits = 1, .hp = 200}); break;
        case 971:
            mc().setBisha();
            mc().setBishaUP();
            mc().setSkill1();
            break;
        case 979: mc().endAct(); break;
        case 988: mc().idle(); break;
        // 招1
        case 989:
            mc().dampingPercent(0.6);
            effect().endShadow();
            break;
        case 990:
            mc().addQi(5);
            mc().addAttacker("hirvoska", {.x = {.offset = 0}, .y = {.offset = 0}, .applyG = false});
            break;
        case 1005:
            // 招233 and the super open whether 招1 landed or not. A hit by zh1 adds 砍3, which joins
            // the ground chain past its first two strokes, and 电疗. idle() at 1030 comes 25 frames
            // later.
            mc().setZhao2("招233");
            mc().setBisha();
            if (fighter().justHit("zh1")) {
                mc().setAttack("砍3");
                mc().setZhao1("电疗");
            }
            effect().shine(0x93F6F6);
            break;
        case 1023: mc().endAct(); break;
        case 1030: mc().idle(); break;
        // 招233
        case 1042: effect().endShadow(); break;
        case 1043: mc().addQi(10); break;
        case 1051: mc().movePercent(2); break;
        case 1055:
            mc().setBisha();
            mc().setBishaUP();
            effect().dash();
            break;
        case 1069: mc().stopMove(); break;
        case 1092: mc().idle(); break;
        // 砍5
        case 1094:
            mc().stopMove();
            effect().shine(0x93F6F6);
            break;
        case 1096:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1103:
            // Unlike 砍4 at 951, this stroke does not offer setZhao3(). 招3 itself leads here from
            // 318, so offering it would let the two follow each other again and again.
            mc().setSkill1();
            mc().setZhao2();
            mc().setDash();
            break;
        case 1128: mc().idle(); break;
        // 上必杀: goes on when it hit
        case 1130: effect().shine(0x93F6F6); break;
        case 1132: effect().bisha(false, "vindosk1"); break;
        case 1156:
            effect().endBisha();
            mc().movePercent(3);
            break;
        case 1160: mc().stopMove(); break;
        case 1168:
            if (fighter().justHit("bs")) {
                // The fighter is set at a fixed distance before the jump, so the hold in 哈哈 starts
                // from the same spacing each time. As at 463, the target begins on the next frame,
                // and a miss has to leave through idle().
                fighter().moveToTarget(100, 0);
                mc().gotoAndPlay("哈哈");
            } else {
                mc().idle();
            }
            break;
        // 哈哈: holds the opponent and strikes on to the end of 之后的事情
        case 1169:
            // From here to 之后的事情 each stretch jumps to the next without asking for another hit;
            // the one hit by bs at 1168 pays for the whole chain.
            mc().moveTarget({.followmc = "move_mc"});
            mc().stopMove();
            break;
        case 1171: mc().movePercent(0.25); break;
        case 1177:
            mc().setAttack("砍2");
            mc().stopMove();
            break;
        case 1182: mc().gotoAndPlay("砍233"); break;
        // 砍233
        case 1189: mc().movePercent(0.25); break;
        case 1195: mc().stopMove(); break;
        case 1201: mc().gotoAndPlay("砍2333"); break;
        // never shown
        case 1206: mc().endAct(); break;
        case 1208: mc().idle(); break;
        // 砍2333
        case 1212:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1219: mc().gotoAndPlay("砍23333"); break;
        // never shown
        case 1230: mc().idle(); break;
        // 砍23333
        case 1232:
            mc().stopMove();
            effect().shine(0x93F6F6);
            break;
        case 1234:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1244: mc().gotoAndPlay("砍技233333"); break;
        // never shown
        case 1266: mc().idle(); break;
        // 砍技233333
        case 1268: effect().endShadow(); break;
        case 1277: mc().movePercent(2); break;
        case 1281: effect().dash(); break;
        case 1289: fighter().setCross(true); break;
        case 1300:
            // gotoAndPlay() is an ordinary call, so stopMove() still runs after it and takes off
            // the speed given at 1277 before the next stretch plays.
            mc().gotoAndPlay("之后的事情");
            mc().stopMove();
            break;
        // 之后的事情
        case 1325: effect().bisha(); break;
        case 1355: effect().endBisha(); break;
        case 1356: mc().addAttacker("fensheng", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = 0, .moveToTarget = true}}); break;
        case 1367: mc().endAct(); break;
        case 1370: mc().idle(); break;
        // 我是个垃圾
        case 1422: mc().idle(); break;
        // 空中必杀
        case 1473: effect().shine(0x93F6F6); break;
        case 1475: effect().bisha(false, "vindosk1"); break;
        case 1499:
            effect().endBisha();
            fighter().setCross(true);
            mc().movePercent(5);
            break;
        case 1510: mc().stopMove(); break;
        // 圣母 begins at 1512, the next frame, so this idle() is what keeps the two supers apart.
        case 1511: mc().idle(); break;
        // 圣母: a chain up to 没有呢
        case 1512: effect().shine(0x93F6F6); break;
        case 1514: effect().bisha(true, "vindosk3"); break;
        case 1538:
            // No step from here to 1877 asks justHit(). Six jumps, at 1562, 1585, 1625, 1657, 1729
            // and 1832, carry the chain through seven stretches even when it misses.
            effect().endBisha();
            fighter().setCross(true);
            mc().movePercent(1);
            break;
        case 1549: mc().stopMove(); break;
        case 1551:
            mc().stopMove();
            // The rush before this can end on the far side of the opponent, so the fighter turns
            // before it strikes again. 1609, 1641 and 1821 turn it for the same reason.
            fighter().setDirectToTarget();
            break;
        case 1553:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1562: mc().gotoAndPlay("我是你爸爸"); break;
        // never shown
        case 1571: mc().idle(); break;
        // 我是你爸爸
        case 1573:
            mc().stopMove();
            effect().shine(0x93F6F6);
            break;
        case 1575:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1585: mc().gotoAndPlay("mmpxxoo"); break;
        // mmpxxoo
        case 1609:
            fighter().setDirectToTarget();
            effect().endShadow();
            fighter().setCross(true);
            break;
        case 1610: mc().addQi(10); break;
        case 1618: mc().movePercent(3); break;
        case 1622: mc().stopMove(); break;
        case 1625: mc().gotoAndPlay("mmpxxoo2"); break;
        // mmpxxoo2
        case 1641:
            // mmpxxoo2 repeats the timing of mmpxxoo 32 frames later: 1609 becomes 1641, 1618
            // becomes 1650 and 1625 becomes 1657. A change of rhythm in one is likely wanted in
            // both.
            fighter().setDirectToTarget();
            effect().endShadow();
            fighter().setCross(true);
            break;
        case 1642: mc().addQi(10); break;
        case 1650: mc().movePercent(3); break;
        case 1654: mc().stopMove(); break;
        case 1657: mc().gotoAndPlay("虐狗"); break;
        // 虐狗
        case 1673: effect().bisha(); break;
        case 1703: effect().endBisha(); break;
        case 1704: mc().addAttacker("fensheng", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = 0, .moveToTarget = true}}); break;
        case 1729: mc().gotoAndPlay("最后了把"); break;
        // never shown
        case 1749: mc().endAct(); break;
        case 1750: mc().idle(); break;
        // 最后了把
        case 1821:
            // Placed first and turned second, because the right facing depends on the side where
            // the move leaves the fighter.
            fighter().moveToTarget(10, 0);
            fighter().setDirectToTarget();
            break;
        case 1823:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1832: mc().gotoAndPlay("没有呢"); break;
        // never shown
        case 1841: mc().idle(); break;
        // 没有呢
        case 1843:
            mc().stopMove();
            effect().shine(0x93F6F6);
            break;
        case 1845:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 1877: mc().idle(); break;
        }
    }
};

// The clips that it sends off, by the frame that does so
class fensheng495 : public AttackerScript {
    // n is the clip's own frame, not the fighter's. Sent at 495, the clip ends its act at its
    // frame 51, while the fighter ends its own at 560, 65 frames after the launch.
    void frame(int n) override
    {
        if (n == 51) attacker().endAct();
    }
};
class hirvoska631 : public AttackerScript {
    void frame(int n) override
    {
        if (n == 44) attacker().endAct();
    }
};
// Ends 15 frames sooner than hirvoska631, which is why one clip name needs two scripts.
class hirvoska990 : public AttackerScript {
    void frame(int n) override
    {
        if (n == 29) attacker().endAct();
    }
};
class fensheng1356 : public AttackerScript {
    void frame(int n) override
    {
        if (n == 2) attacker().endAct();
    }
};
// The fighter jumps on to 最后了把 25 frames after this launch, at 1729, so an end at 17 comes before
// the next stroke.
class fensheng1704 : public AttackerScript {
    void frame(int n) override
    {
        if (n == 17) attacker().endAct();
    }
};

// The script classes are defined in this source file and used nowhere else in it, so these objects
// are how the rest of the program gets at them. They are constructed in the order written, root
// first. The compiler does not check that a string matches its class, and a new clip script needs
// a line of its own.
static MovieClass<FighterRoot> root("M004");
static MovieClass<Form1> form1("M004::Form1");
static MovieClass<fensheng495> fensheng495Clip("M004::fensheng495");
static MovieClass<hirvoska631> hirvoska631Clip("M004::hirvoska631");
static MovieClass<hirvoska990> hirvoska990Clip("M004::hirvoska990");
static MovieClass<fensheng1356> fensheng1356Clip("M004::fensheng1356");
static MovieClass<fensheng1704> fensheng1704Clip("M004::fensheng1704");

}
