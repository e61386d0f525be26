#pragma once
#include <nlohmann/json_fwd.hpp>

/// A record as it stands in the save file.
using SaveObject = nlohmann::json;
