#include "platform/draw/Textures.h"
#include <GLES3/gl3.h>
#include <utility>

Textures::Textures()
{
    current_ = this;
    Image::freeTexture = [](unsigned texture) { current_->left_.push_back(texture); };
}

Textures::~Textures()
{
    Image::freeTexture = nullptr;
    for (const Place& place : places_)
        if (!place.sheet) glDeleteTextures(1, &place.texture);
}

const Textures::Place& Textures::of(const Image& image)
{
    if (!image.texture) {
        if (free_.empty()) {
            places_.emplace_back();
            free_.push_back(unsigned(places_.size()));
        }
        image.texture = free_.back();
        free_.pop_back();
        places_[image.texture - 1] = load({image.width, image.height, image.takePixels()});
    }
    return places_[image.texture - 1];
}

Textures::Place Textures::load(Pixels pixels)
{
    if (pixels.width <= Sheet::largest && pixels.height <= Sheet::largest) {
        for (size_t i = 0;; ++i) {
            if (i == sheets_.size()) sheets_.push_back(std::make_unique<Sheet>());
            if (const auto corner = sheets_[i]->add(pixels))
                return {sheets_[i]->texture(), float(corner->x), float(corner->y), Sheet::size, Sheet::size, sheets_[i].get()};
        }
    }
    const float width = float(pixels.width), height = float(pixels.height);
    const unsigned texture = makeTexture(pixels.width, pixels.height);
    upload(std::move(pixels), 0, 0);
    return {texture, 0, 0, width, height, nullptr};
}

void Textures::tidy()
{
    for (const unsigned number : left_) {
        Place& place = places_[number - 1];
        if (place.sheet) {
            place.sheet->remove({int(place.left), int(place.top)});
        } else {
            glDeleteTextures(1, &place.texture);
        }
        place = {};
        free_.push_back(number);
    }
    left_.clear();
}
