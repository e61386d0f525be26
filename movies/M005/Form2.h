/*
 * Plays a close-range form by frame number: define() supplies the hit table, faces, sounds and
 * stats, and frame() issues the commands for the frame being played. Blows come from the fighter's
 * own clip, as nothing is sent off as a separate one. Ground strokes name their successors and
 * fall back to idle() when none is taken, while a landed catch and a touch of the floor switch to
 * other labels. The class keeps no fields, so whatever lasts from one frame to the next lives
 * behind mc(), fighter() and effect().
 */
#pragma once
#include "fighter/script/FormScript.h"

namespace M005 {

/// The second form of M005, and of its kin: bare hands.
class Form2 : public FormScript {
    void define() override
    {
        // kj2 has power 10 and kj21 has 190, so a catch that lands both once comes to 200, the
        // power of kj1 alone. hurtTime is 0 just in rows with hurtType 1, though sh22 shows that
        // such a row may also carry a time.
        hits({
            // id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef
            {"tk", 60, 2, 3, 6, 300, 0, false},
            {"tz", 80, 3, 3, 5, 400, 0, false},
            {"k1", 20, 1, 2, 0, 300, 0, false},
            {"k2", 60, 3, 3, 0, 400, 0, false},
            {"k3", 60, 6, 2, -7, 500, 0, false},
            {"kj1", 200, 3, 10, 0, 0, 1, false},
            {"kj2", 10, 11, 0, 0, 800, 0, true},
            {"kj21", 190, 3, 15, 0, 0, 1, false},
            {"zh1", 20, 1, 2, 0, 500, 0, false},
            {"zh11", 20, 2, -4, 0, 500, 0, false},
            {"zh2", 60, 3, 10, 0, 0, 1, false},
            {"sh1", 0, 11, 0, 0, 1000, 0, true},
            {"sh12", 50, 6, 5, -3, 1000, 0, false},
            {"sh2", 0, 11, 0, 0, 1000, 0, true},
            {"sh22", 150, 3, 10, 0, 1000, 1, false},
            {"zh3", 20, 1, 0, -5, 500, 0, false},
            {"bs1", 30, 4, 6, 0, 800, 0, false},
            {"bs2", 130, 5, 10, 0, 0, 1, false},
            {"sbs", 350, 3, 15, -15, 0, 1, false},
            {"cbs", 500, 5, 50, 0, 0, 1, false},
        });
        // frame() passes these keys to bisha() and startDrevai(), so the spelling must agree in
        // both places.
        fighter().defineBishaFace("quembis1", "bsface1");
        fighter().defineBishaFace("quembis2", "bsface2");
        fighter().defineBishaFace("quembis3", "bsface3");
        fighter().defineBishaFace("quembis4", "bsface4");
        fighter().defineHurtSound({"snd_hurt1"});
        fighter().defineHurtFlySound({"snd_hurt1"});
        fighter().defineDieSound({"snd_hurt1"});
        stats({.speed = 12, .jumpPower = 15, .heavy = 4, .defenseType = 1});
    }

