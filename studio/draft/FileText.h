#pragma once
#include "studio/fighter/Storyboard.h"

/// A fighter's file as its author wrote it, into which the studio puts lines of its own.
class FileText {
public:
    explicit FileText(const std::string& text);
    std::string text() const;

    /// Labels stay, alone on their lines.
    void removeRanges();
    /// An empty one for each child that the form sends off, and for each that its model has.
    void addClips(const Storyboard& board, size_t form);
    void addFaces(const Storyboard& board, size_t form);
    void addShot(size_t form, const std::string& child, const Drawing& drawing);
    /// Each before the cues that happen on its frames.
    void addRanges(size_t form, const Timeline& timeline, const std::vector<Entry>& ranges);

private:
    /// The lines from one `form` or `clip` to the next.
    struct Block {
        int form;                       ///< -1 before the first
        std::string clip;               ///< with its frame, "twin@495"; empty for the form itself
        std::vector<std::string> lines;
    };
    Block* find(size_t form, const std::string& clip);
    void addBehindTables(size_t form, const std::string& line);

    std::vector<Block> blocks_;
};
