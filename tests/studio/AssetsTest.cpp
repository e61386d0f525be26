/*
 * Checks which assets a build makes again after a change, and how mistakes in the content are
 * told. Most tests work on a ProjectCopy: a first build fills it and leaves fingerprints, then
 * something is changed, and the next build returns the set of outputs it made. The makers are
 * replaced by ones that create empty files, so only the decision to make is tested. That first
 * build matters, because later results are read as differences from it.
 */
#include "harness/Game.h"
#include "platform/files/Files.h"
#include "studio/Assets.h"
#include "studio/Fingerprints.h"
#include "studio/world/Configuration.h"
#include <fstream>
#include <gmock/gmock.h>
#include <mutex>
#include <set>

namespace {
/// A copy of the project's sources, in which the studio only tells what it would make.
struct ProjectCopy {
    ProjectCopy()
    {
        for (const std::string folder : {"content", "movies", "platform", "src", "studio"})
            std::filesystem::copy(PROJECT_FOLDER "/" + folder, root / folder, std::filesystem::copy_options::recursive);
    }
    ~ProjectCopy() { std::filesystem::remove_all(root); }

    // Replaces only the first occurrence, and from must occur, or replace() throws. The file is
    // read to its end before it is opened for writing, which empties it.
    void edit(const std::string& file, const std::string& from, const std::string& to) const
    {
        std::string text = readTextFile(root / file);
        std::ofstream(root / file) << text.replace(text.find(from), from.size(), to);
    }
    /// As if the studio had been compiled anew since the last build.
    void replaceStudio() const
    {
        const std::string text = readTextFile(root / "assets/.fingerprints");
        // Puts 0 in place of the first line and keeps the rest from its line break on: "abc", then
        // "xyz", becomes "0", then "xyz".
        std::ofstream(root / "assets/.fingerprints") << 0 << text.substr(text.find('\n'));
    }
    /// As if the last build had been ended before it was done.
    void breakOff() const { std::ofstream(root / "assets/.fingerprints") << printsMeanwhile; }
    // Returns the outputs that this build made, an empty set when all were up to date.
    std::set<std::string> build()
    {
        std::set<std::string> made;
        std::mutex mutex;
        std::vector<Product> products = allProducts(root);
        for (Product& product : products) {
            // Keeps references to product and to the locals here, so the list must not grow and
            // the makers must not be called after build() returns.
            product.make = [&](const std::string& path) {
                // Guards made and printsMeanwhile should makers run on several threads.
                const std::lock_guard lock(mutex);
                // Braces are needed: with parentheses this would declare a variable called path.
                std::ofstream{path};
                made.insert(product.output);
                // The fingerprints as they stand in the middle of the build. The last such reading
                // is what breakOff() writes back.
                printsMeanwhile = readTextFile(root / "assets/.fingerprints");
            };
            // The result differs by its length: rules of 1 give one byte, rules of 2 give two.
            // Products without a sketch are left without one.
            if (product.sketch) product.sketch = [this] { return std::vector<std::byte>(rules); };
        }
        EXPECT_TRUE(makeAssets(root, root / "assets", products));
        return made;
    }

    int rules = 1;                      ///< what the game's rules make of every fighter
    std::string printsMeanwhile;
    const std::filesystem::path root = freshFolder();
};
}

TEST(Assets, AreThoseOfTheSourcesAsTheyStand)
{
    Fingerprints fingerprints(PROJECT_FOLDER, programFolder() / "assets/.fingerprints");
    // Stops at the first product whose sources have changed since it was made, and names it.
    for (const Product& product : allProducts(PROJECT_FOLDER)) ASSERT_TRUE(fingerprints.match(product)) << product.output;
}

