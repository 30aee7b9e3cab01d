#pragma once

#include "Platform/Layers/Animation/CAMediaTimingFunction.h"

#include <QPainterPath>
#include <QVariant>

#include <functional>
#include <memory>
#include <string>
#include <vector>

class CALayer;

enum class FillMode { Removed, Forwards, Backwards, Both };

// Animates a layer's presented values without changing its model values. Adding it to a layer copies it.
class CAAnimation
{
public:
    virtual ~CAAnimation() = default;
    virtual std::unique_ptr<CAAnimation> copy() const = 0;

    // Applies the values for the given progress (0 to 1) to the layer.
    virtual void apply(CALayer &layer, double progress) const = 0;
    // The layer keys that it animates.
    virtual std::vector<std::string> keys() const = 0;
    virtual double runTime() const { return duration; }
    // The progress after this many seconds of one iteration, with the timing function applied.
    double progressAt(double seconds) const;

    double duration = 0.25;
    double delay = 0;
    double repeatCount = 1; // infinity repeats until removed
    bool autoreverses = false;
    FillMode fillMode = FillMode::Removed;
    bool removedOnCompletion = true;
    CAMediaTimingFunction timingFunction = CAMediaTimingFunction::standard();
    // Called once: with true if the animation finished, with false if it was removed or replaced.
    std::function<void(bool finished)> completion;

protected:
    CAAnimation() = default;
    CAAnimation(const CAAnimation &) = default;
};

class CAPropertyAnimation : public CAAnimation
{
public:
    std::vector<std::string> keys() const override;

    // A layer field or a component of one: "transform.rotation.z", "position.x", "bounds.size.height".
    std::string keyPath;
    bool additive = false;

protected:
    explicit CAPropertyAnimation(std::string keyPath) : keyPath(std::move(keyPath)) {}
    void applyValue(CALayer &layer, const QVariant &value) const;
};

class CABasicAnimation : public CAPropertyAnimation
{
public:
    // An invalid `from` or `to` means the layer's model value.
    explicit CABasicAnimation(std::string keyPath, QVariant from = {}, QVariant to = {})
        : CAPropertyAnimation(std::move(keyPath)), fromValue(std::move(from)), toValue(std::move(to))
    {
    }

    std::unique_ptr<CAAnimation> copy() const override;
    void apply(CALayer &layer, double progress) const override;

    QVariant fromValue, toValue, byValue;
};

// A spring animation.
class CASpringAnimation : public CABasicAnimation
{
public:
    explicit CASpringAnimation(std::string keyPath, QVariant from = {}, QVariant to = {})
        : CABasicAnimation(std::move(keyPath), std::move(from), std::move(to))
    {
        timingFunction = CAMediaTimingFunction::linear();
    }

    // Configures the spring to settle in the given time.
    void settleIn(double duration, double dampingRatio, double initialVelocity);
    std::unique_ptr<CAAnimation> copy() const override;
    void apply(CALayer &layer, double progress) const override;

    double mass = 1, stiffness = 100, damping = 10, initialVelocity = 0;

private:
    double swing(double seconds) const;
};

class CAKeyframeAnimation : public CAPropertyAnimation
{
public:
    explicit CAKeyframeAnimation(std::string keyPath, QVariantList values = {})
        : CAPropertyAnimation(std::move(keyPath)), values(std::move(values))
    {
    }

    std::unique_ptr<CAAnimation> copy() const override;
    void apply(CALayer &layer, double progress) const override;

    QVariantList values;
    std::vector<double> keyTimes; // 0 to 1; evenly spaced if empty
    std::vector<CAMediaTimingFunction> timingFunctions;
    QPainterPath path; // for positions; takes precedence over the values
    bool discrete = false;
};

class CAAnimationGroup : public CAAnimation
{
public:
    CAAnimationGroup() = default;
    CAAnimationGroup(const CAAnimationGroup &other);

    void add(const CAAnimation &animation) { animations_.push_back(animation.copy()); }
    std::unique_ptr<CAAnimation> copy() const override;
    void apply(CALayer &layer, double progress) const override;
    std::vector<std::string> keys() const override;

private:
    std::vector<std::unique_ptr<CAAnimation>> animations_;
};
