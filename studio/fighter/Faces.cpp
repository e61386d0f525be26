#include "studio/fighter/Faces.h"
#include "studio/draw/Figure.h"
#include "studio/draw/Ui.h"
#include <algorithm>
#include <stdexcept>

/// `cut` is what shows of the picture.
static void writePortrait(const std::string& path, const Look& look, int width, int height, const PortraitStyle& style, const std::vector<Point>& cut)
{
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    cairo_t* c = cairo_create(surface);
    ui::outline(c, cut);
    cairo_clip(c);
    portrait(c, look, width, height, style);
    cairo_destroy(c);
    const cairo_status_t status = cairo_surface_write_to_png(surface, path.c_str());
    cairo_surface_destroy(surface);
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}

std::vector<Product> faceProducts(const std::string& root, const std::string& fighter)
{
    struct Face {
        const char* ending;
        int width, height;
        PortraitStyle style;
        std::vector<Point> cut;
    };
    static const Face faces[]{{"", 46, 46, {.zoom = 3.5, .x = .54, .y = .56}, ui::leaning({0, 0, 46, 46}, 0)},
        {"_big", 238, 238, {}, ui::leaning({0, 0, 238, 238}, 0)},
        {"_bar", 102, 64, {.zoom = 2.7, .x = .54, .y = .56}, ui::barFace}};
    std::string name = fighter;
    std::transform(name.begin(), name.end(), name.begin(), ::tolower);
    std::vector<Product> products;
    for (const Face& face : faces)
        products.push_back({"face/" + name + face.ending + ".png", {"content/figures/shapes.json", "content/roster.json", "studio/draw", "studio/fighter/Faces.cpp"},
            [=](const std::string& path) {
                writePortrait(path, Cast::of(root).fighter(fighter).forms[0], face.width, face.height, face.style, face.cut);
            }});
    return products;
}
