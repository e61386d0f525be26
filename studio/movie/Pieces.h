#pragma once
#include "platform/draw/Pixels.h"
#include "platform/movie/movie_generated.h"
#include <vector>

/// A large picture's parts that show something, those that cover all below them apart from the others. None for what is drawn
/// just as well in one.
std::vector<file::Piece> piecesOf(const Pixels& picture);
