#include "studio/fighter/Faces.h"
#include "studio/fighter/FighterMovie.h"
#include <algorithm>
#include <filesystem>

std::vector<std::string> fighterMovies(const std::string& root)
{
    std::vector<std::string> fighters;
    for (const auto& folder : std::filesystem::directory_iterator(root + "/movies"))
        if (std::filesystem::exists(folder.path() / (folder.path().filename().string() + ".content")))
            fighters.push_back(folder.path().filename());
    std::sort(fighters.begin(), fighters.end());
    return fighters;
}

std::vector<Product> fighterProducts(const std::string& root)
{
    std::vector<Product> products;
    for (const std::string& fighter : fighterMovies(root)) {
        products.push_back({"fighter/" + fighter + ".mov",
            {"movies/" + fighter, "content/figures", "content/roster.json", "content/fighter.template", "studio/draw",
                "studio/drawings", "studio/fighter", "studio/movie", "platform/figure", "platform/movie/movie.fbs"},
            [=](const std::string& path) { makeFighterMovie(root, fighter, path); }});
        for (Product& face : faceProducts(root, fighter)) products.push_back(std::move(face));
    }
    return products;
}
