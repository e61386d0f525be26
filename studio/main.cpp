/*
 * Builds all products when given two arguments, the first a folder with "movies" inside; other
 * calls go to the command handler, and exceptions end as exit code 1.
 */
#include "studio/Assets.h"
#include <cstdio>
#include <filesystem>

int main(int count, char** arguments)
{
    try {
        if (count == 3 && std::filesystem::is_directory(std::filesystem::path(arguments[1]) / "movies"))
            return makeAssets(arguments[1], arguments[2], allProducts(arguments[1])) ? 0 : 1;
        return studioCommand({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "studio: %s\n", error.what());
        return 1;
    }
}
