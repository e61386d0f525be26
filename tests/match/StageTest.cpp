/*
 * Looks at what a running fight shows and at where things stand on its stage: layers, drawing
 * order, camera, platforms, effects and the arrival of new team members. Tests bring the fight to
 * its first round, cause one situation by keys or direct blows and examine it frame by frame.
 * Where the picture itself matters, a fighter is painted on a canvas that records rectangles
 * instead of drawing. Loops that skip unsuitable frames count the suitable ones, so a test cannot
 * pass without having checked something.
 */
#include "ctrl/EffectCtrl.h"
#include "harness/Fight.h"
#include "match/World.h"
#include "state/MenuState.h"
#include "ui/GameUI.h"

namespace {
struct FightStage : testing::Test {
    Fight fight;
    // The choice of fighters has to be made before this call, since it starts the fight. Each
    // further call starts a new one.
    void begin(int mode = GameMode::SINGLE_VS_PEOPLE, const std::string& map = "ring")
    {
        fight.start(mode, map);
        ASSERT_TRUE(fight.toRound());
    }
};

struct Outline : Canvas {                               // round all that a fighter shows
    // Painting during construction works because box is initialised before the body of the
    // constructor runs. The clip is large enough to hold the part of the stage used here.
    explicit Outline(FighterMain& fighter) { fighter.getDisplay()->paint(*this, {.clip = {0, 0, 2000, 2000}}); }
    Rect box;
    void picture(const State& state, const Image&, const Rect&, const Rect& place, bool) override
    {
        // The matrix takes the picture to the coordinates of the stage, so the edges of box can be
        // compared with the x and y of a fighter.
        box = box.united(state.matrix * place);
    }
    void strip(const State&, std::span<const Vertex>) override {}
};
}

TEST_F(FightStage, ShowsFightersThroughWhatStandsBeforeThem)
{
    begin(GameMode::SINGLE_VS_PEOPLE, "terraces");
    Container* const front = fight.match.gameState->getMap()->frontFixLayer;
    ASSERT_TRUE(front);
    const auto nearest = [&]() -> Node* {               // the clip in front of the first fighter, if there is one
        for (int i = 0; i < front->count(); ++i) {
            Clip* const clip = dynamic_cast<Clip*>(front->at(i));
            // Nodes of other kinds than Clip are passed over by the cast, and the first clip that
            // overlaps his body is taken.
            if (clip && clip->boundsIn(front).intersects(*fight.p1()->getBodyArea())) return clip;
        }
        return nullptr;
    };
    fight.p1()->x = 60, fight.p1()->y = 430;
    fight.frames(2);
    // Kept as a pointer, because nearest would no longer find this clip once the fighter has moved
    // away.
    Node* const branch = nearest();
    ASSERT_TRUE(branch);
    // Half transparent while he is behind it, and opaque again as soon as he has left.
    EXPECT_EQ(branch->alpha, 0.5);
    fight.p1()->x = 600;
    fight.frames(2);
    EXPECT_EQ(branch->alpha, 1);
}

TEST_F(FightStage, LeavesOnTheGroundWhatIsRaisedFromTheAir)
{
    fight.fighter = "m186";                             // she rises, then raises pillars of light
    begin();
    fight.p1()->qi = 300;
    fight.game.setKey('W', true);
    fight.game.press('I');
    fight.game.setKey('W', false);
    const double ground = fight.match.gameState->getMap()->playerBottom;
    int raised = 0;
    for (int frame = 0; frame < 200; ++frame) {
        fight.frames(1);
        const Node* const pillar = fight.p1()->getMC()->clip()->child("ground");
        // Frames without a pillar are skipped, and so are those in which he is less than 100
        // pixels up, as y shrinks with height.
        if (!pillar || fight.p1()->y > ground - 100) continue;
        ++raised;
        // The offset has to make up for his height exactly: at 150 above the ground the pillar is
        // sunk by 150.
        EXPECT_NEAR(fight.p1()->y + pillar->sunk, ground, 1e-9);
    }
    EXPECT_GT(raised, 5);
}

