#include "studio/Assets.h"
#include <cstdio>

int main(int count, char** arguments)
{
    try {
        if (count == 3 && std::string(arguments[1]).find('/') != std::string::npos)
            return makeAssets(arguments[1], arguments[2], allProducts(arguments[1])) ? 0 : 1;
        return studioCommand({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "studio: %s\n", error.what());
        return 1;
    }
}
