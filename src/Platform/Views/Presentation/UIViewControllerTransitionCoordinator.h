#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Views/UIViewAnimation.h"

#include <vector>

class UIView;
class UIViewController;

// The outgoing and the incoming controller.
enum class UITransitionSide { From, To };

// A running transition or size change. Use it to animate other views alongside.
class UIViewControllerTransitionCoordinator : public Object
{
public:
    using Step = std::function<void(const UIViewControllerTransitionCoordinator &)>;

    // `animation` runs with the transition; `completion` runs when it has finished or been cancelled.
    void animateAlongsideTransition(Step animation, Step completion = {});
    // Called when the gesture ends; isCancelled() then gives the outcome.
    void notifyWhenInteractionEnds(Step step) { interactionEnds_.push_back(std::move(step)); }

    bool isAnimated() const { return movement_.duration > 0; }
    double transitionDuration() const { return movement_.duration; }
    const UIViewAnimation &movement() const { return movement_; }
    bool isInteractive() const { return isInteractive_; }
    bool isCancelled() const { return isCancelled_; }
    double percentComplete() const { return percentComplete_; }

    // These return null for a size change.
    virtual UIView *containerView() const { return nullptr; }
    virtual std::shared_ptr<UIViewController> viewController(UITransitionSide) const { return nullptr; }

    // Called by the transition's owner when the animation starts and when it ends.
    void begin();
    void end();
    void setMovement(const UIViewAnimation &movement) { movement_ = movement; }

protected:
    void endInteraction(bool isCancelled);

    UIViewAnimation movement_{.duration = 0};
    double percentComplete_ = 0;
    bool isInteractive_ = false;
    bool isCancelled_ = false;

private:
    std::vector<Step> animations_, completions_, interactionEnds_;
    bool hasBegun_ = false;
};
