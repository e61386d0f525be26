#include "studio/Studio.h"
#include "studio/fighter/ActSheet.h"
#include "studio/fighter/DrawingSheet.h"
#include "studio/fighter/Sheet.h"
#include "studio/interface/ShowClip.h"
#include <algorithm>
#include <cstdio>
#include <stdexcept>

int studioCommand(const std::vector<std::string>& words)
{
    const std::string root = ".", command = words.empty() ? "" : words[0];
    if (command == "sheet" && (words.size() == 3 || (words.size() == 4 && words[3] == "--boxes"))) {
        drawSheet(root, words[1], words[2], words.size() == 4);
        return 0;
    }
    if (command == "drawings" && words.size() >= 2) {
        drawDrawings(root, words[1], {words.begin() + 2, words.end()});
        return 0;
    }
    if (command == "acts" && words.size() > 2) {
        drawActs(root, std::span(words).subspan(2), words[1]);
        return 0;
    }
    if (command == "picture" && words.size() == 5) {
        showClip(words[1], words[2], std::stoi(words[3]), words[4]);
        return 0;
    }
    throw std::runtime_error("usage, in the project's folder:\n"
                             "  studio PROJECT ASSETS             make all content that is out of date\n"
                             "  studio draft M010                 print a first content file, read off the movie's scripts\n"
                             "  studio sheet M010 out.png [--boxes]   draw every sequence of a movie, with its boxes\n"
                             "  studio drawings out.png [M010] [bell circles.owl:20 ...]   draw drawings with their boxes\n"
                             "  studio acts out.png M009:jab M019:jab   draw how fighters do movements\n"
                             "  studio picture build/assets/ui/title.mov stg_title 50 out.png   show a clip as the game does");
}
