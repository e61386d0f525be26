/*
 * Loads the fighters, the map and the music one after another from a queue, and shows the
 * progress. `build` fills the queue, and each finished load calls `loadNext`, which starts the
 * next or, when none is left, `loadFin`. From there `finish` either starts the fight through
 * `gotoGame` or announces that all is ready and waits for that call. Loads may report back after
 * the screen has gone, so their callbacks hold a reference to it and test `destoryed_` first.
 */
#include "state/LoadingState.h"
#include "Debugger.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameLoader.h"
#include "ctrl/GameRender.h"
#include "ctrl/StateCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MapModel.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "platform/display/TextField.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "utils/ResUtils.h"
#include "utils/hostMessage.h"

namespace {
constexpr double HOLD_TIME = 3000;
}

// The returned function owns a reference, so the object still exists when a late call comes; the
// flag then decides whether the call goes through.
template <class... Arguments>
std::function<void(Arguments...)> LoadingState::whileShown(void (LoadingState::*call)(Arguments...))
{
    return [self = Ref<LoadingState>(this), call](Arguments... arguments) {
        if (!self->destoryed_) (self.get()->*call)(arguments...);
    };
}

void LoadingState::build()
{
    hostMessage("loading_start");
    GameEvent::dispatchEvent(GameEvent::START_LOAD_FIGHTER);
    loadStartTime_ = deviceTime();
    GameRender::add(this, [] {
        if (GameInputer::back(1)) GameUI::backTitle();
    });
    GameInputer::enabled = true;
    SoundCtrl::I().BGM(AssetManager::I().getSound("loading"));

    ui_ = ResUtils::I().createDisplayObject(ResUtils::fight, "loading_fight_mc");
    ui_->addAt(ResUtils::I().createDisplayObject(ResUtils::select, "select_bg_mc"), 0);
    sltUI_ = ui_->child<Container>("sltui");
    bar_ = sltUI_->child<Container>("bar");
    showProgress(0);
    p1_.picks = GameData::I().p1Select;
    p2_.picks = GameData::I().p2Select;
    showFace(p1_, -640, -140);
    showFace(p2_, 770, 270);
    auto versus = ResUtils::I().createDisplayObject(ResUtils::loading, "vs_mc");
    versus->x = 400;
    versus->y = 300;
    ui_->add(versus);

    queueFighters(p1_);
    queueFighters(p2_);
    queueMap();
    queueMusic();
    // Counted when everything is queued, because `loadNext` works out the running number from this
    // total.
    loadCount_ = loadQueue_.size();
    timer_.after(1000, [this] { loadNext(); });
}

void LoadingState::afterBuild() { StateCtrl::I().transOut(); }

void LoadingState::destory(std::function<void()>)
{
    // Loads already under way are not stopped here; this flag makes their callbacks do nothing.
    destoryed_ = true;
    timer_.stop();
    // The tween's end handler and the timer's callback use this object without holding a
    // reference, so both are stopped.
    stopTweens(sltUI_);
    loadQueue_.clear();
    p1_.fighters = p2_.fighters = {};
    SoundCtrl::I().BGM(nullptr);
    GameInputer::clearInput();
    GameRender::remove(this);
    GameUI::closeConfrim();
    GameUI::closeAlert();
}

void LoadingState::showFace(Side& side, double from, double to)
{
    const FighterVO* fighter = FighterModel::I().getFighter(side.picks->fighter1);
    if (!fighter) return;
    side.face = makeRef<SelectBigFaceUI>(&side == &p2_);
    side.face->setFighter(fighter);
    Node* ui = side.face->ui();
    ui->x = from;
    ui->y = -80;
    ui_->add(ui);
    tween(ui, 0.5, {.x = to}, {.ease = Ease::BackOut});
}

void LoadingState::queueFighters(Side& side)
{
    const auto ids = side.picks->getFighters();
    // Outside team mode only the first pick is loaded and the other places stay null.
    // `side.fighters` has three places, so the picks must not number more.
    const size_t count = GameMode::isTeamMode() ? ids.size() : 1;
    for (size_t i = 0; i < count; ++i) queueFighter(ids[i], side.fighters[i]);
}

