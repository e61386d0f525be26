/*
 * Loads bitmap fonts in two steps, first the XML and then the picture it names, and keeps them by
 * their face name. `loadFonts` starts all of them at once and counts them down to one callback.
 * The loader object and the asset loader must both outlive the loads, since the callbacks hold
 * them without owning them.
 */
#include "pel/display/BitmapFontLoader.h"
#include "interfaces/IAssetLoader.h"
#include "pel/loader/countdown.h"
#include "platform/core/Log.h"
#include <pugixml.hpp>

void BitmapFontLoader::loadFont(IAssetLoader& loader, const std::string& url, std::function<void()> back,
                                std::function<void(const std::string&)> fail)
{
    const auto failed = [fail](const std::string& message, const std::string& file) {
        trace(message + " " + file);
        // `fail` may be left empty; the trace is written either way.
        if (fail) fail(file);
    };
    const auto read = [=, this, &loader](const pugi::xml_node& xml) {
        // A node is only a handle into a document that others own, so the descriptor is copied to
        // last until the picture arrives. The pointer is shared because a `std::function` must be
        // copyable.
        const auto descriptor = std::make_shared<pugi::xml_document>();
        descriptor->append_copy(xml);
        // Without a slash `rfind` gives `npos`, which plus one is 0, and the folder is empty.
        const std::string folder = url.substr(0, url.rfind('/') + 1);
        const std::string page = folder + xml.child("pages").child("page").attribute("file").as_string();
        loader.loadBitmap(page, [=, this](Image* image) {
            addFont(descriptor->document_element(), image);
            back();
        }, [=] { failed("字体图片加载失败", page); });
    };
    loader.loadXML(url, read, [=] { failed("字体XML加载失败", url); });
}

void BitmapFontLoader::loadFonts(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
                                 std::function<void(double)> process)
{
    const auto done = countdown(urls.size(), std::move(process), std::move(back));
    // A failed font counts as done too, so that one missing file does not hold back the rest. It
    // shows later, when `getFont` gives null.
    for (const auto& url : urls) loadFont(loader, url, done, [done](const std::string&) { done(); });
}

void BitmapFontLoader::addFont(const pugi::xml_node& descriptor, Image* page)
{
    // A second font with the same face replaces the first, and pointers that `getFont` gave out
    // for that one become invalid.
    fonts_[descriptor.child("info").attribute("face").as_string()] = std::make_unique<BitmapFont>(descriptor, page);
}

BitmapFont* BitmapFontLoader::getFont(const std::string& id) const
{
    const auto found = fonts_.find(id);
    return found == fonts_.end() ? nullptr : found->second.get();
}
