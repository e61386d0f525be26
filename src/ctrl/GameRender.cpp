/*
 * Runs the registered functions on the stage's frame signal, each wrapped in `guarded`.
 */
#include "ctrl/GameRender.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"

void GameRender::initlize()
{
    Stage::I().frame.add(&functions_, [] {
        if (!isRender) return;
        functions_.each([](const auto& function) { guarded("GameRender", function); });
    });
}
