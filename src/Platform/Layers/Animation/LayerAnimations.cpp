/*
 * Keeps the animations that run on one layer and works out what they show at a given time. add()
 * copies an animation and puts the layer on the shared LayerTimeline, whose step() then ends what
 * is over. apply() writes animated values into the layer's fields; putting the model values back
 * is up to its caller. Completions may call back into this object, so the list is brought up to
 * date before they run.
 */
#include "Platform/Layers/Animation/LayerAnimations.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/AnimationPace.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Layers/Animation/LayerTimeline.h"
#include "Platform/Layers/CALayer.h"

#include <cmath>

struct LayerAnimations::Running
{
    std::string key;
    std::unique_ptr<CAAnimation> animation;
    double begin;
    std::function<void(bool)> alsoCompletes;
    std::shared_ptr<AnimationPace> pace; // null: follows Clock
    bool hasEnded = false;               // the layer may still show its last values

    // `begin` was read from the same source, the pace or the Clock, so the difference is
    // meaningful. While a pace stands still, so does the elapsed time.
    double elapsed(double now) const { return (pace ? pace->at(now) : now) - begin; }
    bool isOver(double now) const;
    // The completions run only once, and may do anything.
    void end(bool finished)
    {
        // An entry can get here twice, for example when a finished animation that was kept for its
        // last values is removed later. The caller must hold a shared_ptr to the entry, because a
        // completion may drop the others.
        if (std::exchange(hasEnded, true))
            return;
        const auto completeOthers = std::exchange(alsoCompletes, nullptr);
        if (animation->completion)
            animation->completion(finished);
        if (completeOthers)
            completeOthers(finished);
    }
};

LayerAnimations::LayerAnimations(CALayer &layer) : layer_(layer) {}
LayerAnimations::LayerAnimations(LayerAnimations &&) noexcept = default;

// A group of animations must also end when the view of one is destroyed. Later, because its completion may do anything.
LayerAnimations::~LayerAnimations()
{
    // Only the transaction's callbacks are run, as unfinished; the animations' own completions are
    // dropped.
    for (const auto &running : running_) {
        if (running->alsoCompletes)
            Clock::after(0, [end = std::move(running->alsoCompletes)] { end(false); }).release();
    }
}

// Null if there is none. The pointer is valid until that animation is removed or replaced.
const CAAnimation *LayerAnimations::find(const std::string &key) const
{
    const auto found = std::ranges::find(running_, key, &Running::key);
    return found == running_.end() ? nullptr : (*found)->animation.get();
}

std::vector<std::string> LayerAnimations::keys() const
{
    std::vector<std::string> keys;
    for (const auto &running : running_) {
        for (std::string &key : running->animation->keys())
            keys.push_back(std::move(key));
    }
    return keys;
}

void LayerAnimations::add(const CAAnimation &animation, const std::string &key)
{
    const auto &pace = AnimationPace::current();
    auto running =
        std::make_shared<Running>(Running{key, animation.copy(), pace ? pace->now() : Clock::now(), {}, pace});
    // Taken before remove(), which runs the completions of the replaced animation and with them
    // arbitrary code.
    if (CATransaction *transaction = CATransaction::current())
        running->alsoCompletes = transaction->trackAnimation();
    remove(key);
    running_.push_back(std::move(running));
    LayerTimeline::shared().add(&layer_);
    layer_.setNeedsDisplay();
}

void LayerAnimations::addMove(std::string_view key, const QVariant &before)
{
    // The field already holds its new value, so this is the end of the move. The caller must have
    // made sure that there is a current transaction with a movement, since both are used below
    // without a test.
    const QVariant after = layer_.shown(key);
    const int kind = after.typeId();
    if (kind == QMetaType::Bool || kind == QMetaType::LongLong || key == "anchorPoint" || key == "zPosition")
        return;
    const CATransaction::Movement &movement = *CATransaction::current()->movement;
    const auto begin = [&](auto animation) {
        animation.delay = movement.delay;
        animation.repeatCount = movement.repeatCount;
        animation.autoreverses = movement.autoreverses;
        // During the delay the layer has to go on showing `before`. Without this fill mode apply()
        // would skip the animation, and the new value would flash up first.
        animation.fillMode = FillMode::Backwards;
        add(animation, std::string(key));
    };
    if (movement.springDamping) {
        CASpringAnimation spring{std::string(key), before, after};
        spring.settleIn(movement.duration, *movement.springDamping, movement.springVelocity);
        begin(std::move(spring));
    } else {
        CABasicAnimation move{std::string(key), before, after};
        move.duration = movement.duration;
        move.timingFunction = movement.timingFunction;
        begin(std::move(move));
    }
}

