#pragma once
#include "pel/stage/Istage.h"
#include "platform/core/Signal.h"
#include <cmath>
#include <vector>

class IStageFadEffect;

/// Shows one screen at a time, and layers above it.
class PelStageCtrl {
public:
    explicit PelStageCtrl(Container* main) : main_(main) {}

    Istage* currentStage() const { return stage_; }
    /// The current screen if it is of that class, or null.
    template <class Screen> Screen* current() const { return dynamic_cast<Screen*>(stage_.get()); }
    /// Destroys the current screen, then builds and shows the next one. Refuses, and answers false, when a screen of the
    /// same class is showing, unless `sameChange` is set.
    bool goStage(Istage* stage, bool sameChange = false, bool buildAfterDestory = false);
    /// Takes away the current screen, and the layers.
    void clean(bool removeLayers = true);
    /// "CHANGE_STATE": another screen has become the current one.
    Signal<Istage*> changeState;

    /// Shows a layer on top. NaN centres it on the screen, on that axis. The effect has to last until it has played.
    void addLayer(Istage* layer, double x = 0, double y = 0, bool removeElse = false, IStageFadEffect* effect = nullptr,
                  std::function<void()> addBack = {});
    void removeLayer(Istage* layer, IStageFadEffect* effect = nullptr, std::function<void()> removeBack = {});
    void removeAllLayer();
    bool hasLayer(const Istage* layer) const;
    template <class Layer> bool hasLayer() const
    {
        for (auto& layer : layers_)
            if (dynamic_cast<const Layer*>(layer.get())) return true;
        return false;
    }
    bool noneLayer() const { return layers_.empty(); }

private:
    void show(Istage* stage);

    Ref<Container> main_;
    Ref<Istage> stage_;
    std::vector<Ref<Istage>> layers_;
};