TEST(Assets, FollowAnEditAndStayWhereItDoesNotReach)
{
    // For each edit, the outputs under made must be made again and those under kept must not;
    // others may go either way. An added empty line is enough to count as an edit.
    const struct {
        std::string file, from, to;
        std::vector<std::string> made, kept;
    } edits[]{
        {"content/roster.json", R"("M206": {"en": ")", R"("M206": {"en": "OLD )",
            {"fighter/M206.mov", "face/m206_big.png", "assist/M217.mov", "config/fighter.xml", "ui/common_ui.mov"},
            {"fighter/M009.mov", "face/m009_big.png", "assist/M169.mov"}},
        {"movies/M005.fighter", "speed=", "speed=1", {"fighter/M005.mov", "fighter/M024.mov"}, {"fighter/M009.mov"}},
        {"movies/M002.cpp", "\n", "\n\n", {"fighter/M002.mov"}, {"fighter/M009.mov"}},
        {"content/fighter.template", "\n", "\n\n", {"fighter/M009.mov"}, {"face/m009.png"}},
        {"content/figures/shapes.json", "1", "2", {"fighter/M009.mov", "face/m009.png", "ui/title.mov"}, {"effect.mov"}},
        {"content/sounds/voices.txt", "1", "2", {"fighter/M009.mov"}, {"bgm/op.ogg"}},
        {"content/sounds/blows.txt", "1", "2", {"effect.mov"}, {"fighter/M009.mov"}},
        {"content/music/op.abc", "1", "2", {"bgm/op.ogg"}, {"bgm/back.ogg"}},
        {"content/arcade.json", "1", "2", {"config/mission.xml"}, {"fighter/M009.mov"}},
        {"studio/drawings/things/Tools.cpp", "1", "2", {"fighter/M009.mov"}, {"map/ring.mov"}},
        {"studio/world/maps/Ring.cpp", "1", "2", {"map/ring.mov", "map/ring.png"}, {"map/lake.mov"}},
        {"studio/world/Scenery.h", "\n", "\n\n", {"map/lake.mov"}, {"fighter/M009.mov"}},
        {"studio/draw/Ui.h", "1", "2", {"ui/title.mov", "effect.mov"}, {"bgm/op.ogg"}}};

    ProjectCopy project;
    project.build();
    // Nothing was changed in between, so nothing may be made. If this fails, the results below say
    // little.
    EXPECT_THAT(project.build(), testing::IsEmpty());
    // Edits are not undone but pile up. Each is followed by its own build, so a result still
    // belongs to the latest edit alone.
    for (const auto& edit : edits) {
        project.edit(edit.file, edit.from, edit.to);
        const std::set<std::string> made = project.build();
        for (const std::string& output : edit.made) EXPECT_TRUE(made.contains(output)) << edit.file << " misses " << output;
        for (const std::string& output : edit.kept) EXPECT_FALSE(made.contains(output)) << edit.file << " makes " << output;
    }
}

TEST(Assets, AreMadeAgainOfASourceThatWasSavedDuringTheBuild)
{
    ProjectCopy project;
    project.build();
    const auto buildStart = std::filesystem::last_write_time(programFolder() / "build_start");
    // The content stays as it was, so only the time of the file can cause the new making.
    std::filesystem::last_write_time(project.root / "studio/world/Maps.cpp", buildStart);       // the next one starts after it
    const std::set<std::string> made = project.build();
    EXPECT_THAT(made, testing::IsSupersetOf({"map/ring.mov", "config/map.xml"}));
    EXPECT_FALSE(made.contains("fighter/M009.mov"));
    // One more build is enough to settle it; the source must not be made from again and again.
    EXPECT_THAT(project.build(), testing::IsEmpty());
}

TEST(Assets, AreMadeAnewAfterABuildThatWasBrokenOff)
{
    ProjectCopy project;
    project.build();
    project.edit("movies/M009.fighter", "speed=", "speed=1");
    project.build();
    project.breakOff();
    // The source is back to what the first build saw, but the output was made from the edited one.
    // Had the broken-off build left the old fingerprint in place, it would match, and the wrong
    // output would stay.
    project.edit("movies/M009.fighter", "speed=1", "speed=");
    EXPECT_TRUE(project.build().contains("fighter/M009.mov"));
}

TEST(Assets, AreMadeAnewByAnotherStudioWhereItsRulesDiffer)
{
    ProjectCopy project;
    project.build();
    project.replaceStudio();
    // Another studio alone is no reason to make anything, as long as the sketches come out the
    // same.
    EXPECT_THAT(project.build(), testing::IsEmpty());
    project.replaceStudio();
    // Now the sketches differ, so the fighters and assists must be made again, while the map must
    // not.
    project.rules = 2;
    const std::set<std::string> made = project.build();
    EXPECT_THAT(made, testing::IsSupersetOf({"fighter/M009.mov", "assist/M217.mov"}));
    EXPECT_FALSE(made.contains("map/ring.mov"));
}

TEST(Assets, TellAMistakeInContentOnceWithItsLine)
{
    // The reason follows directly after the file's name in the message, so the line number is
    // checked with it.
    const struct {
        std::string file, from, to, reason;
    } mistakes[]{
        {"content/figures/poses.json", "}", "}}", ": [json.exception.parse_error.101] parse error at line 2"},
        {"content/roster.json", R"("theme": "dust")", R"("theme": "dusk")",
            R"(:2: there is no theme "dusk"; did you mean "dust"?)"},
        {"content/fighter.template", "guard_end", "gard_end",
            R"(:13: there is no movement "gard_end"; did you mean "guard_end"?)"},
        {"content/fighter.template", "ends        idle", "ends        idel",
            R"(:19: there is no cue "idel"; did you mean "idle"?)"},
        {"content/arcade.json", "terraces", "terrace", R"(:8: there is no stage "terrace"; did you mean "terraces"?)"},
        {"content/arcade.json", "M136", "M1366", R"(:9: there is no fighter "M1366"; did you mean "M136"?)"},
        {"content/arcade.json", "1.25]", "\"much\"]", ":2: [json.exception.type_error.302] type must be number"},
        {"content/arcade.json", "\"ladders\": [", "\"ladders\": [], \"old\": [", ":5: there is no ladder"},
        {"content/tunes.json", "fight_duel", "fight_dual", R"(:3: there is no tune "fight_dual"; did you mean "fight_duel"?)"},
        {"content/tunes.json", "fire", "fyre", R"(:5: there is no fighter or theme "fyre"; did you mean "fire"?)"},
    };
    const ProjectCopy project;
    for (const auto& [file, from, to, reason] : mistakes) {             // the cast's first: once read, it is kept
        project.edit(file, from, to);
        testing::internal::CaptureStderr();
        // A mistake in the template comes to light only when fighters are made; the others are
        // found by the configuration.
        const bool ofFighters = file.ends_with(".template");
        const auto products = ofFighters ? fighterProducts(project.root) : configurationProducts(project.root);
        EXPECT_FALSE(makeAssets(project.root, project.root / "assets", products));
        const std::string told = testing::internal::GetCapturedStderr();
        EXPECT_THAT(told, testing::HasSubstr(file + reason));
        // One line in all, even where several products depend on the faulty file.
        EXPECT_EQ(std::ranges::count(told, '\n'), 1) << told;
        // Undoes the edit for the next case. As edit() takes the first occurrence, to must not
        // stand anywhere before the changed place.
        project.edit(file, to, from);
    }
}