TEST_F(FightStage, ShowsOnTheGroundWhomAnActOfTheAirFindsThere)
{
    fight.fighter = "m210";                             // he gathers himself before he rises
    begin();
    fight.game.setKey('W', true);
    fight.game.press('U');
    int shown = 0;
    // Covers the frames between the keys and the moment he leaves the ground; the limit of 100
    // ends the loop if he stays there.
    for (fight.frames(1); !fight.p1()->isInAir && shown < 100; fight.frames(1)) {
        // The lowest drawn edge has to be at his feet, within 5 pixels, though he already plays a
        // move made for the air.
        EXPECT_NEAR(Outline(*fight.p1()).box.bottom(), fight.p1()->y, 5);
        ++shown;
    }
    EXPECT_GT(shown, 5);
}

TEST_F(FightStage, ShowsWhetherABlowCameFromBehind)
{
    struct Head : Canvas {                              // what is drawn highest
        // Starts at 2000, below what is drawn, so the first picture replaces it.
        Rect place{0, 2000, 0, 0};
        void picture(const State& state, const Image&, const Rect&, const Rect& part, bool) override
        {
            const Rect drawn = state.matrix * part;
            if (drawn.y < place.y) place = drawn;
        }
        void strip(const State&, std::span<const Vertex>) override {}
    };
    fight.opponent = "m001";                            // nothing of him is higher than his head
    begin();
    FighterMain& hurt = *fight.p2();                    // he faces left
    // Gives how far the middle of the head is to the right of his position, negative if it is to
    // the left.
    const auto thrownBack = [&] {
        Head head;
        for (int frame = 0; frame < 4; ++frame) {
            fight.frames(1);
            // Emptied for each frame, so that only the fourth one, when the pose has been taken,
            // counts.
            head = {};
            hurt.getDisplay()->paint(head, {.clip = {0, 0, 2000, 2000}});
        }
        return head.place.x + head.place.width / 2 - hurt.x;
    };
    for (const int way : {1, -1}) {
        SCOPED_TRACE(way);
        fight.p1()->setDirect(way);
        fight.hit(fight.p1(), &hurt);
        fight.p1()->setDirect(1);                       // the pose stays, however he turns
        // The factor turns both cases to the same sign: struck towards the left, a head 5 pixels
        // left of him gives -5 * -1, which is 5.
        EXPECT_GT(thrownBack() * way, 3);
    }
    hurt.idle();
    fight.game.setKey(KEY_DOWN, true);
    fight.frames(30);
    // With his energy used up and overloaded, the next blow breaks the guard he holds with the
    // down key.
    hurt.energy = 0, hurt.energyOverLoad = true;
    const auto blow = makeRef<HitVO>(HitRecord{.power = 40});
    blow->owner = fight.p1();
    hurt.beHit(blow, hurt.getBodyArea());
    EXPECT_GT(thrownBack(), 3) << "his guard is broken from the front";
}

TEST_F(FightStage, NobodyIsHurtStandingOnAir)
{
    fight.opponent = "m001";                            // no weapon sticks out
    begin();
    FighterMain& hurt = *fight.p2();
    // Width by height of all that is drawn of him: near 1 or above he lies, well below 1 he
    // stands.
    const auto flatness = [&] {
        const Rect shown = Outline(hurt).box;
        return shown.width / shown.height;
    };
    const auto strike = [&](const HitRecord& record) {
        hurt.y -= 100;
        fight.frames(2);
        const auto blow = makeRef<HitVO>(record);
        blow->owner = fight.p1();
        // Allowed again explicitly, so that the second blow is not refused as a result of the
        // first.
        hurt.isAllowBeHit = true;
        hurt.beHit(blow, Rect{hurt.x, hurt.y - 50, 10, 10});
        for (int picture = 0; picture < 5; ++picture) fight.frames(1), flatness();      // each glides on towards the pose
        EXPECT_GT(flatness(), .9);
    };
    strike({.power = 40, .hitType = HitType::DA, .hurtTime = 2000});
    // Overwritten with each frame, so that after the loop it holds the value of the frame in which
    // he touched down.
    double landing = 0;
    while (hurt.isInAir) fight.frames(1), landing = flatness();
    EXPECT_LT(landing, .85) << "yet he lands on his feet";
    strike({.power = 40, .hitType = HitType::DA_HEAVY, .hitx = 5, .hity = 25, .hurtType = 1});
}

