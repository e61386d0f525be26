// Whole stretches of the game, compared line by line with what came of the same keys before: see Transcript.h.
// RECORD=1 ./test -R Plays writes them anew when a change is meant: read the difference before you keep it.
#include "platform/files/Files.h"
#include "plays/Transcript.h"
#include <fstream>
#include <gtest/gtest.h>

namespace {
const std::filesystem::path FOLDER = PROJECT_FOLDER "/tests/plays";

std::vector<std::string> plays()
{
    std::vector<std::string> names;
    for (const auto& file : std::filesystem::directory_iterator(FOLDER))
        if (file.path().extension() == ".play") names.push_back(file.path().stem());
    std::ranges::sort(names);
    return names;
}

struct Plays : testing::TestWithParam<std::string> { };
INSTANTIATE_TEST_SUITE_P(, Plays, testing::ValuesIn(plays()), [](const auto& play) { return play.param; });
}

TEST_P(Plays, GoAsBefore)
{
    const std::filesystem::path file = FOLDER / (GetParam() + ".play");
    const std::string before = readText(file);
    std::istringstream lines(before);
    const std::string now = Transcript().play(lines);
    if (std::getenv("RECORD")) std::ofstream(file) << now;
    else EXPECT_EQ(now, before);
}