void LoadingState::queueFighter(const std::string& id, Ref<FighterMain>& place)
{
    if (id.empty()) return;
    const FighterVO* data = FighterModel::I().getFighter(id);
    // An id without data is queued all the same, under its bare id, and it is left to the loader
    // to report failure.
    if (data && !data->bgm.empty()) music_.push_back({id, data->bgm, data->bgmRate});
    // `place` lies inside this object, and the reference held by the success callback keeps it
    // valid until the load ends.
    loadQueue_.push_back({"正在加载角色：" + (data ? data->name : id), [this, &place, id] {
        GameLoader::loadFighter(id, [self = Ref<LoadingState>(this), &place](FighterMain* fighter) {
            if (self->destoryed_) return;
            place = fighter;
            self->loadNext();
        }, whileShown(&LoadingState::loadFail), whileShown(&LoadingState::showProgress));
    }});
}

void LoadingState::queueMap()
{
    const std::string& id = GameData::I().selectMap;
    const MapVO* data = MapModel::I().getMap(id);
    if (data && !data->bgm.empty()) music_.push_back({"map", data->bgm, 1});
    loadQueue_.push_back({"正在加载场景：" + (data ? data->name : id), [this, id] {
        GameLoader::loadMap(id, [self = Ref<LoadingState>(this)](MapMain* map) {
            if (self->destoryed_) return;
            GameCtrl::I().gameRunData.map = map;
            self->loadNext();
        }, whileShown(&LoadingState::loadFail));
    }});
}

void LoadingState::queueMusic()
{
    // Has to be queued after the fighters and the map, which collect the tracks in `music_`. With
    // no track there is no such step, and the total is one less.
    if (music_.empty()) return;
    loadQueue_.push_back({"正在加载BGM", [this] {
        SoundCtrl::I().loadFightBGM(music_, whileShown(&LoadingState::loadNext), whileShown(&LoadingState::showProgress));
    }});
}

void LoadingState::loadNext()
{
    if (loadQueue_.empty()) return loadFin();
    // Taken out of the queue before it runs: a load that finishes at once calls `loadNext` from
    // within `load`, and that call must find the next item in front.
    const Item item = std::move(loadQueue_.front());
    loadQueue_.pop_front();
    curMsg_ = item.msg;
    // With 4 items in all, 3 are left after the first is taken, which gives "(1/4)".
    const size_t number = loadCount_ - loadQueue_.size();
    bar_->child<TextField>("txt")->setText(curMsg_ + "(" + std::to_string(number) + "/" + std::to_string(loadCount_) + ")");
    showProgress(0);
    item.load();
}

void LoadingState::showProgress(double fraction) { bar_->child("bar")->scaleX = fraction; }

void LoadingState::loadFail(const std::string& error)
{
    Debugger::errorMsg(error);
    // `loadNext` is not called after a failure, so the rest of the queue stays unloaded and the
    // alert leads to the menu.
    GameUI::alert("LOADING FAILED", curMsg_ + "\n" + error, [] { MainGame::I().goMenu(); });
}

void LoadingState::loadFin()
{
    showProgress(1);
    GameLoader::prepareShared();
    tween(sltUI_, 1, {.y = 80}, {.end = [this] {
        // The time runs from `build` and includes this tween. If 3500 have passed, the fight
        // follows at once; if only 2500, a further full 3000 is waited.
        if (deviceTime() - loadStartTime_ > HOLD_TIME) finish();
        else timer_.after(HOLD_TIME, [this] { finish(); });
    }});
}

void LoadingState::finish()
{
    // From here until `gotoGame`, `waiting` is true; without the automatic start that lasts until
    // somebody calls it.
    loaded_ = true;
    if (AUTO_START_GAME) gotoGame();
    else GameEvent::dispatchEvent(GameEvent::SELECT_FIGHTER_INDEX);
}

void LoadingState::gotoGame()
{
    // May be called from outside as well as by `finish`, so a second call must not hand over the
    // fighters or start the transition again.
    if (gameFinished_) return;
    gameFinished_ = true;
    GameInputer::enabled = false;                       // no way back any more
    auto& match = GameCtrl::I().gameRunData;
    // Places that were not loaded are null and are handed over as null, which also replaces what
    // the groups held before.
    for (auto [side, group] : {std::pair{&p1_, &match.p1FighterGroup}, {&p2_, &match.p2FighterGroup}}) {
        group->currentFighter = group->fighter1 = side->fighters[0];
        group->fighter2 = side->fighters[1];
        group->fighter3 = side->fighters[2];
    }
    StateCtrl::I().transIn([] { MainGame::I().goGame(); });
    GameEvent::dispatchEvent(GameEvent::FINISH_LOAD_FIGHTER);
    hostMessage("loading_finish");
}
