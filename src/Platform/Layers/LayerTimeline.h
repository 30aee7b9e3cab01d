#pragma once

#include "Platform/Foundation/Subscription.h"

#include <vector>

class CALayer;
class AnimationPace;

// Advances all animating layers every frame. Idle while there are none.
class LayerTimeline
{
public:
    static LayerTimeline &shared();
    // Drops the running animations without completing them: a completion often holds its own view.
    ~LayerTimeline();

    void add(CALayer *layer);
    void remove(CALayer *layer);
    void endAnimationsOf(const AnimationPace &pace);

private:
    void step();
    void forEachLayer(const std::function<void(CALayer &)> &visit);

    std::vector<CALayer *> layers_;
    Subscription frame_;
};
