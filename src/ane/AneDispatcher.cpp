/*
 * Opens an extension by its id, forwards calls to it, and sorts what it reports into log lines and
 * events. Whoever wants to hear INIT_FAIL must listen before open is called, since it is
 * dispatched from within.
 */
#include "ane/AneDispatcher.h"
#include "platform/core/Log.h"

void AneEventReceiver::open(const std::string& id, int debugLevel, const std::string& failure)
{
    debugLevel_ = debugLevel;
    context_ = ExtensionContext::create(id);
    if (context_) {
        context_->status.add(this, [this](auto& code, auto& level) { contextStatusHandler(code, level); });
    } else {
        trace(failure);
        dispatch({AneEvent::INIT_FAIL, ""});
    }
}

ExtensionValue AneEventReceiver::callFunc(const std::string& function, const std::vector<ExtensionValue>& arguments)
{
    return context_ ? context_->call(function, arguments) : ExtensionValue();
}

void AneEventReceiver::contextStatusHandler(const std::string& code, const std::string& level)
{
    const auto log = [this](int from, const std::string& line) {
        // The levels are ordered: at EVENTS_AND_ERRORS, which is 2, events (1) and errors (2) are
        // traced, but verbose lines (3) are not.
        if (debugLevel_ >= from) trace("Extension: " + line);
    };
    // The two log codes end here and are not dispatched. Other codes are, whatever the debug
    // level.
    if (code == "JAVA_LOG") return log(AneDeubgLevel::VERBOSE, level);
    if (code == "JAVA_ERROR") return log(AneDeubgLevel::EVENTS_AND_ERRORS, "error: " + level);
    log(AneDeubgLevel::EVENTS, code + " " + level);
    dispatch({code, level});
}
