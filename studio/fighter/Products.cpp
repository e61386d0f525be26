/*
 * Lists what has to be built for the fighters and assists: a check of the fighters' cues, a movie
 * for each fighter and assist, and the fighters' faces. A product names its output, the sources it
 * depends on and a function that makes it; a movie can also be sketched. These functions keep
 * copies of root and name and read the storyboard when they run, so they work after the list has
 * been made.
 */
#include "platform/files/Files.h"
#include "studio/fighter/Faces.h"
#include "studio/fighter/FighterMovie.h"
#include "studio/fighter/ScriptCheck.h"
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>

/// The names of the fighters' files in that folder, in order.
static std::vector<std::string> moviesIn(const std::string& folder)
{
    std::vector<std::string> names;
    // Looks into this folder only, so movies/assists doesn't mix with the fighters.
    for (const auto& file : std::filesystem::directory_iterator(folder))
        if (file.path().extension() == ".fighter") names.push_back(file.path().stem());
    // Folders are listed in no fixed order, so sorting keeps the products in the same order from
    // run to run.
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> fighterMovies(const std::string& root) { return moviesIn(root + "/movies"); }

/// When the sounds change that cues can name, all files are checked again; nothing has to be drawn anew for that.
static Product check(const std::string& root)
{
    return {"fighter/.checked", {"content/cries.txt", "content/sounds"}, [=](const std::string& path) {
        for (const std::string& fighter : fighterMovies(root)) checkScripts(root, Storyboard(root, fighter));
        // Reached only when no check has thrown; the empty file marks that they passed.
        std::ofstream{path};
    }};
}

/// Whose entry of the roster the movie shows. The file is only skimmed: its mistakes are told when the movie is made.
static std::string shownIn(const std::string& root, const std::string& name)
{
    // Without a look line a movie shows the entry of its own name. Just the first word of a line
    // is compared, and the last look line wins.
    std::string shown = name;
    std::istringstream text(readTextFile(root + "/" + Storyboard::fileOf(name)));
    for (std::string word, rest; text >> word; std::getline(text, rest))
        if (word == "look") text >> shown;
    return shown;
}

static Product movieOf(const std::string& root, const std::string& name, const std::string& output)
{
    std::vector<std::string> sources{"content/figures", rosterEntry(shownIn(root, name)), "content/fighter.template",
        "content/sounds/voices.txt", "studio/draw", "studio/drawings", "studio/fighter/FighterMovie.cpp",
        "studio/fighter/FigureParts.cpp", "studio/movie", "studio/sound",
        "platform/figure", "platform/movie/movie.fbs", "platform/movie/Packing.cpp"};
    // A storyboard file may have a .cpp of the same name beside it, which counts as a source only
    // if it exists.
    for (const std::filesystem::path file : Storyboard::filesOf(root, name)) {
        sources.push_back(file);
        const auto behaviour = std::filesystem::path(file).replace_extension(".cpp");
        if (std::filesystem::exists(root / behaviour)) sources.push_back(behaviour);
    }
    const auto build = [=](MovieBuilder& movie) {
        const Storyboard board(root, name);
        (board.isAssist() ? makeAssistMovie : makeFighterMovie)(root, board, movie);
    };
    const auto make = [=](const std::string& path) {
        MovieBuilder movie;
        build(movie);
        movie.write(path);
    };
    const auto sketch = [=] {
        MovieBuilder movie;
        movie.sketch = true;
        build(movie);
        return movie.finish();
    };
    return {output, sources, make, sketch};
}

std::vector<Product> fighterProducts(const std::string& root)
{
    std::vector<Product> products{check(root)};
    for (const std::string& fighter : fighterMovies(root)) {
        products.push_back(movieOf(root, fighter, "fighter/" + fighter + ".mov"));
        for (Product& face : faceProducts(root, fighter)) products.push_back(std::move(face));
    }
    for (const std::string& assist : moviesIn(root + "/movies/assists"))
        products.push_back(movieOf(root, "assists/" + assist, "assist/" + assist + ".mov"));
    return products;
}
