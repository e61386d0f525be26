#pragma once
#include "platform/core/Ref.h"
#include "platform/display/Image.h"
#include "platform/movie/Movie.h"
#include "platform/sound/Sound.h"
#include <functional>
#include <string>

/// Loads files by their path ("assets/..."). The answer always comes later, between frames, and in the order of asking;
/// it is null, with a line in the trace that says why, when the file is missing or broken.
void loadMovie(const std::string& path, std::function<void(Ref<Movie>)> done);
void loadImage(const std::string& path, std::function<void(Ref<Image>)> done);
void loadSound(const std::string& path, std::function<void(Ref<Sound>)> done);
void loadText(const std::string& path, std::function<void(const std::string*)> done);

/// Called by the stage once a display frame: reads what was asked for and hands it out.
void deliverLoads();
/// Leaves the rest to the next frame after so many milliseconds; without a limit all is there after one frame.
void limitLoading(double milliseconds);
