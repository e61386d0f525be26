#pragma once
#include "studio/fighter/Content.h"
#include "studio/fighter/Scripts.h"
#include "studio/movie/MovieBuilder.h"

/// Throws std::runtime_error, with file, line and reason, for the first label or place that a form's scripts name and its clip lacks,
/// and for hit definitions that nothing carries.
void checkScripts(const MovieBuilder& movie, const Content& content, const Scripts& scripts, const std::string& fighter);
