/*
 * Gives images a number on first use, which leads to an entry with their place on a shared sheet
 * or in a texture of their own. Giving up goes in two steps: leave cuts the tie between image and
 * entry at once, and tidy later frees the place and lets the number be used again.
 * Image::freeTexture leads to the latest Textures made, so images can report their end without
 * knowing it.
 */
#include "platform/draw/Textures.h"
#include <GLES3/gl3.h>
#include <bit>
#include <utility>

static constexpr long framesOutOfSight = 300, fleetingFramesOutOfSight = 120;

Textures::Textures()
{
    current_ = this;
    Image::freeTexture = [](unsigned texture) { current_->leave(texture); };
}

Textures::~Textures()
{
    Image::freeTexture = nullptr;
    for (const Entry& entry : entries_) {
        if (entry.image) entry.image->texture = 0;
        // Entries already freed hold texture 0, which glDeleteTextures ignores; the sheets delete
        // their own.
        if (!entry.place.sheet) glDeleteTextures(1, &entry.place.texture);
    }
}

Textures::Entry& Textures::entryOf(const Image& image)
{
    if (!image.texture) {
        if (free_.empty()) {
            entries_.emplace_back();
            free_.push_back(unsigned(entries_.size()));
        }
        image.texture = free_.back();
        free_.pop_back();
        entries_[image.texture - 1] = {&image, load(image)};
    }
    Entry& entry = entries_[image.texture - 1];
    entry.lastFrame = frame_;
    return entry;
}

Textures::Place Textures::load(const Image& image)
{
    Pixels pixels{image.width, image.height, image.takePixels()};
    if (!image.fleeting && pixels.width <= Sheet::largest && pixels.height <= Sheet::largest) {
        // This ends at the latest with a new sheet: the largest picture, 256 a side, takes 264 of
        // its 1016.
        for (size_t i = 0;; ++i) {
            if (i == sheets_.size()) sheets_.push_back(std::make_unique<Sheet>());
            if (const auto corner = sheets_[i]->add(pixels))
                return {sheets_[i]->texture(), float(corner->x), float(corner->y), Sheet::size, Sheet::size, sheets_[i].get()};
        }
    }
    // For a side that is a power of two, the software renderer would compile every way to draw once more
    if (std::has_single_bit(unsigned(pixels.width)) || std::has_single_bit(unsigned(pixels.height)))
        pixels = extended(pixels, 0, pixels.width | 1, pixels.height | 1);
    // Taken after the padding, since places are divided by the texture's size: an image of 512 by
    // 300 lies in 513 by 301.
    const float width = float(pixels.width), height = float(pixels.height);
    const unsigned texture = makeTexture(pixels.width, pixels.height);
    upload(std::move(pixels), 0, 0);
    return {texture, 0, 0, width, height, nullptr};
}

void Textures::leave(unsigned number)
{
    std::exchange(entries_[number - 1].image, nullptr)->texture = 0;
    left_.push_back(number);
}

void Textures::tidy()
{
    ++frame_;
    for (const Entry& entry : entries_) {
        // Pictures on sheets and prepared ones stay until their image itself goes, however long
        // they are out of sight.
        if (!entry.image || entry.prepared || entry.place.sheet) continue;
        if (frame_ - entry.lastFrame > (entry.image->fleeting ? fleetingFramesOutOfSight : framesOutOfSight))
            leave(entry.image->texture);
    }
    for (const unsigned number : left_) {
        Place& place = entries_[number - 1].place;
        if (place.sheet) {
            place.sheet->remove({int(place.left), int(place.top)});
        } else {
            glDeleteTextures(1, &place.texture);
        }
        place = {};
        free_.push_back(number);
    }
    left_.clear();
    if (!toPrepare_.empty()) prepareNext();
}

void Textures::prepareNext()
{
    const auto [whole, halvings] = toPrepare_.front();
    toPrepare_.pop_front();
    const Image* image = whole;
    for (int i = 0; i < halvings; ++i) image = &image->half();
    entryOf(*image).prepared = true;
}
