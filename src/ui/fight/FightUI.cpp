/*
 * Ties the parts of the fight screen to the running fight. initlize() gives the bars their
 * fighters and must come before render(), which updates values, gauges and markers;
 * renderAnimate() steps the frame animations apart from that. showStart() and showEnd() pass their
 * callbacks on to the banner and to the round end, whose object lives in `end_` until the next
 * initlize() or destory().
 */
#include "ui/fight/FightUI.h"
#include "GameConfig.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "events/GameEvent.h"
#include "state/GameState.h"

namespace {

constexpr Point QI_TOP_1{120, 60}, QI_TOP_2{675, 60};   // the gauges beside the top bar
constexpr double QI_TOP_SCALE = 0.8;

/// Keeps a marker over its fighter and on the screen.
void placeMarker(Node* marker, const FighterMain* fighter, bool visible)
{
    marker->visible = fighter && visible;
    if (!marker->visible) return;
    const Point position = GameCtrl::I().gameState->getGameSpriteGlobalPosition(fighter, 0, -50);
    // Keeps 20 from both sides: a fighter at x = -40 has its marker at 20.
    marker->x = std::clamp(position.x, 20.0, GameConfig::GAME_SIZE.x - 20);
    marker->y = std::clamp(position.y, 60.0, GameConfig::GAME_SIZE.y - 5);
}

} // namespace

FightUI::FightUI()
    : ui_(ResUtils::I().createDisplayObject(ResUtils::fight, "ui_fight")), banner_(ui_->child<Clip>("startKOmc")),
      fightbar_(ui_->child<Clip>("hpbarmc")), qibar1_(ui_->child<Clip>("fzqi1")), qibar2_(ui_->child<Clip>("fzqi2")),
      hits1_(ui_->child<Clip>("hits1")), hits2_(ui_->child<Clip>("hits2")),
      p1PosUI_(ResUtils::I().createDisplayObject(ResUtils::fight, "player_pos_p1")),
      p2PosUI_(ResUtils::I().createDisplayObject(ResUtils::fight, "player_pos_p2"))
{
    qibar2_.setDirect(-1);
    for (Node* marker : {p1PosUI_.get(), p2PosUI_.get()}) {
        marker->visible = false;
        // The index is looked up for each marker, since the one before has pushed the banner up by
        // a place.
        ui_->addAt(marker, ui_->indexOf(ui_->child("startKOmc")));         // hides no announcement
    }
    if (!GameMode::isAcrade()) return;
    fightbar_.initScore();
    // The listener holds a bare `this`, so destory() has to remove it.
    GameEvent::addEventListener(GameEvent::SCORE_UPDATE, this, [this](auto&) { fightbar_.setScore(GameData::I().score); });
}

FightUI::~FightUI() { destory(); }

void FightUI::destory()
{
    GameEvent::removeEventListener(GameEvent::SCORE_UPDATE, this);
    // The round end was made with a reference to this object, so it must not outlive it.
    end_.reset();
    if (pauseDialog_) pauseDialog_->destory();
    ui_->removeFromParent();
    stopAllClips(ui_);
}

void FightUI::initlize(GameRunFighterGroup* p1, GameRunFighterGroup* p2)
{
    // Ends the show of the round before, so that render() no longer drives it in the new one.
    end_.reset();
    fightbar_.setFighter(p1, p2);
    fightbar_.setScore(GameData::I().score);
    qibar1_.setFighter(p1->currentFighter, p1->fuzhu);
    qibar2_.setFighter(p2->currentFighter, p2->fuzhu);
}

void FightUI::fadIn(bool animate)
{
    fightbar_.fadIn(animate);
    const bool top = QI_BAR_MODE == FightQiBarMode::TOP;
    // With TOP the gauges come without a fade and are then set beside the top bar at 0.8 of their
    // size.
    for (QiBar* gauge : {&qibar1_, &qibar2_}) gauge->fadIn(animate && !top);
    if (!top) return;
    qibar1_.setPosAndScale(QI_TOP_1.x, QI_TOP_1.y, QI_TOP_SCALE);
    qibar2_.setPosAndScale(QI_TOP_2.x, QI_TOP_2.y, QI_TOP_SCALE);
}

void FightUI::fadOut(bool animate)
{
    fightbar_.fadOut(animate);
    fadOutQi(animate);
}

// Apart from fadOut(), so that the gauges can leave while the top bar stays.
void FightUI::fadOutQi(bool animate)
{
    qibar1_.fadOut(animate);
    qibar2_.fadOut(animate);
}

void FightUI::render()
{
    fightbar_.render();
    qibar1_.render();
    qibar2_.render();
    // Only AUTO moves the gauges during the fight; TOP has placed them in fadIn().
    if (QI_BAR_MODE == FightQiBarMode::AUTO) moveQiBars();
    placeMarkers();
    if (end_) end_->render();
}

void FightUI::placeMarkers()
{
    const auto& fight = GameCtrl::I().gameRunData;
    const FighterMain *const p1 = fight.p1FighterGroup.currentFighter, *const p2 = fight.p2FighterGroup.currentFighter;
    const bool doubles = p1 && p2 && p1->data && p2->data && p1->data->id == p2->data->id;      // nothing else tells them apart
    // At a zoom of 2 two different fighters lose their markers, while two of the same keep them.
    const bool visible = doubles || GameCtrl::I().gameState->camera()->getZoom() <= 1.8;
    placeMarker(p1PosUI_, p1, visible);
    placeMarker(p2PosUI_, p2, visible);
}

void FightUI::moveQiBars()
{
    constexpr double CLOSE_ZOOM = 1.5;
    // A zoom of exactly 1.5 already counts as close and sends the gauges back; at 1.4 they go
    // beside the top bar.
    if (GameCtrl::I().gameState->camera()->getZoom() >= CLOSE_ZOOM) {
        qibar1_.moveResume();
        qibar2_.moveResume();
    } else {
        qibar1_.moveTo(QI_TOP_1.x, QI_TOP_1.y, QI_TOP_SCALE);
        qibar2_.moveTo(QI_TOP_2.x, QI_TOP_2.y, QI_TOP_SCALE);
    }
}

void FightUI::renderAnimate()
{
    fightbar_.renderAnimate();
    qibar1_.renderAnimate();
    qibar2_.renderAnimate();
    banner_.renderAnimate();
}

// Any id other than 1 means the second side, here and in hideHits().
void FightUI::showHits(int hits, int id) { (id == 1 ? hits1_ : hits2_).show(hits); }

void FightUI::hideHits(int id) { (id == 1 ? hits1_ : hits2_).hide(); }

void FightUI::showStart(std::function<void()> finishBack)
{
    // In a later round the top bar may be showing already; its fadIn() then returns at once.
    fadIn();
    banner_.showRound(GameCtrl::I().gameRunData.round, std::move(finishBack));
}

void FightUI::showEnd(std::function<void()> finishBack, const RoundResult& result)
{
    end_ = std::make_unique<RoundEndShow>(*this, result, std::move(finishBack));
}

void FightUI::pause()
{
    // Made at the first pause and kept; resume() only hides it, and destory() ends it.
    if (!pauseDialog_) {
        pauseDialog_ = makeRef<PauseDialog>();
        ui_->add(pauseDialog_);
    }
    pauseDialog_->show();
    auto* screen = GameCtrl::I().gameState->display();
    screen->x = screen->y = 0;                          // not as askew as a shake may have left it
}

void FightUI::resume()
{
    if (pauseDialog_) pauseDialog_->hide();
}
