/*
 * Turns a moment of an animation into values shown on a layer. progressAt() maps seconds to eased
 * progress, and apply() maps progress to a value: between two ends, along a spring, through
 * keyframes or a path, or by passing the moment on to a group's children. The property animations
 * write through applyValue(), which adds to the shown value if additive.
 */
#include "Platform/Layers/Animation/CAAnimation.h"

#include "Platform/Layers/Animation/LayerValues.h"
#include "Platform/Layers/CALayer.h"

#include <cmath>

double CAAnimation::progressAt(double seconds) const
{
    const double run = runTime();
    return run <= 0 ? 1 : timingFunction.at(std::clamp(seconds / run, 0.0, 1.0));
}

std::vector<std::string> CAPropertyAnimation::keys() const
{
    // "transform.rotation.z" gives "transform"; without a dot, find() returns npos and the whole
    // path is kept.
    return {keyPath.substr(0, keyPath.find('.'))};
}

void CAPropertyAnimation::applyValue(CALayer &layer, const QVariant &value) const
{
    if (!value.isValid())
        return;
    layer.show(keyPath, additive ? sumOfValues(layer.shown(keyPath), value) : value);
}

std::unique_ptr<CAAnimation> CABasicAnimation::copy() const
{
    return std::make_unique<CABasicAnimation>(*this);
}

void CABasicAnimation::apply(CALayer &layer, double progress) const
{
    const QVariant held = layer.shown(keyPath);
    QVariant from = fromValue, to = toValue;
    if (byValue.isValid()) {
        // With toValue 10 and byValue 4 it starts at 6; with byValue alone it goes from the held
        // value to 4 more. If both ends are set, byValue has no effect.
        if (!from.isValid())
            from = to.isValid() ? differenceOfValues(to, byValue) : held;
        if (!to.isValid())
            to = sumOfValues(from, byValue);
    }
    applyValue(layer, interpolated(from.isValid() ? from : held, to.isValid() ? to : held, progress));
}

void CASpringAnimation::settleIn(double seconds, double dampingRatio, double velocity)
{
    // The spring has settled once its amplitude is below 0.1% of the distance.
    const double ratio = std::clamp(dampingRatio, 0.05, 1.0);
    // exp(-6.9) is about 0.001. At ratio 1 the amplitude has a further factor that grows with
    // time, hence 9.2: without initial velocity, 10.2 * exp(-9.2) is also about 0.001.
    const double frequency = (ratio < 1 ? 6.9 : 9.2) / (ratio * std::max(seconds, 0.01));
    mass = 1;
    stiffness = frequency * frequency;
    damping = 2 * ratio * frequency;
    initialVelocity = velocity;
    duration = seconds;
}

std::unique_ptr<CAAnimation> CASpringAnimation::copy() const
{
    return std::make_unique<CASpringAnimation>(*this);
}

double CASpringAnimation::swing(double seconds) const
{
    const double frequency = std::sqrt(stiffness / mass);
    const double ratio = damping / (2 * std::sqrt(stiffness * mass));
    const double decay = std::exp(-ratio * frequency * seconds);
    // At ratio 1 damped would be 0, and the formula below would divide by it.
    if (ratio >= 1)
        return 1 - decay * (1 + (frequency - initialVelocity) * seconds);
    const double damped = frequency * std::sqrt(1 - ratio * ratio);
    return 1
        - decay
        * (std::cos(damped * seconds) + (ratio * frequency - initialVelocity) / damped * std::sin(damped * seconds));
}

void CASpringAnimation::apply(CALayer &layer, double progress) const
{
    // The swing need not have reached 1 when the time is up, so the last value is set exactly.
    CABasicAnimation::apply(layer, progress >= 1 ? 1 : swing(progress * duration));
}

std::unique_ptr<CAAnimation> CAKeyframeAnimation::copy() const
{
    return std::make_unique<CAKeyframeAnimation>(*this);
}

void CAKeyframeAnimation::apply(CALayer &layer, double progress) const
{
    if (!path.isEmpty()) {
        applyValue(layer, path.pointAtPercent(std::clamp(progress, 0.0, 1.0)));
        return;
    }
    if (values.isEmpty())
        return;
    const size_t last = size_t(values.size()) - 1;
    const auto timeOf = [&](size_t index) {
        return keyTimes.size() == last + 1 ? keyTimes[index] : last ? double(index) / double(last) : 0;
    };
    // next ends the segment that holds the progress: with three evenly spaced values, 0.5 already
    // selects the second segment, from index 1 to 2.
    size_t next = 1;
    while (next < last && timeOf(next) <= progress)
        ++next;
    if (last == 0 || discrete) {
        applyValue(layer, values[qsizetype(last && progress < timeOf(next) ? next - 1 : last)]);
        return;
    }
    const double span = timeOf(next) - timeOf(next - 1);
    double within = span > 0 ? std::clamp((progress - timeOf(next - 1)) / span, 0.0, 1.0) : 1;
    if (next - 1 < timingFunctions.size())
        within = timingFunctions[next - 1].at(within);
    applyValue(layer, interpolated(values[qsizetype(next - 1)], values[qsizetype(next)], within));
}

// The children are owned through unique_ptr, so a copied group needs its own copies.
CAAnimationGroup::CAAnimationGroup(const CAAnimationGroup &other) : CAAnimation(other)
{
    for (const auto &animation : other.animations_)
        animations_.push_back(animation->copy());
}

std::unique_ptr<CAAnimation> CAAnimationGroup::copy() const
{
    return std::make_unique<CAAnimationGroup>(*this);
}

void CAAnimationGroup::apply(CALayer &layer, double progress) const
{
    const double seconds = progress * duration;
    for (const auto &animation : animations_) {
        // At 0.5 of a 1 s group, a child with delay 0.3 is 0.2 s in. Before its start or after its
        // end it applies only if its fillMode covers that side.
        const double own = seconds - animation->delay;
        const bool isOver = own > animation->runTime();
        if (own < 0 ? animation->fillMode == FillMode::Backwards || animation->fillMode == FillMode::Both
                    : !isOver || animation->fillMode == FillMode::Forwards || animation->fillMode == FillMode::Both)
            animation->apply(layer, animation->progressAt(own));
    }
}

std::vector<std::string> CAAnimationGroup::keys() const
{
    std::vector<std::string> keys;
    for (const auto &animation : animations_) {
        for (std::string &key : animation->keys())
            keys.push_back(std::move(key));
    }
    return keys;
}
