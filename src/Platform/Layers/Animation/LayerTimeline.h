#pragma once

#include "Platform/Foundation/Subscription.h"

#include <optional>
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

    // The time of the animations on screen. It stands still while a frame is painted.
    double now() const;
    class Frame
    {
    public:
        Frame();
        ~Frame();
        Frame(const Frame &) = delete;
    };

private:
    void step();
    void forEachLayer(const std::function<void(CALayer &)> &visit);

    std::vector<CALayer *> layers_;
    std::optional<double> frameTime_;
    Subscription frame_;
};
