/*
 * Compares a tree of expected parts with a loaded movie. check() finds the outermost part by name,
 * then checkInside() goes down level by level, and the first lack ends it with an exception. The
 * message carries the way to it, such as: assets/ui/select.mov/select_item_mc has no label
 * "select".
 */
#include "utils/MoviePart.h"
#include "platform/movie/Symbol.h"
#include "platform/movie/movie_generated.h"
#include <algorithm>
#include <stdexcept>

namespace {
bool isOfKind(const TimelineChild& child, MoviePart::Kind kind)
{
    switch (kind) {
    case MoviePart::HOLDER: return child.symbol || child.data->kind() == file::Kind::Container;
    case MoviePart::CLIP: return child.symbol;
    case MoviePart::TEXT: return child.data->kind() == file::Kind::Text;
    case MoviePart::PICTURE: return child.picture;
    // ANY ends here; labels and scripts are dealt with before this is called.
    default: return true;
    }
}

[[noreturn]] void lacks(const std::string& path, const MoviePart& part)
{
    // Indexed by Kind, so the order has to follow the enum.
    constexpr const char* kinds[]{"part", "container", "clip", "text", "picture", "label", "script"};
    throw std::runtime_error(path + " has no " + kinds[part.kind] + " \"" + part.name + "\"");
}

/// `symbol` is null inside a container, which has neither frames nor labels.
void checkInside(const MoviePart& whole, const Symbol* symbol, const std::vector<TimelineChild>& children, std::string path)
{
    // The path is a copy for each level, so siblings do not see each other's additions.
    path += "/" + whole.name;
    for (const MoviePart& part : whole.parts) {
        if (part.kind == MoviePart::LABEL) {
            // Reads the symbol without a test: labels and scripts may be listed only for what is a
            // clip in the movie.
            if (!symbol->frameOf(part.name)) lacks(path, part);
        } else if (part.kind == MoviePart::SCRIPT) {
            if (flatbuffers::GetString(symbol->data->script()) != part.name) lacks(path, part);
        } else {
            // One child has to cover the whole span by itself. For frames 200 to 210, a child from
            // 190 to 220 passes and one from 205 does not. Inside a container the name alone
            // decides.
            const auto child = std::ranges::find_if(children, [&](const TimelineChild& child) {
                if (child.name != part.name) return false;
                return !symbol || (child.first <= part.first && child.last >= (part.last ? part.last : symbol->frames));
            });
            if (child == children.end() || !isOfKind(*child, part.kind)) lacks(path, part);
            checkInside(part, child->symbol, child->symbol ? child->symbol->children : child->children, path);
        }
    }
}
}

void MoviePart::check(const Movie& movie, const std::string& file) const
{
    const Symbol* symbol = movie.symbol(name);
    if (kind == PICTURE ? !movie.picture(name) : !symbol) lacks(file, *this);
    if (symbol) checkInside(*this, symbol, symbol->children, file);
}
