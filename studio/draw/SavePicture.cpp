/*
 * Renders what a callback draws into a PNG file, mapping `area`, in drawing units, to an image of
 * `scale` pixels per unit.
 */
#include "studio/draw/SavePicture.h"
#include <cmath>
#include <stdexcept>

void savePicture(const std::string& path, const Rect& area, double scale, const std::function<void(cairo_t*)>& draw)
{
    cairo_surface_t* surface = cairo_image_surface_create(
        CAIRO_FORMAT_ARGB32, int(std::lround(area.width * scale)), int(std::lround(area.height * scale)));
    cairo_t* c = cairo_create(surface);
    cairo_scale(c, scale, scale);
    cairo_translate(c, -area.x, -area.y);
    draw(c);
    // cairo keeps the first error of a context, so one look after drawing is enough. It must be
    // read before the context is destroyed.
    cairo_status_t status = cairo_status(c);
    cairo_destroy(c);
    if (status == CAIRO_STATUS_SUCCESS) status = cairo_surface_write_to_png(surface, path.c_str());
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}
