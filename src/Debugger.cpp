#include "Debugger.h"

void Debugger::errorMsg(const std::string& message)
{
    trace("Debugger.errorMsg: " + message);
    if (onErrorMsgCall) onErrorMsgCall(message);
}
