#pragma once
#include "ane/ExtensionContext.h"

/// What an extension reports by itself.
struct AneEvent {
    static constexpr const char *INIT_OK = "INIT_OK", *INIT_FAIL = "INIT_FAIL";
    std::string type;
    std::string param;                          ///< may be empty
};

/// How much of an extension's own log goes to the trace.
struct AneDeubgLevel {
    enum { NONE, EVENTS, EVENTS_AND_ERRORS, VERBOSE };
};

/// The program's end of an extension: calls its functions, and hears what it reports.
/// On a machine that lacks the extension nothing ever comes, and every call does nothing.
class AneEventReceiver {
public:
    /// With INIT_FAIL and a line in the trace when there is no such extension.
    void open(const std::string& id, int debugLevel, const std::string& failure);
    ExtensionValue callFunc(const std::string& function, const std::vector<ExtensionValue>& arguments = {});

protected:
    ~AneEventReceiver() = default;
    virtual void dispatch(const AneEvent& event) = 0;

private:
    void contextStatusHandler(const std::string& code, const std::string& level);

    std::unique_ptr<ExtensionContext> context_;
    int debugLevel_ = AneDeubgLevel::NONE;
};

/// Tells the rest of the program what the extension has reported.
template <class Event> class AneDispatcher : public AneEventReceiver {
public:
    Signal<const Event&> events;

private:
    void dispatch(const AneEvent& event) override { events(Event{event}); }
};
