#pragma once
#include "platform/movie/Movie.h"
#include <string>
#include <vector>

/// Something that code counts on to find in a movie, and what it counts on inside that.
struct MoviePart {
    enum Kind {
        ANY,                    ///< whatever can be shown
        HOLDER,                 ///< a clip or a container
        CLIP,
        TEXT,
        PICTURE,
        LABEL,
        SCRIPT,                 ///< the class of the clip's frame scripts
    };
    Kind kind;
    std::string name;
    std::vector<MoviePart> parts = {};
    int first = 1, last = 0;    ///< the frames of its parent through which it has to stand; 0: to the end

    /// Takes this for a symbol or picture of the movie. Throws std::runtime_error that names the file and what it lacks.
    void check(const Movie& movie, const std::string& file) const;
};
