/*
 * Gathers what the interface needs built: the still pictures, the menu font and a movie for each
 * drawing function named below. A movie is drawn only when its product is called: a new builder
 * and the cast go to the drawing function, then the builder writes the file.
 */
#include "studio/Studio.h"
#include "studio/interface/Movies.h"
#include "studio/interface/Pictures.h"

std::vector<Product> interfaceProducts(const std::string& root)
{
    std::vector<Product> products = pictureProducts();
    for (Product& product : menuFontProducts()) products.push_back(std::move(product));

    const auto movie = [&](const std::string& name, std::function<void(MovieBuilder&, const Cast&)> draw) {
        const std::vector<std::string> sources{"studio/draw", "studio/interface", "studio/movie", "platform/movie/movie.fbs",
            "platform/movie/Packing.cpp", "content/roster.json", "content/figures", "platform/figure"};
        // Root and draw are copied, since the product is called after this function has returned.
        products.push_back({"ui/" + name + ".mov", sources, [=](const std::string& path) {
                                MovieBuilder builder;
                                draw(builder, Cast::of(root));
                                builder.write(path);
                            }});
    };
    // Gives drawings that need no fighters the same signature as the others; the cast is still
    // made for them, and then ignored.
    const auto withoutCast = [](void (*draw)(MovieBuilder&)) {
        return [=](MovieBuilder& builder, const Cast&) { draw(builder); };
    };
    movie("common_ui", drawCommonUi);
    movie("fight", withoutCast(drawFight));
    movie("select", withoutCast(drawSelect));
    movie("setting", drawSetting);
    movie("title", drawTitle);
    movie("gameover", withoutCast(drawGameOver));
    movie("howtoplay", drawHowToPlay);
    movie("loading", withoutCast(drawLoading));
    movie("win_ui", withoutCast(drawWinUi));
    return products;
}
