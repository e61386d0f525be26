/*
 * Hands out views from pools that grow when no view is free. The pools own the views and callers
 * get plain pointers, which stay valid when a vector grows because only the Refs move.
 */
#include "utils/EffectManager.h"
#include "views/effects/SpecialEffectView.h"

namespace {
/// The first that is free, or a new one.
template <class View, class Make> View* takeFree(std::vector<Ref<View>>& views, Make make)
{
    // Nothing here marks a view as taken: until it is active, the next call returns it again.
    for (const auto& view : views)
        if (!view->isActive) return view;
    return views.emplace_back(make());
}
}

EffectView* EffectManager::getEffectView(const EffectVO& data)
{
    // The key is the address of the data, so equal data at two addresses has two pools.
    return takeFree(views_[&data], [&] {
        return data.isSpecial ? Ref<EffectView>(makeRef<SpecialEffectView>(data)) : makeRef<EffectView>(data);
    });
}

ShineEffectView* EffectManager::getShine()
{
    return takeFree(shines_, [] { return makeRef<ShineEffectView>(); });
}
