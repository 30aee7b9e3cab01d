#pragma once

#include "Platform/Foundation/Subscription.h"

#include <vector>

class CALayer;

// Moves the layers on that have animations, frame by frame, and rests while there are none.
class LayerTimeline
{
public:
    static LayerTimeline &shared();

    void add(CALayer *layer);
    void remove(CALayer *layer);

private:
    void step();

    std::vector<CALayer *> layers_;
    Subscription frame_;
};
