#pragma once
#include "platform/display/Image.h"
#include "platform/draw/Sheet.h"
#include <memory>
#include <vector>

/// The textures of images. Each is made when its image is first drawn, and freed with it.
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
    const Place& of(const Image& image);
    /// Frees what images left behind; between frames, since a frame may still show them.
    void tidy();

private:
    Place load(Pixels pixels);

    std::vector<Place> places_;                 // Image::texture counts from 1
    std::vector<unsigned> free_, left_;
    std::vector<std::unique_ptr<Sheet>> sheets_;
    static inline Textures* current_ = nullptr;
};
