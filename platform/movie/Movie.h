#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include "platform/display/Image.h"
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class Clip;
class ClipScript;
class Node;
class Sound;

/// A timeline as the file holds it: read-only and shared by all of its clips.
struct Symbol;

/// A loaded movie file: symbols, pictures and sounds by name. Names of one movie never meet those of another.
class Movie : public RefCounted {
public:
    /// Throws std::runtime_error with a text that says what is wrong with the file.
    static Ref<Movie> read(std::string name, std::vector<std::byte> file);

    const std::string& name() const { return name_; }       ///< the file's name without folder and ending

    bool has(std::string_view symbol) const;
    /// A new instance: a Clip, or a Picture for a picture's name. Throws std::runtime_error for an unknown name.
    Ref<Node> create(std::string_view symbol) const;
    /// A new clip; throws for an unknown name or another kind.
    Ref<Clip> clip(std::string_view symbol) const;
    /// Null for an unknown name.
    const Cutout* picture(std::string_view name) const;
    Ref<Sound> sound(std::string_view name) const;
    std::vector<std::string_view> symbolNames() const;

protected:
    std::string name_;
};
