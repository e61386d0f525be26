/*
 * Brings the game up in stages: a start picture, the mobile set-up with the pad's graphics, the
 * game itself, then the services and the title menu. Later stages start from a timer or from the
 * callback of the load before them, so their order holds however long files take. Stage signals
 * are registered under this object and taken away in the destructor. Once the game container
 * exists, `updateSize` fits it to the screen, either stretched or centred over a side background.
 */
#include "launch.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "ctrl/AssetManager.h"
#include "interfaces/GameInterface.h"
#include "mob/GameInterfaceManager.h"
#include "mob/ctrls/AdManager.h"
#include "mob/ctrls/MobileCtrler.h"
#include "mob/ctrls/ScreenRotater.h"
#include "mob/ctrls/UsageAneManager.h"
#include "mob/input/JoySticker.h"
#include "mob/screenpad/ScreenPadAsset.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "mob/views/GameSideBg.h"
#include "pel/display/Box.h"
#include "platform/display/Stage.h"
#include "platform/display/TextField.h"
#include "ui/GameUI.h"
#include "ui/UIUtils.h"
#include "ui/fight/FightUI.h"
#include "utils/URL.h"

launch::launch()
{
    instance_ = this;
    JoySticker::initlize();                 // hears of the controllers that are there already
    Stage::I().frame.add(this, [this] {
        // There is no parent yet during construction, so each frame checks again until there is
        // one; the handler then removes itself and runs no more.
        if (!parent()) return;
        Stage::I().frame.remove(this);
        showStartPicture();
    });
}

launch::~launch()
{
    Stage& stage = Stage::I();
    for (auto* signal : {&stage.frame, &stage.activated, &stage.deactivated, &stage.resized}) signal->remove(this);
    instance_ = nullptr;
}

void launch::showStartPicture()
{
    AssetManager::I().loader().loadBitmap("assets/ui/start.png", [this](Image* image) {
        startPicture_ = makeRef<Picture>(image);
        add(startPicture_);
        fitStartPicture();
    }, {});
    Stage::I().resized.add(this, [this] { fitStartPicture(); });
    ScreenRotater::I().init();
    // Start-up goes on by this timer, whether or not the picture has loaded.
    timer_.after(2000, [this] { startMobile(); });
}

void launch::fitStartPicture()
{
    // A resize may come before the picture has loaded.
    if (!startPicture_) return;
    constexpr Point MIDDLE{1600, 1200};                 // every screen shows this part of it, a wide one more
    const Point screen{Stage::I().screenWidth, Stage::I().screenHeight};
    // The smaller ratio keeps the whole middle in view: a 1920 by 1080 screen gives min(1.2, 0.9)
    // = 0.9, so the middle takes 1440 by 1080 and a wider picture fills more of the sides.
    startPicture_->scaleX = startPicture_->scaleY = std::min(screen.x / MIDDLE.x, screen.y / MIDDLE.y);
    startPicture_->x = (screen.x - startPicture_->width()) / 2;
    startPicture_->y = (screen.y - startPicture_->height()) / 2;
}

void launch::startMobile()
{
    if (startPicture_) startPicture_->removeFromParent();
    startPicture_ = nullptr;
    // Has to come before the new resize handler is added below, since removal goes by owner and
    // both have the same one.
    Stage::I().resized.remove(this);
    Stage::I().deactivated.add(this, [] { MobileCtrler::I().pause(); });
    Stage::I().activated.add(this, [] { MobileCtrler::I().resume(); });
    Stage::I().resized.add(this, [this] {
        updateSize();
        ScreenPadManager::reBuild();
    });

    GameInterface::instance = std::make_unique<GameInterfaceManager>();
    GameConfig::SHOW_HOW_TO_PLAY = Stage::I().keyboard;
    UIUtils::LOCK_FONT = "Droid Sans Fallback";
    URL::MARK = "dwi_mobV2.0";
    ScreenPadAsset::load([this] {
        ScreenPadManager::initlize();
        buildGame();
    });
}

void launch::buildGame()
{
    game_ = makeRef<Container>();
    add(game_);
    mainGame_.initlize(game_, [this] { startServices(); }, [this](const std::string& reason) { tellFailure(reason); });
}

void launch::startServices()
{
    ScreenPadManager::listen();
    AdManager::I().initAD();
    UsageAneManager::I().initlize();
    AndroidCommunicateANE::getInstance().init();
    FightUI::QI_BAR_MODE = FightQiBarMode::TOP;
    mainGame_.goMenu();
}

void launch::tellFailure(const std::string& reason)
{
    // Fits the container now, because the message is placed in game coordinates.
    updateSize();
    auto message = makeRef<TextField>("游戏初始化失败：\n" + reason, TextFormat{.size = 20});
    message->fieldWidth = GameConfig::GAME_SIZE.x - 100;
    message->wrap = true;
    message->x = 50;
    message->y = 250;
    // Added before the text, so that the text is drawn over it.
    game_->add(makeRef<Box>(GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y));
    game_->add(message);
}

void launch::englishVersion()
{
    GameUI::SHOW_CN_TEXT = false;
    GameInterfaceManager::ENGLISH_VERSION = true;
}

void launch::updateSize()
{
    // A resize can arrive while the pad's graphics are still loading, before `buildGame` has run.
    if (!game_) return;
    const Point screen{Stage::I().screenWidth, Stage::I().screenHeight}, size = GameConfig::GAME_SIZE;
    const Point fill{screen.x / size.x, screen.y / size.y};
    const double fit = std::min(fill.x, fill.y);
    // Mode 0 fills the screen and may distort; other modes keep the proportions. If the game were
    // 800 by 600 on a 1600 by 900 screen, mode 0 would scale by 2 and 1.5, the others by 1.5 both
    // ways with x at 200.
    if (GameInterfaceManager::config.screenMode == 0) {
        game_->scaleX = fill.x;
        game_->scaleY = fill.y;
        game_->x = game_->y = 0;
        if (sideBg_) sideBg_->removeFromParent();
        sideBg_ = nullptr;
    } else {
        game_->scaleX = game_->scaleY = fit;
        game_->x = (screen.x - size.x * fit) / 2;
        game_->y = (screen.y - size.y * fit) / 2;
        const Rect place{game_->x, game_->y, size.x * fit, size.y * fit};
        // Created once and kept across resizes; index 0 puts it behind the game, which was added
        // earlier.
        if (!sideBg_) addAt(sideBg_ = makeRef<GameSideBg>(), 0);
        sideBg_->update(screen, place);
        Debugger::log("resize", screen.x, screen.y, place.x, place.y, place.width, place.height);
    }
}
