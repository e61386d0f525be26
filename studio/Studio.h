#pragma once
#include <cstddef>
#include <functional>
#include <string>
#include <vector>

/// One file of assets/. The studio makes it when it is missing or when any of its sources has changed.
struct Product {
    std::string output;                     ///< path below assets/, such as "ui/title.mov"
    /// Files and folders of the project that decide what comes out, code included, and single entries of JSON files.
    std::vector<std::string> sources;
    /// Writes the file. Throws std::runtime_error to refuse, with file, line and reason.
    std::function<void(const std::string& path)> make;
    /// For what depends on the game's own rules, which are compiled into the studio: what comes out, without pictures and sounds.
    /// A studio that has been compiled anew makes only those again of which this differs.
    std::function<std::vector<std::byte>()> sketch = {};
};

/// As a source.
inline std::string rosterEntry(const std::string& fighter) { return "content/roster.json#" + fighter; }

/// What each room of the studio makes. `root` is the project's folder. Products are made on several threads at once.
std::vector<Product> fighterProducts(const std::string& root);      // movies, faces
std::vector<Product> interfaceProducts(const std::string& root);    // interface movies, pads, font, pictures
std::vector<Product> worldProducts(const std::string& root);        // effects, maps, sounds, music, configuration
std::vector<Product> fontProducts();

/// The fighters that have a movie, such as "M009", by number.
std::vector<std::string> fighterMovies(const std::string& root);

/// What an author asks for by hand, such as a contact sheet; the program's exit status.
int studioCommand(const std::vector<std::string>& words);
