#pragma once
#include "studio/drawings/lives/Life.h"
#include "studio/drawings/powers/Power.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {

/// All that can be drawn.
struct Catalogue {
    static const Catalogue& get();

    /// The life of that name, or without one that which suits the thing best; null unless it is a thing.
    const Life* lifeOf(std::string_view thing, std::string_view life) const;

    std::vector<Power> powers;
    std::vector<Scene> scenes;
    std::vector<Thing> things;
    std::vector<Life> lives;
};

/// The one of that name, or null.
template <class Kind> const Kind* named(const std::vector<Kind>& all, std::string_view name)
{
    const auto found = std::find_if(all.begin(), all.end(), [&](const Kind& one) { return name == one.name; });
    return found == all.end() ? nullptr : &*found;
}
}
