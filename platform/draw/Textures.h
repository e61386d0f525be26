#pragma once
#include "platform/display/Image.h"
#include "platform/draw/Sheet.h"
#include <deque>
#include <memory>
#include <vector>

/// The textures of images. Each is made when its image is first drawn, and freed with it, or when it has long been out of sight.
/// Small pictures share sheets, so that letters, faces and buttons draw together.
class Textures {
public:
    Textures();
    ~Textures();
    Textures(const Textures&) = delete;
    Textures& operator=(const Textures&) = delete;

    /// Where an image lies: pixel (x, y) of it is at (left + x, top + y) / size of the texture.
    struct Place {
        unsigned texture = 0;
        float left = 0, top = 0, width = 1, height = 1;
        Sheet* sheet = nullptr;                 ///< null: a texture of its own
    };
    const Place& of(const Image& image) { return entryOf(image).place; }
    /// Makes the texture of the image, halved so many times, after one of the next frames, and keeps it while the image lives.
    void prepare(const Image& image, int halvings) { toPrepare_.emplace_back(&image, halvings); }
    bool isPrepared(const Image& image) const { return image.texture && entries_[image.texture - 1].prepared; }
    /// Between frames, since a frame may still show what is gone: frees what is not needed, and prepares one image.
    void tidy();

private:
    struct Entry {
        const Image* image = nullptr;           // null: free, or about to be
        Place place;
        long lastFrame = 0;                     // that showed it
        bool prepared = false;
    };
    Entry& entryOf(const Image& image);
    Place load(const Image& image);
    void leave(unsigned number);
    void prepareNext();

    std::vector<Entry> entries_;                // Image::texture counts from 1
    std::vector<unsigned> free_, left_;
    std::deque<std::pair<Ref<const Image>, int>> toPrepare_;
    std::vector<std::unique_ptr<Sheet>> sheets_;
    long frame_ = 0;
    static inline Textures* current_ = nullptr;
};
