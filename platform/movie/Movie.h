#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include "platform/display/Image.h"
#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

class Clip;
class FigurePainter;
class Node;
class Sound;
struct Symbol;
namespace file {
struct Movie;
}

/// A loaded movie file: symbols, pictures and sounds by name. Names of one movie never meet those of another.
class Movie : public RefCounted {
public:
    /// The file may be packed as a whole. Throws std::runtime_error with a text that says what is wrong with the file.
    static Ref<Movie> read(std::string name, std::vector<std::byte> file);

    const std::string& name() const { return name_; }       ///< the file's name without folder and ending

    bool has(std::string_view symbol) const { return symbol_.count(symbol) || picture_.count(symbol); }
    /// A new instance: a Clip, or a Picture for a picture's name. Throws std::runtime_error for an unknown name.
    Ref<Node> create(std::string_view name) const;
    /// A new clip; throws for an unknown name or another kind.
    Ref<Clip> clip(std::string_view symbol) const;
    /// Null for an unknown name.
    const Symbol* symbol(std::string_view name) const;
    const Cutout* picture(std::string_view name) const;
    /// The first name of one of its pictures; empty for any other.
    std::string_view nameOf(const Cutout& picture) const;
    Sound* sound(std::string_view name) const;
    std::vector<std::string_view> symbolNames() const;
    const std::vector<Cutout>& pictures() const { return pictures_; }

    /// Draws the figure of that number.
    const FigurePainter& figure(int number) const { return *figures_[number]; }

private:
    Movie(std::string name, std::vector<std::byte> file);
    ~Movie() override;
    void readPictures();
    void readSymbols();

    std::string name_;
    std::shared_ptr<const std::vector<std::byte>> file_;       ///< shared with the pages, which are unpacked when they are drawn
    const file::Movie* data_;
    std::vector<Cutout> pictures_;
    std::vector<std::unique_ptr<FigurePainter>> figures_;
    std::deque<Symbol> symbols_;
    std::unordered_map<std::string_view, const Symbol*> symbol_;
    std::unordered_map<std::string_view, const Cutout*> picture_;
    std::unordered_map<std::string_view, Ref<Sound>> sound_;
};
