#pragma once
#include <flatbuffers/string.h>
#include <string_view>

/// A text of a movie file; empty where the file has none.
inline std::string_view text(const flatbuffers::String* string) { return string ? string->string_view() : std::string_view(); }
