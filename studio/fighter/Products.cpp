#include "studio/fighter/Faces.h"
#include "studio/fighter/FighterMovie.h"
#include "studio/fighter/ScriptCheck.h"
#include <algorithm>
#include <filesystem>
#include <fstream>

/// The names of the files of movies/ with that ending, in order.
static std::vector<std::string> moviesWith(const std::string& root, const char* ending)
{
    std::vector<std::string> names;
    for (const auto& file : std::filesystem::directory_iterator(root + "/movies"))
        if (file.path().extension() == ending) names.push_back(file.path().stem());
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> fighterMovies(const std::string& root) { return moviesWith(root, ".fighter"); }

/// When the game's cues change, all files are checked again; nothing has to be drawn anew for that.
static Product check(const std::string& root)
{
    Product product{"fighter/.checked", {"src/fighter"}, [=](const std::string& path) {
        for (const std::string& fighter : fighterMovies(root)) checkScripts(root, Storyboard(root, fighter));
        std::ofstream{path};
    }};
    for (const std::string& behaviour : moviesWith(root, ".cpp")) product.sources.push_back("movies/" + behaviour + ".cpp");
    return product;
}

std::vector<Product> fighterProducts(const std::string& root)
{
    std::vector<Product> products{check(root)};
    for (const std::string& fighter : fighterMovies(root)) {
        std::vector<std::string> sources{"content/figures", "content/roster.json", "content/fighter.template", "studio/draw",
            "studio/drawings", "studio/fighter", "studio/movie", "platform/figure", "platform/movie/movie.fbs"};
        for (const std::filesystem::path file : Storyboard::filesOf(root, fighter)) {
            sources.push_back(file);
            const auto behaviour = std::filesystem::path(file).replace_extension(".cpp");
            if (std::filesystem::exists(root / behaviour)) sources.push_back(behaviour);
        }
        products.push_back({"fighter/" + fighter + ".mov", sources, [=](const std::string& path) {
            MovieBuilder movie;
            makeFighterMovie(root, Storyboard(root, fighter), movie);
            movie.write(path);
        }});
        for (Product& face : faceProducts(root, fighter)) products.push_back(std::move(face));
    }
    return products;
}
