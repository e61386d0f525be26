#include "studio/fighter/Faces.h"
#include <algorithm>
#include <filesystem>

std::vector<Product> fighterProducts(const std::string& root)
{
    std::vector<std::string> fighters;
    for (const auto& folder : std::filesystem::directory_iterator(root + "/movies"))
        if (folder.is_directory()) fighters.push_back(folder.path().filename());
    std::sort(fighters.begin(), fighters.end());

    std::vector<Product> products;
    for (const std::string& fighter : fighters)
        for (Product& face : faceProducts(root, fighter)) products.push_back(std::move(face));
    return products;
}
