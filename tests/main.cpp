/*
 * Runs the chosen tests through GoogleTest and, when there are several, starts this program again
 * for each one. The listener does so before the first test would run and then exits, so
 * RUN_ALL_TESTS() gets to run a test itself only in a process that was given just one.
 */
#include <gmock/gmock.h>
#include <spawn.h>
#include <sys/wait.h>

namespace {
/// Runs each of several tests in a process of its own, as ctest does: see Game.h.
class Isolation : public testing::EmptyTestEventListener {
    void OnTestProgramStart(const testing::UnitTest& tests) override
    {
        // A process started by passes() has one test and returns here to run it; otherwise it
        // would start itself again without end.
        if (tests.test_to_run_count() < 2) return;
        std::string failed;
        for (int i = 0; i < tests.total_test_suite_count(); ++i)
            for (int k = 0; k < tests.GetTestSuite(i)->total_test_count(); ++k) {
                const testing::TestInfo& test = *tests.GetTestSuite(i)->GetTestInfo(k);
                const std::string name = std::string(test.test_suite_name()) + "." + test.name();
                if (test.should_run() && !passes(name)) failed += "  " + name + "\n";
            }
        if (!failed.empty()) std::printf("Failed:\n%s", failed.c_str());
        std::exit(failed.empty() ? 0 : 1);
    }
    static bool passes(const std::string& test)
    {
        std::string program = "/proc/self/exe", filter = "--gtest_filter=" + test;
        char* const arguments[]{program.data(), filter.data(), nullptr};
        pid_t process;
        int result = 1;
        // The status is 0 only after a normal exit with code 0, so a crash counts as a failure
        // too.
        return posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) == 0 &&
               waitpid(process, &result, 0) == process && result == 0;
    }
};
}

int main(int count, char** arguments)
{
    testing::InitGoogleMock(&count, arguments);
    testing::UnitTest::GetInstance()->listeners().Append(new Isolation);
    return RUN_ALL_TESTS();
}