    void frame(int n) override
    {
        switch (n) {
        // 走
        case 18: case 22: effect().walk(); break;
        case 26: mc().loop("走"); break;
        // 瞬步
        case 38:
            // The supers open in the frame that starts the dash, so they are on offer through its
            // eight frames up to dashStop() at 46 and not just after it.
            mc().dash(2.5);
            mc().setBisha();
            mc().setBishaUP();
            mc().setBishaSUPER();
            effect().shadow(255, 0, 0);
            effect().dash();
            break;
        case 46: mc().dashStop(); break;
        case 50: mc().idle(); break;
        // 落地
        case 81: mc().idle(); break;
        // 跳砍
        case 90: mc().setAirMove(true); break;
        case 97: mc().setSkillAIR("跳招"); break;
        case 101: mc().idle(); break;
        // 跳招: dives until it lands
        case 106: mc().move(-2, -2); break;
        // Both values are negative here and both positive at 112, so the fighter draws back for
        // six frames before it dives.
        case 112:
            mc().movePercent(2, 1);
            // This is the way out of the loop at 125. Without it the dive would go round 跳招loop
            // with no frame of its own to end it.
            mc().setTouchFloor("落地");
            effect().shadow(255, 0, 0);
            break;
        case 125: mc().loop("跳招loop"); break;
        // 砍1
        case 134:
            mc().movePercent(0.3);
            mc().dampingPercent(0.03);
            break;
        case 138:
            // Each stroke names the next: 砍2 here, 砍3 at 159 and 砍4 at 181. The window is eight
            // frames long, as idle() follows at 146. 砍4 names no further attack at 210, which ends
            // the chain.
            mc().setAttack("砍2");
            mc().setBisha();
            break;
        case 146: mc().idle(); break;
        // 砍2
        case 154:
            mc().movePercent(0.5);
            mc().dampingPercent(0.05);
            break;
        case 159:
            mc().setAttack("砍3");
            mc().setBisha();
            mc().setSkill2();
            break;
        case 167: mc().endAct(); break;
        case 169: mc().idle(); break;
        // 砍3
        case 175:
            // The brake is weaker against the push than in the first two strokes: 1.3 to 0.1 is 13
            // to 1, where 砍1 and 砍2 have 10 to 1, so this lunge carries further.
            mc().movePercent(1.3);
            mc().dampingPercent(0.1);
            break;
        case 181:
            mc().setAttack("砍4");
            mc().setBishaSUPER();
            mc().setBisha();
            mc().setSkill1();
            mc().setZhao2();
            break;
        case 191: mc().endAct(); break;
        case 198: mc().idle(); break;
        // 砍4
        case 202:
            mc().movePercent(1);
            mc().dampingPercent(0.05);
            break;
        case 210:
            mc().setBishaUP();
            mc().setZhao3();
            mc().setDash();
            break;
        case 220: mc().idle(); break;
        // 砍技1
        case 225: mc().addQi(10); break;
        case 229: mc().movePercent(1.5); break;
        case 235: mc().dampingPercent(0.1); break;
        case 242: mc().idle(); break;
        // 砍技2
        case 255: mc().addQi(10); break;
        case 263: effect().shine(0xF81020); break;
        // The catch is tested at this one frame. If kj2 has not landed, the clip plays on to
        // endAct() at 272 and idle() at 286, which stops it short of the frames of 砍技2HIT.
        case 270: mc().justHitToPlay("kj2", "砍技2HIT"); break;
        case 272: mc().endAct(); break;
        case 286: mc().idle(); break;
        // 砍技2HIT, when the catch held
        case 289:
            mc().movePercent(1.5);
            mc().dampingPercent(0.15);
            break;
        case 296: mc().endAct(); break;
        case 309: mc().idle(); break;
        // 招1
        case 339: mc().addQi(5); break;
        case 342: effect().shine(0xF81020); break;
        // Leads back to the first stroke, so 招1 can start the whole ground chain afresh. The
        // window closes with idle() at 362.
        case 351: mc().setAttack("砍1"); break;
        case 358: mc().endAct(); break;
        case 362: mc().idle(); break;
        // 招2
        case 367: mc().addQi(10); break;
        case 373: effect().shine(0xF81020); break;
        case 380: mc().endAct(); break;
        case 386: mc().idle(); break;
        // 招3
        case 404: mc().addQi(5); break;
        case 412: effect().shine(0xEED630); break;
        case 432: mc().idle(); break;
        // 摔1
        case 439: mc().addQi(10); break;
        case 453: mc().idle(); break;
        // 摔2
        case 464: mc().addQi(20); break;
        case 482: mc().idle(); break;
        // 必杀
        case 496: effect().bisha(false, "quembis3"); break;
        case 523:
            // The rush starts in the frame that ends the super's opening. It slows to a quarter at
            // 528, from 2 to 0.5, and is braked only from 564.
            mc().movePercent(2);
            effect().endBisha();
            break;
        case 528: mc().movePercent(0.5); break;
        case 558: effect().shine(0x0098F8); break;
        case 564:
            mc().dampingPercent(0.05);
            effect().shine();
            break;
        case 569: mc().endAct(); break;
        case 583: mc().idle(); break;
        // 上必杀
        case 593: effect().bisha(false, "quembis4"); break;
        // As in the other two supers, endBisha() must be reached once bisha() has run, here 16
        // frames later. No jump may be put between them.
        case 609: effect().endBisha(); break;
        case 613: effect().shake(0, 5); break;
        case 618: effect().shine(); break;
        case 619: effect().shine(0x600018); break;
        case 630: mc().endAct(); break;
        case 639: mc().idle(); break;
        // 超必杀
        case 658: effect().bisha(true, "quembis4"); break;
        case 662: effect().shine(); break;
        case 706: effect().endBisha(); break;
        case 710: effect().shine(); break;
        case 711: effect().shine(0x650A0C); break;
        case 747: mc().endAct(); break;
        case 761: mc().idle(); break;
        // 起身
        case 847: mc().movePercent(0.5); break;
        case 851: mc().idle(); break;
        // 击飞_起
        case 889: mc().idle(); break;
        // 开场
        case 902: effect().startShake(0, 3); break;
        case 956: case 1001: effect().endShake(); break;
        // The opening ends an effect that it does not start: startDrevai() is called in the drevai
        // stretch at 1096.
        case 1007: effect().endDrevai(); break;
        case 1017: mc().idle(); break;
        // 胜利, 失败
        case 1058: case 1086: mc().stop(); break;
        // drevai
        case 1096: effect().startDrevai("quembis4"); break;
        // This shake is not ended within its own stretch; the endShake() calls stand in 开场.
        case 1118: effect().startShake(0, 3); break;
        // The last command of the stretch, 72 frames after startDrevai(). There is no idle()
        // behind it, so leaving the stretch rests on this call.
        case 1168: fighter().doDrevai(); break;
        }
    }
};

}
