/*
 * Saves the frame rate and key mode while replacing them. The destructor first detaches the gate,
 * then sets isRender, since a refused last pass would otherwise leave the game standing.
 */
#include "mob/ctrls/LockFrameLogic.h"
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "data/GameData.h"
#include "mob/ctrls/ILANCtrl.h"
#include "mob/utils/LANUtils.h"
#include "platform/display/Stage.h"

LockFrameLogic::LockFrameLogic(ILANCtrl& ctrl)
    : fps_(GameConfig::FPS_GAME), keyInputMode_(std::exchange(GameData::I().config.keyInputMode, 1))
{
    GameConfig::setGameFps(LANUtils::FPS);
    Stage::I().frame.add(this, [&ctrl] { GameRender::isRender = ctrl.renderGame(); });
}

LockFrameLogic::~LockFrameLogic()
{
    Stage::I().frame.remove(this);
    GameRender::isRender = true;
    GameConfig::setGameFps(fps_);
    GameData::I().config.keyInputMode = keyInputMode_;
}
