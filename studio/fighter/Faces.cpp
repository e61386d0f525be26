/*
 * Describes each face as a product: a file name, the sources it depends on, and a function that
 * paints it to a given path. The faces differ only in size, portrait style and outline, which
 * stand in one table.
 */
#include "studio/fighter/Faces.h"
#include "studio/draw/Figure.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include <algorithm>

std::vector<Product> faceProducts(const std::string& root, const std::string& fighter)
{
    struct Face {
        const char* ending;
        int width, height;
        PortraitStyle style;
        std::vector<Point> cut; ///< what shows of the picture
    };
    static const Face faces[]{{"", 46, 46, {.zoom = 3.5, .x = .54, .y = .56}, ui::leaning({0, 0, 46, 46}, 0)},
        {"_big", 238, 238, {}, ui::leaning({0, 0, 238, 238}, 0)},
        {"_bar", 102, 64, {.zoom = 2.7, .x = .54, .y = .56}, ui::barFace}};
    // Only the file name is in lower case, "M7" giving "face/m7_big.png"; the roster and the cast
    // are asked for the id as it was given.
    std::string name = fighter;
    std::transform(name.begin(), name.end(), name.begin(), ::tolower);
    std::vector<Product> products;
    for (const Face& face : faces)
        products.push_back({"face/" + name + face.ending + ".png",
            {"content/figures/shapes.json", rosterEntry(fighter), "studio/draw", "studio/fighter/Faces.cpp", "platform/figure"},
            [=](const std::string& path) {
                // The outer function holds copies of the ids and of its table row, so it can run
                // after faceProducts has returned.
                savePicture(path, {0, 0, double(face.width), double(face.height)}, 1, [&](cairo_t* c) {
                    // The outline must become the clip before the portrait is painted, as cairo
                    // clips only what is drawn afterwards.
                    ui::outline(c, face.cut);
                    cairo_clip(c);
                    portrait(c, Cast::of(root).fighter(fighter).forms[0], face.width, face.height, face.style);
                });
            }});
    return products;
}
