#pragma once
#include "studio/fighter/Storyboard.h"
#include "studio/movie/MovieBuilder.h"

/// Makes a fighter's movie of his file. Throws std::runtime_error, with file, line and reason, for what does not fit together.
void makeFighterMovie(const std::string& root, const Storyboard& board, MovieBuilder& movie);
/// The same for a file of movies/assists/.
void makeAssistMovie(const std::string& root, const Storyboard& board, MovieBuilder& movie);