TEST_F(FightStage, KeepsBehindBothTheFogOutOfWhichAFistRises)
{
    fight.fighter = "m058";
    begin();
    fight.p1()->qi = 300;
    fight.game.setKey('W', true);
    fight.game.press('I');
    fight.game.setKey('W', false);
    int risen = 0;
    for (int frame = 0; frame < 200; ++frame) {
        fight.frames(1);
        const Clip* const shown = fight.p1()->getMC()->clip();
        // Only frames count in which something lies beneath the node named ground, which is then
        // the first child.
        if (shown->indexOf(shown->child("ground")) <= 0) continue;
        ++risen;
        // The lowest child is drawn behind both fighters and the topmost keeps the usual depth, so
        // fog and fist are not moved together.
        EXPECT_EQ(shown->at(0)->depth, -1);
        EXPECT_EQ(shown->at(shown->count() - 1)->depth, 0);
    }
    EXPECT_GT(risen, 5);
}

TEST_F(FightStage, ShowsTheRimOfABowlBeforeWhomItCloses)
{
    fight.fighter = "m040";
    begin();
    fight.p1()->qi = 300;
    fight.game.press('I');
    int closed = 0;
    for (int frame = 0; frame < 200; ++frame) {
        fight.frames(1);
        const Clip* const shown = fight.p1()->getMC()->clip();
        const Node* const rim = shown->child("ground front");
        if (!rim) continue;
        ++closed;
        // The rim is in front of both fighters and the rest of the bowl behind them, so whoever is
        // inside appears between the two.
        EXPECT_EQ(rim->depth, 1);
        EXPECT_EQ(shown->child("ground")->depth, -1);
    }
    EXPECT_GT(closed, 5);
}

TEST_F(FightStage, FollowsWhoOutrunsTheViewWithoutAJolt)
{
    begin();
    const GameState& stage = *fight.match.gameState;
    // First side 1 runs off to the left, then side 2 to the right, at 40 pixels a frame for ten
    // frames, starting from a narrow view.
    for (const int way : {-1, 1}) {
        fight.p1()->x = 600, fight.p2()->x = 660;
        fight.game.run(2);                              // the view comes close
        std::optional<double> before;                   // of the ground, on the screen
        for (int frame = 0; frame < 10; ++frame) {
            (way < 0 ? fight.p1() : fight.p2())->x += way * 40;
            fight.frames(1);
            const Rect& view = stage.camera()->getScreenRect(true);
            // Height of the ground below the upper edge of the view, in pixels of the screen.
            const double zoom = stage.camera()->getZoom(true), ground = (stage.getMap()->playerBottom - view.y) * zoom;
            EXPECT_GT(fight.p1()->x, view.x) << frame;
            // The screen is 800 wide, so at a zoom of 2 the view shows 400 pixels of the stage.
            EXPECT_LT(fight.p2()->x, view.x + 800 / zoom) << frame;
            // The first frame has nothing to compare with and is measured against itself; after
            // that the ground may shift by 15 at most between two frames.
            EXPECT_NEAR(ground, before.value_or(ground), 15) << frame;
            before = ground;
        }
    }
}

TEST_F(FightStage, StrikesOnTheGroundWithWhatIsRaisedThereFromTheAir)
{
    fight.fighter = "m206";                             // his dolls march below him
    for (const int height : {130, 30}) {
        // A new fight for each height, so the opponent has his full hit points again. The pointers
        // are therefore fetched anew below.
        begin();
        FighterMain *const p1 = fight.p1(), *const p2 = fight.p2();
        p1->y = p2->y - height;
        p2->x = p1->x + 50;
        fight.frames(2);
        fight.game.press('U');
        EXPECT_TRUE(fight.game.until([p2] { return p2->hp < p2->hpMax; }, 1)) << "from " << height;
    }
}

TEST_F(FightStage, KnowsOnWhatAFighterWouldLand)
{
    begin(GameMode::SINGLE_VS_PEOPLE, "roots");         // one platform goes from 206 to 404
    const MapMain& map = *fight.match.gameState->getMap();
    const double platform = map.groundBelow(300, 0);
    EXPECT_LT(platform, map.playerBottom);
    // From 20 below the platform it still counts as the ground, from 40 below it no longer does.
    EXPECT_EQ(map.groundBelow(300, platform + 20), platform) << "some moves lower him a little";
    EXPECT_EQ(map.groundBelow(300, platform + 40), map.playerBottom);
    EXPECT_EQ(map.groundBelow(150, 0), map.playerBottom);
}