void LayerAnimations::remove(const std::string &key)
{
    const auto found = std::ranges::find(running_, key, &Running::key);
    if (found == running_.end())
        return;
    // Taken out of the list before its completions run, since these may add or remove animations.
    const auto removed = std::move(*found);
    running_.erase(found);
    layer_.setNeedsDisplay();
    removed->end(false);
}

void LayerAnimations::removeAll()
{
    while (!running_.empty())
        remove(std::string(running_.back()->key));
}

void LayerAnimations::removeThoseOf(const AnimationPace &pace)
{
    const auto follows = [&](const auto &running) { return running->pace.get() == &pace; };
    // Searches from the front again after each removal, because completions may have changed the
    // vector and invalidated the iterator.
    for (auto found = running_.begin(); (found = std::ranges::find_if(running_, follows)) != running_.end();)
        remove(std::string((*found)->key));
}

static double totalTime(const CAAnimation &animation)
{
    // A delay of 1, a run of 2 and 3 repeats that autoreverse give 1 + 2 * 3 * 2 = 13 seconds.
    return animation.delay + animation.runTime() * animation.repeatCount * (animation.autoreverses ? 2 : 1);
}

bool LayerAnimations::Running::isOver(double now) const
{
    // On a paused pace an animation isn't over even at its end, as the pace may still run back.
    // The tolerance saves an extra frame when rounding leaves the time just short of the end.
    constexpr double roundingError = 1e-9;
    const bool isHeld = pace && pace->isPaused();
    return !isHeld && elapsed(now) >= totalTime(*animation) - roundingError;
}

// The time within the current iteration, which counts backwards while the animation reverses.
static double timeInIteration(const CAAnimation &animation, double seconds)
{
    const double run = animation.runTime();
    if (seconds <= 0 || run <= 0)
        return 0;
    // With a run of 2 seconds and autoreverses, 2.5 seconds fall into iteration 1 with 0.5 within,
    // which gives 2 - 0.5 = 1.5. Odd iterations run backwards.
    const double iteration = std::floor(seconds / run), within = seconds - iteration * run;
    return animation.autoreverses && std::fmod(iteration, 2) == 1 ? run - within : within;
}

void LayerAnimations::apply(double now) const
{
    for (const auto &running : running_) {
        const CAAnimation &animation = *running->animation;
        const double seconds = running->elapsed(now) - animation.delay;
        const bool holdsStart = animation.fillMode == FillMode::Backwards || animation.fillMode == FillMode::Both;
        const bool holdsEnd = animation.fillMode == FillMode::Forwards || animation.fillMode == FillMode::Both;
        if (seconds < 0 && !holdsStart)
            continue;
        const bool isOver = seconds + animation.delay >= totalTime(animation);
        if (isOver && !holdsEnd)
            continue;
        // A held autoreversing animation is taken to finish where it began, at time 0.
        const double end = animation.autoreverses ? 0 : animation.runTime();
        animation.apply(layer_, animation.progressAt(isOver ? end : timeInIteration(animation, seconds)));
    }
}

bool LayerAnimations::step(double now)
{
    // An invisible, infinitely repeating animation would keep the clock running forever.
    const auto isLost = [isSeen = layer_.isOnScreen()](const auto &running) {
        return !isSeen && std::isinf(running->animation->repeatCount);
    };
    // Holds the entries while their completions run, after they may have left running_. Entries
    // that ended in an earlier step are collected again, but end() ignores them.
    std::vector<std::shared_ptr<Running>> ended;
    std::ranges::copy_if(running_, std::back_inserter(ended),
                         [&](const auto &running) { return isLost(running) || running->isOver(now); });
    std::erase_if(running_, [&](const auto &running) {
        return isLost(running) || (running->isOver(now) && running->animation->removedOnCompletion);
    });
    layer_.setNeedsDisplay();
    for (const auto &running : ended)
        running->end(true);
    // Animations kept past their end don't count, so the timeline can let go of a layer that still
    // shows their last values.
    return std::ranges::any_of(running_, [](const auto &running) { return !running->hasEnded; });
}
