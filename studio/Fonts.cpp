#include "platform/draw/Fonts.h"
#include "studio/Studio.h"

std::vector<Product> fontProducts()
{
    std::vector<Product> products;
    for (const auto& file : fontFiles())
        products.push_back({"fonts/" + file.filename().string(), {file.string()}, [file](const std::string& path) {
            std::filesystem::copy_file(file, path, std::filesystem::copy_options::overwrite_existing);
        }});
    return products;
}