TEST_F(FightStage, LetsAHurtFighterBurnUntilItRecovers)
{
    begin();
    // A reference, so that both checks see the colour of their own moment.
    const ColourTransform& look = fight.p2()->getDisplay()->colour;
    fight.hit(fight.p1(), fight.p2());
    EffectCtrl::I().doSpecialEffect("fire_ing", fight.p2());
    fight.frames(5);
    EXPECT_NE(look, ColourTransform());
    ASSERT_TRUE(fight.game.until([this] { return fight.p2()->actionState == FighterActionState::NORNAL; }, 5));
    fight.frames(2);
    EXPECT_EQ(look, ColourTransform());
}

TEST_F(FightStage, DrawsATrailThatFades)
{
    begin();
    Container* const layer = fight.p1()->getDisplay()->parent();
    const int before = layer->count();
    const auto wave = makeRef<Container>();
    wave->name = "scenery";
    // Put inside his display like something he has sent out; the copy in the trail must not
    // contain it.
    fight.p1()->getDisplay()->addAt(wave, 0);
    EffectCtrl::I().startShadow(fight.p1()->getDisplay(), 0, 0, 255);
    fight.frames(3);
    ASSERT_EQ(layer->count(), before + 1);
    EXPECT_NEAR(layer->at(0)->alpha, 0.7, 1e-9) << "behind everybody";
    EXPECT_EQ(dynamic_cast<Container&>(*layer->at(0)).count(), 1) << "of him alone, not of what he has sent out";
    fight.frames(30);
    // After a while three copies exist at a time, as old ones vanish while new ones appear.
    EXPECT_EQ(layer->count(), before + 3);
    EffectCtrl::I().endShadow(fight.p1()->getDisplay());
    // Nine frames are enough for the last copies to fade and leave the layer.
    fight.frames(9);
    EXPECT_EQ(layer->count(), before);
}

TEST_F(FightStage, TellsWhyAFightCannotBegin)
{
    MovieBuilder movie;
    movie.clip("layer");
    // The root has a layer named map but nothing that marks where the fighters start.
    movie.clip("root").clip("layer", "map");
    const auto root = readMovie(movie)->clip("root");

    // Keeps the fight from beginning by itself, so that the map can be replaced before doStartGame
    // is called by hand.
    fight.match.autoStartAble = false;
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    fight.match.gameRunData.map = makeRef<MapMain>(root);
    fight.match.doStartGame();
    EXPECT_TRUE(fight.game.traced("no start points"));
    ASSERT_TRUE(GameUI::showingDialog());
    fight.game.run(1);
    fight.game.press('J');
    EXPECT_TRUE(fight.game.until([this] { return fight.game.screen<MenuState>(); }, 5)) << "and leads back";
}

TEST_F(FightStage, SendsAWholeTeamInOneByOne)
{
    fight.start(GameMode::TEAM_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    MovieBuilder movie;
    movie.clip("mark");
    const auto marks = readMovie(movie);
    const Ref<FighterMain> winner = fight.p1();
    for (int waiting = 2; waiting > 0; --waiting) {
        // Held by a Ref, so that he can still be asked whether he was destroyed after the match
        // has let him go.
        const Ref<FighterMain> beaten = fight.p2();
        winner->hp = 500;
        beaten->qi = 50;
        // Something left over on side 2, which has to be gone when the next fighter enters; his
        // team then has him as its one child.
        fight.match.addGameSprite(2, makeRef<Body>(marks->clip("mark")));
        fight.knockOut(beaten);
        fight.frames(1);
        ASSERT_TRUE(fight.toRound());
        EXPECT_TRUE(beaten->isDestoryed());
        EXPECT_EQ(fight.p2()->team->children.size(), 1) << "and has left nothing behind";
        EXPECT_EQ(fight.p2()->hp, 1000);
        // The 50 of the beaten fighter would not reach this by itself, so the newcomer gets at
        // least 100 on top.
        EXPECT_GE(fight.p2()->qi, 150) << "and takes over the gauge";
        EXPECT_EQ(fight.p1(), winner);
        EXPECT_GT(winner->hp, 500) << "a reward for his time";
        // He wins back some hit points, but no more than 200, and is not healed completely.
        EXPECT_LE(winner->hp, 700);
    }
    // The third fighter of the team was the last, so this knock-out ends the fight and not just
    // the round.
    fight.knockOut(fight.p2());
    EXPECT_TRUE(fight.game.until([this] { return fight.match.fightFinished; }, 30)) << "nobody is left";
}
