#include "studio/fighter/Template.h"
#include <cstdlib>
#include <fstream>
#include <sstream>
#include <stdexcept>

Template::Template(const std::string& root)
{
    const std::string path = root + "/content/fighter.template";
    std::ifstream file(path);
    if (!file) throw std::runtime_error(path + ": no such file");
    for (std::string line; std::getline(file, line);) {
        std::istringstream words(line.substr(0, line.find('#')));
        std::string label, frames, move;
        if (!(words >> label)) continue;
        if (label == "ends") std::getline(words >> std::ws, sequences.back().ending);
        else if (label == "moves") std::getline(words >> sequences.back().motionFrames >> std::ws, sequences.back().motion);
        else if (words >> frames >> move) sequences.push_back({label, std::atoi(frames.c_str()), move});
    }
}

const Template::Sequence* Template::find(const std::string& label) const
{
    for (const Sequence& sequence : sequences)
        if (sequence.label == label) return &sequence;
    return nullptr;
}
