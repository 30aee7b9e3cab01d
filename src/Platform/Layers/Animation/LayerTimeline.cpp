/*
 * Drives the animations of the layers that have been added, once per frame, and holds the frame
 * subscription only while there are such layers. The list has plain pointers, so a layer must take
 * itself out before it dies, as CALayer's destructor does.
 */
#include "Platform/Layers/Animation/LayerTimeline.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Layers/CALayer.h"

LayerTimeline &LayerTimeline::shared()
{
    return singleton([] { return LayerTimeline(); });
}

LayerTimeline::~LayerTimeline()
{
    std::vector<LayerAnimations> dropped; // destroying these may destroy layers
    // Nothing is destroyed until the loop is done, so the remaining pointers stay valid.
    for (CALayer *layer : layers_)
        dropped.push_back(std::move(layer->animations_));
}

void LayerTimeline::add(CALayer *layer)
{
    if (std::ranges::find(layers_, layer) == layers_.end())
        layers_.push_back(layer);
    if (!frame_)
        frame_ = Clock::eachFrame([this] { step(); });
}

void LayerTimeline::remove(CALayer *layer)
{
    std::erase(layers_, layer);
}

void LayerTimeline::forEachLayer(const std::function<void(CALayer &)> &visit)
{
    // Iterate over a copy: completions may end animations or destroy layers, which modifies layers_.
    const auto layers = layers_;
    for (CALayer *layer : layers) {
        if (std::ranges::find(layers_, layer) == layers_.end())
            continue;
        // A completion run by the visit may drop the last reference to the layer.
        const auto keptAlive = layer->weak_from_this().lock();
        visit(*layer);
    }
}

void LayerTimeline::endAnimationsOf(const AnimationPace &pace)
{
    forEachLayer([&](CALayer &layer) { layer.animations_.removeThoseOf(pace); });
}

void LayerTimeline::step()
{
    const double now = Clock::now();
    forEachLayer([&](CALayer &layer) {
        if (!layer.animations_.step(now))
            remove(&layer);
    });
    if (layers_.empty())
        frame_.end();
}

double LayerTimeline::now() const
{
    return frameTime_ ? *frameTime_ : Clock::now();
}

LayerTimeline::Frame::Frame()
{
    shared().frameTime_ = Clock::now();
}

LayerTimeline::Frame::~Frame()
{
    // Clears the time instead of restoring an earlier one, so Frames must not be nested.
    shared().frameTime_.reset();
}
