#pragma once
#include "studio/Studio.h"

/// Pictures that the program reads as files: the touch pads, the bars beside the game, the start-up picture and the move list.
std::vector<Product> pictureProducts();
/// The bitmap font of the menus: its page and its descriptor.
std::vector<Product> menuFontProducts();
