/*
 * Keeps a time that stands still or advances at a signed multiple of the clock. A static pointer
 * names the pace in use. Each Use swaps it and restores the previous one, so uses must end in
 * reverse order.
 */
#include "Platform/Layers/Animation/AnimationPace.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/LayerTimeline.h"
#include "Platform/Layers/CALayer.h"

struct AnimationPace::Change
{
    Weak<CALayer> layer;
    std::string key;
    QVariant value;
};

static std::shared_ptr<AnimationPace> inUse;

AnimationPace::AnimationPace() = default;
AnimationPace::~AnimationPace() = default;

AnimationPace::Use::Use(std::shared_ptr<AnimationPace> pace) : outer_(std::exchange(inUse, std::move(pace))) {}

AnimationPace::Use::~Use()
{
    inUse = std::move(outer_);
}

const std::shared_ptr<AnimationPace> &AnimationPace::current()
{
    return inUse;
}

double AnimationPace::now() const
{
    return at(Clock::now());
}

// With time_ 0.2, since_ 10 and speed_ -1, clock time 10.1 gives 0.1.
double AnimationPace::at(double time) const
{
    return speed_ == 0 ? time_ : std::max(0.0, time_ + (time - since_) * speed_);
}

void AnimationPace::pauseAt(double time)
{
    time_ = time;
    speed_ = 0;
}

void AnimationPace::run(double speed)
{
    // Taken before since_ and speed_ change, because now() reads both.
    time_ = now();
    since_ = Clock::now();
    speed_ = speed;
}

void AnimationPace::remember(CALayer &layer, std::string_view key, QVariant value)
{
    changes_.push_back({&layer, std::string(key), std::move(value)});
}

void AnimationPace::undo()
{
    const auto changes = std::exchange(changes_, {});
    // Newest first, so that a key remembered twice ends with its oldest value.
    for (auto change = changes.rbegin(); change != changes.rend(); ++change) {
        if (CALayer *layer = change->layer.get())
            layer->putBack(change->key, change->value);
    }
    LayerTimeline::shared().endAnimationsOf(*this);
}
