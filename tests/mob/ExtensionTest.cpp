/*
 * Feeds reports into the communication extension through a fake context and gathers their effects
 * in one string, so that the order of trace lines, datagrams and events is checked along with
 * their text. A factory for the context is offered under the extension's ID before init() is
 * called. With a working factory each report is compared with its expected traces. With a factory
 * that yields nothing, the failure itself must be traced and sent as an event.
 */
#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "ane/android/communicate/AndroidUDP.h"
#include "platform/core/Log.h"
#include <gtest/gtest.h>

namespace {
ExtensionContext* service = nullptr;

// The test hands over only a factory, so the constructor leaves the new object's address in
// service, through which the test then sends status reports.
struct Service : ExtensionContext {
    Service() { service = this; }
    ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>&) override
    {
        // The three bytes are where the "=3" in the expected datagrams comes from. Other functions
        // get an empty value.
        return function == "getUdpCacheData" ? ExtensionValue(std::vector<std::byte>(3)) : ExtensionValue();
    }
};
}

TEST(Extension, ReportsBecomeEventsDatagramsAndLogLines)
{
    std::string heard;
    traceTo([&](std::string_view line) { heard += "[" + std::string(line) + "] "; });
    auto& communication = AndroidCommunicateANE::getInstance();
    AndroidUDP::getInstace().receive.add(&heard, [&](const AndroidUDPEvent& datagram) {
        heard += datagram.ip + ":" + std::to_string(datagram.port) + "=" + std::to_string(datagram.data.size()) + " ";
    });
    communication.events.add(
        &heard, [&](const AndroidCommunicateEvent& event) { heard += event.type + "(" + event.param + ") "; });

    struct Report {
        int debugLevel;
        const char *code, *level, *heard;
    };
    for (const Report& report : {Report{0, "UDP_RECEIVE_MESSAGE", "10.0.0.7,17478",
                                        "10.0.0.7:17478=3 UDP_RECEIVE_MESSAGE(10.0.0.7,17478) "},
                                 {0, "UDP_RECEIVE_MESSAGE", "10.0.0.7", "10.0.0.7:0=3 UDP_RECEIVE_MESSAGE(10.0.0.7) "},
                                 {0, "UDP_RECEIVE_MESSAGE", "", "UDP_RECEIVE_MESSAGE() "},
                                 {0, "NEW_CODE", "text", "NEW_CODE(text) "},
                                 {1, "NEW_CODE", "text", "[Extension: NEW_CODE text] NEW_CODE(text) "},
                                 {1, "JAVA_ERROR", "text", ""},
                                 {2, "JAVA_ERROR", "text", "[Extension: error: text] "},
                                 {2, "JAVA_LOG", "text", ""},
                                 {3, "JAVA_LOG", "text", "[Extension: text] "}}) {
        ExtensionContext::offer(AndroidCommunicateANE::ID, [] { return std::make_unique<Service>(); });
        AndroidCommunicateANE::DEBUG_LEVEL = report.debugLevel;
        communication.init();
        // Whatever init() caused is dropped, so only the report is compared.
        heard.clear();
        service->status(report.code, report.level);
        EXPECT_EQ(heard, report.heard) << report.code << " at level " << report.debugLevel;
    }
    // The trace function holds a reference to heard and must be gone before that string is.
    traceTo({});
}

TEST(Extension, MissingOneIsToldAndAnswersNothing)
{
    std::string heard;
    traceTo([&](std::string_view line) { heard += std::string(line) + "\n"; });
    ExtensionContext::offer(AndroidCommunicateANE::ID, [] { return nullptr; });
    auto& communication = AndroidCommunicateANE::getInstance();
    communication.events.add(&heard, [&](const AndroidCommunicateEvent& event) { heard += event.type; });
    communication.init();
    // The trace adds a line break and the event does not, so this text also proves that the trace
    // comes first.
    EXPECT_EQ(heard, "init communicate ane failed!\nINIT_FAIL");
    EXPECT_FALSE(AndroidUDP::getInstace().listen(17477));
    traceTo({});
}
