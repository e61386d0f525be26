#pragma once
#include "platform/core/Geometry.h"
#include <cairo.h>
#include <functional>
#include <string>

/// Writes a PNG file of an area, `scale` pixels a unit; throws std::runtime_error when that fails.
void savePicture(const std::string& path, const Rect& area, double scale, const std::function<void(cairo_t*)>& draw);
