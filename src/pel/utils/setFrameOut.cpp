/*
 * Counts frames in a shared counter whose address also serves as the listener's key.
 */
#include "pel/utils/setFrameOut.h"
#include "platform/display/Stage.h"
#include <memory>

void setFrameOut(std::function<void()> func, int frame)
{
    const auto passed = std::make_shared<int>(0);
    Stage::I().frame.add(passed.get(), [=] {
        // With frame 2, the third call runs func.
        if (++*passed <= frame) return;
        Stage::I().frame.remove(passed.get());
        func();
    });
}
