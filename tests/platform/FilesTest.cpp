/*
 * Checks loading and storing against real files in a fresh folder. The fixture gathers traced
 * lines in one string, and the loaders answer through callbacks that run only while the stage
 * advances, so a test asks first, advances, then compares what was heard. Stored texts are read
 * back directly, also after a write that fails in a child process and while two threads write the
 * same name.
 */
#include "harness/Game.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include "platform/files/Loader.h"
#include "platform/files/Storage.h"
#include <SDL_image.h>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <thread>

namespace {
class Files : public testing::Test {
protected:
    void SetUp() override
    {
        traceTo([this](std::string_view line) { traced += std::string(line) + "\n"; });
    }
    void TearDown() override
    {
        // The listener set in SetUp holds this fixture, so it has to go before the fixture does.
        traceTo({});
        std::filesystem::remove_all(folder);
    }
    std::string write(const std::string& name, const std::string& content)
    {
        // The stream is a temporary: it closes at the end of this statement, so the content is on
        // disk before the path is handed out.
        std::ofstream(folder / name, std::ios::binary) << content;
        return folder / name;
    }
    const std::filesystem::path folder = freshFolder();
    std::string traced;
};
}

TEST_F(Files, AnswersComeLaterAndInOrder)
{
    const std::string text = write("a.txt", "hello"), missing = folder / "none";
    const std::string picture = folder / "a.png";
    // In memory the bytes are ff 00 00 80 on a little-endian machine: full red, alpha 128. The
    // loaded pixel is expected as 0x80000080, with red multiplied by alpha: 255 * 128 / 255 = 128.
    uint32_t halfClearRed = 0x800000ff;
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(&halfClearRed, 1, 1, 32, 4, SDL_PIXELFORMAT_RGBA32);
    IMG_SavePNG(surface, picture.c_str());
    SDL_FreeSurface(surface);
    std::string heard;
    loadText(text, [&](const std::string* answer) {
        heard += answer ? *answer : "nothing";
        loadText(text, [&](const std::string* again) { heard += again ? " again" : " nothing"; });
        heard += ",";                                   // not answered inside the call
    });
    loadImage(picture, [&](Ref<Image> image) {
        ASSERT_TRUE(image);
        EXPECT_EQ(image->pixels(), std::vector<uint32_t>{0x80000080});
        heard += " picture";
        // The answer for the missing file is queued behind this one and must still arrive.
        throw std::runtime_error("listener");
    });
    loadText(missing, [&](const std::string* answer) { heard += answer ? " ?" : " missing"; });
    EXPECT_EQ(heard, "");
    // One frame isn't enough: the inner loadText is asked for while answers are being given, so "
    // again" comes last.
    for (int i = 0; i < 3; ++i) Stage::I().advance();
    EXPECT_EQ(heard, "hello, picture missing again");
    EXPECT_NE(traced.find(missing), std::string::npos);
}

TEST_F(Files, BrokenFilesAreNoAnswerAndOneLineInTheTrace)
{
    const std::string noise = write("noise", "this is none of them");
    int answers = 0;
    loadImage(noise, [&](Ref<Image> image) { answers += !image; });
    loadSound(noise, [&](Ref<Sound> sound) { answers += !sound; });
    loadMovie(noise, [&](Ref<Movie> movie) { answers += !movie; });
    Stage::I().advance();
    EXPECT_EQ(answers, 3);
    // The fixture ends each traced line with one line break, so three breaks mean one line for
    // each broken file.
    EXPECT_EQ(std::count(traced.begin(), traced.end(), '\n'), 3) << traced;
}

TEST_F(Files, AFailedWriteKeepsTheOldText)
{
    setStorageFolder(folder);
    EXPECT_EQ(readStored("save"), std::nullopt);
    EXPECT_TRUE(writeStored("save", "百钟"));
    EXPECT_EQ(readStored("save"), "百钟");
    const auto onAFullDisk = [] {
        // Ignored, the signal no longer kills the process, and a write past the 4 bytes fails with
        // an error instead. The limit stays in the child that EXPECT_EXIT starts.
        std::signal(SIGXFSZ, SIG_IGN);
        const rlimit room{4, 4};
        setrlimit(RLIMIT_FSIZE, &room);
        // The result becomes the exit code: false is 0, which is what the parent expects.
        _exit(writeStored("save", "too long"));
    };
    EXPECT_EXIT(onAFullDisk(), testing::ExitedWithCode(false), "");
    EXPECT_EQ(readStored("save"), "百钟");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1) << "half a file is left";
    EXPECT_FALSE(writeStored("../save", "outside"));
    EXPECT_FALSE(std::filesystem::exists(folder.parent_path() / "save"));
}

TEST_F(Files, TwoWhoSaveAtOnceLeaveOneWholeText)
{
    setStorageFolder(folder);
    // The lengths differ widely, so a mixture or a cut text equals neither of the two.
    const std::string texts[]{std::string(50000, 'a'), std::string(300, 'b')};
    const auto save = [&texts](const std::string& text) {
        for (int i = 0; i < 40; ++i) {
            ASSERT_TRUE(writeStored("save", text));
            const auto saved = readStored("save");
            ASSERT_TRUE(saved == texts[0] || saved == texts[1]);
        }
    };
    // Both threads are joined when they go out of scope, before TearDown removes the folder and
    // before the texts they refer to are gone.
    const std::jthread one(save, texts[0]), other(save, texts[1]);
}
