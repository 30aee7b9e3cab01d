#pragma once

#include "Platform/Foundation/Subscription.h"

#include <vector>

class CALayer;
class AnimationPace;

// Moves the layers on that have animations, frame by frame, and rests while there are none.
class LayerTimeline
{
public:
    static LayerTimeline &shared();

    void add(CALayer *layer);
    void remove(CALayer *layer);
    void endAnimationsOf(const AnimationPace &pace);

private:
    void step();
    void forEachLayer(const std::function<void(CALayer &)> &visit);

    std::vector<CALayer *> layers_;
    Subscription frame_;
};
