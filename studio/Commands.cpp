/*
 * Turns the words of a command line into one call of a studio tool and an exit status.
 * studioCommand() compares the first word and the number of words with one command after another.
 * For try and tournament a false result becomes 1; the others return 0 unless something throws.
 * What fits no command ends in the usage text.
 */
#include "platform/files/Files.h"
#include "studio/Studio.h"
#include "studio/draft/Draft.h"
#include "studio/fighter/ActSheet.h"
#include "studio/fighter/DrawingSheet.h"
#include "studio/fighter/Sheet.h"
#include "studio/interface/ShowClip.h"
#include "studio/play/Play.h"
#include <stdexcept>

static void draftFiles(const std::string& root, std::span<const std::string> fighters, bool anew)
{
    Trial trial(root);
    for (const std::string& fighter : fighters) {
        const std::string file = root + "/" + Storyboard::fileOf(fighter);
        // The draft is finished before writeFile() begins: when draftFighter() throws, this file
        // stays as it was, while those of the fighters before it are already written.
        writeFile(file, draftFighter(trial, root, fighter, readTextFile(file), anew));
    }
}

int studioCommand(const std::vector<std::string>& words)
{
    const std::string root = ".", command = words.empty() ? "" : words[0];
    // Adds 1 to skip the command, or 0 when there are no words, so that the start does not pass
    // the end.
    std::vector<std::string> fighters(words.begin() + !words.empty(), words.end());
    // erase() gives the number removed, so the flag may stand anywhere: draft --anew M010 leaves
    // M010 as the one fighter and makes anew true.
    const bool anew = std::erase(fighters, "--anew");
    if (command == "draft" && !fighters.empty()) return draftFiles(root, fighters, anew), 0;
    if (command == "try" && !fighters.empty()) return tryFighters(root, fighters) ? 0 : 1;
    if (command == "tournament" && !fighters.empty()) return holdTournament(root, fighters) ? 0 : 1;
    if (command == "film" && words.size() == 3) return filmFighter(root, words[1], words[2]), 0;
    // A fourth word other than --boxes leads to the usage text.
    if (command == "sheet" && (words.size() == 3 || (words.size() == 4 && words[3] == "--boxes"))) {
        drawSheet(root, words[1], words[2], words.size() == 4);
        return 0;
    }
    if (command == "drawings" && words.size() >= 2) {
        drawDrawings(root, words[1], {words.begin() + 2, words.end()});
        return 0;
    }
    // The output file comes first here, so that one or more movements can follow it.
    if (command == "acts" && words.size() > 2) {
        drawActs(root, std::span(words).subspan(2), words[1]);
        return 0;
    }
    if (command == "picture" && words.size() == 5) {
        // stoi() throws when the word does not begin with a number.
        showClip(words[1], words[2], std::stoi(words[3]), words[4]);
        return 0;
    }
    throw std::runtime_error("usage, in the project's folder:\n"
                             "  studio PROJECT ASSETS             make all content that is out of date\n"
                             "  studio draft [--anew] M010 ...    complete fighters' files: frames, movements, blows, drawings\n"
                             "  studio try M010 ...               play all that they can do, and tell what fails\n"
                             "  studio tournament M010 ...        let the computer play them against the cast\n"
                             "  studio film M010 out.png          show supers and skills as the game does; M010/2: of form 2\n"
                             "  studio sheet M010 out.png [--boxes]   draw every sequence of a movie, with its boxes\n"
                             "  studio drawings out.png [M010] [bell circles.owl:20 ...]   draw drawings with their boxes\n"
                             "  studio acts out.png M009:jab M019:jab   draw how fighters do movements\n"
                             "  studio picture build/assets/ui/title.mov stg_title 50 out.png   show a clip as the game does");
}
