#pragma once
#include "studio/fighter/Content.h"
#include "studio/fighter/Scripts.h"
#include "studio/movie/MovieBuilder.h"

/// Throws std::runtime_error, with file, line and reason, for a label that scripts name and their clip lacks, and for a transform
/// without a next form.
void checkScripts(const MovieBuilder& movie, const Content& content, const Scripts& scripts, const std::string& fighter);
