#pragma once
#include "platform/core/Log.h"
#include "utils/ILoger.h"

/// Tells how far the start-up has come: to a logger of its own, or to the developers' trace.
class GameLoger {
public:
    /// Null takes it away again. It has to last as long as it is set.
    static void setLoger(ILoger* loger) { loger_ = loger; }
    static void log(const std::string& line) { loger_ ? loger_->log(line) : trace(line); }

private:
    inline static ILoger* loger_ = nullptr;
};
