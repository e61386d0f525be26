#include "platform/draw/Fonts.h"
#include "studio/Studio.h"

/// Newer versions of Bebas Neue have a single weight, as heavy as the bold one was.
static std::filesystem::path onThisSystem(const std::filesystem::path& font)
{
    const std::filesystem::path single = font.parent_path() / "BebasNeue-Regular.otf";
    return !std::filesystem::exists(font) && std::filesystem::exists(single) ? single : font;
}

std::vector<Product> fontProducts()
{
    std::vector<Product> products;
    for (const auto& font : fontFiles())
        products.push_back({"fonts/" + font.filename().string(), {onThisSystem(font).string()}, [font](const std::string& path) {
            std::filesystem::copy_file(onThisSystem(font), path, std::filesystem::copy_options::overwrite_existing);
        }});
    return products;
}
