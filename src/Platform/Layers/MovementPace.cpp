/*
 * Keeps a time that can stand still or run at a chosen speed, and records old layer values so that
 * they can be put back. A Use object makes a pace the current one; uses nest, and each restores
 * the one before it when it ends.
 */
#include "Platform/Layers/MovementPace.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/CALayer.h"
#include "Platform/Layers/LayerTimeline.h"

struct MovementPace::Change
{
    Weak<CALayer> layer;
    std::string key;
    QVariant value;
};

static std::shared_ptr<MovementPace> inUse;

MovementPace::MovementPace() = default;
MovementPace::~MovementPace() = default;

MovementPace::Use::Use(std::shared_ptr<MovementPace> pace) : outer_(std::exchange(inUse, std::move(pace))) {}

MovementPace::Use::~Use()
{
    inUse = std::move(outer_);
}

const std::shared_ptr<MovementPace> &MovementPace::current()
{
    return inUse;
}

double MovementPace::now() const
{
    // The time stops at zero when the speed is negative.
    return speed_ == 0 ? time_ : std::max(0.0, time_ + (Clock::now() - since_) * speed_);
}

void MovementPace::standAt(double time)
{
    time_ = time;
    speed_ = 0;
}

void MovementPace::run(double speed)
{
    // This must come first, since now() still needs the old start and speed. At time 1 and speed
    // 2, half a unit later, it gives 2.
    time_ = now();
    since_ = Clock::now();
    speed_ = speed;
}

void MovementPace::remember(CALayer &layer, std::string_view key, QVariant value)
{
    changes_.push_back({&layer, std::string(key), std::move(value)});
}

void MovementPace::undo()
{
    // The list is emptied before any layer is touched. Going backwards, a key that was remembered
    // twice ends with its oldest value.
    const auto changes = std::exchange(changes_, {});
    for (auto change = changes.rbegin(); change != changes.rend(); ++change) {
        if (CALayer *layer = change->layer.get())
            layer->putBack(change->key, change->value);
    }
    LayerTimeline::shared().endMovementsOf(*this);
}
