#pragma once
#include "studio/Studio.h"
#include <string>
#include <vector>

/// The path of a sound that content/sounds/ describes, such as "snd_ko" or "voice_man_hurt". It is rendered when first asked for
/// in this run; voices come as .ogg, since every fighter carries his own, all others as .wav. `speed` makes it short and high.
/// Throws std::runtime_error when no recipe has that name.
std::string renderedSound(const std::string& root, const std::string& name, double speed = 1);

/// The names of all that it describes.
std::vector<std::string> describedSounds(const std::string& root);

/// Music in bgm/, and in sounds/ what is played by file name.
std::vector<Product> soundProducts(const std::string& root);
