#pragma once
#include <cairo.h>

/// What every fighter can do, 800 by 600. The button back stands in its upper left corner.
void drawMoveList(cairo_t* c);
