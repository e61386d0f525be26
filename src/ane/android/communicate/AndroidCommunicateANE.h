#pragma once
#include "ane/AneDispatcher.h"

struct AndroidCommunicateEvent : AneEvent {
    static constexpr const char* UDP_RECEIVE_MESSAGE = "UDP_RECEIVE_MESSAGE";       ///< `param`: the sender's address and port
};

/// The communication service, through which datagrams travel; see AndroidUDP.
class AndroidCommunicateANE : public AneDispatcher<AndroidCommunicateEvent> {
public:
    static constexpr const char* ID = "net.vorlek.ane.android.communicate.Extension";
    inline static int DEBUG_LEVEL = AneDeubgLevel::NONE;

    static AndroidCommunicateANE& getInstance();
    void init() { open(ID, DEBUG_LEVEL, "init communicate ane failed!"); }

private:
    AndroidCommunicateANE() = default;
};
