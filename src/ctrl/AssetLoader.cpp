/*
 * Loads XML, movies, sounds and bitmaps by URL and answers through callbacks. Movies, sounds and
 * bitmaps share answer(), which turns an asset or null into back or fail. XML arrives as text and
 * is parsed here first.
 */
#include "ctrl/AssetLoader.h"
#include "platform/core/Log.h"
#include "platform/files/Loader.h"
#include <pugixml.hpp>

namespace {
/// Tells of the whole file at once, then hands it out.
template <class Asset> auto answer(std::function<void(Asset*)> back, IAssetLoader::Fail fail, IAssetLoader::Process process)
{
    // Captures copies, so the callbacks still exist if the asset arrives after the load function
    // has returned.
    return [=](const Ref<Asset>& asset) {
        if (asset) {
            if (process) process(1);
            back(asset);
        } else if (fail) fail();
    };
}
}

void AssetLoader::loadXML(const std::string& url, std::function<void(const pugi::xml_node&)> back, Fail fail)
{
    loadText(url, [=](const std::string* text) {
        // Dies when this callback returns, so back must not keep the node it is given.
        pugi::xml_document document;
        if (text) {
            if (const auto result = document.load_string(text->c_str())) return back(document.document_element());
            else trace(url + ": " + result.description());
        }
        // Reached both when the text is missing and when it does not parse.
        if (fail) fail();
    });
}

void AssetLoader::loadSwf(const std::string& url, std::function<void(Movie*)> back, Fail fail, Process process)
{
    loadMovie(url, answer(std::move(back), std::move(fail), std::move(process)));
}

void AssetLoader::loadSound(const std::string& url, std::function<void(Sound*)> back, Fail fail, Process process)
{
    ::loadSound(url, answer(std::move(back), std::move(fail), std::move(process)));
}

void AssetLoader::loadBitmap(const std::string& url, std::function<void(Image*)> back, Fail fail, Process process)
{
    loadImage(url, answer(std::move(back), std::move(fail), std::move(process)));
}
