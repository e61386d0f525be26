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
    const std::filesystem::path before = FOLDER / (GetParam() + ".play");
    std::ifstream lines(before);
    Transcript transcript;
    const std::string now = transcript.play(lines);
    if (std::getenv("RECORD")) std::ofstream(before) << now;
    if (now == readTextFile(before)) return;
    std::filesystem::current_path(transcript.folder());         // no path to spell out for the shell
    std::filesystem::copy(before, "before");
    std::ofstream("now") << now;
    std::system("diff -U 2 before now");
    FAIL() << "The game goes another way. Where that is meant, RECORD=1 ./test -R Plays writes it down.";
}
