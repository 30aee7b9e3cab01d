#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Views/UIViewAnimation.h"

#include <vector>

class UIView;
class UIViewController;

// The controller that is left and the one that is gone to.
enum class UITransitionSide { From, To };

// One change of screens, or of the size of one, on its way. Whatever should move with it joins here.
class UIViewControllerTransitionCoordinator : public Object
{
public:
    using Step = std::function<void(const UIViewControllerTransitionCoordinator &)>;

    // What `animation` changes moves together with the screens; `completion` runs when they have arrived, or are back.
    void animateAlongsideTransition(Step animation, Step completion = {});
    // When the finger lets go: isCancelled() then tells where it ends.
    void notifyWhenInteractionEnds(Step step) { interactionEnds_.push_back(std::move(step)); }

    bool isAnimated() const { return movement_.duration > 0; }
    double transitionDuration() const { return movement_.duration; }
    const UIViewAnimation &movement() const { return movement_; }
    bool isInteractive() const { return isInteractive_; }
    bool isCancelled() const { return isCancelled_; }
    double percentComplete() const { return percentComplete_; }

    // These have nothing to say about a change of size.
    virtual UIView *containerView() const { return nullptr; }
    virtual std::shared_ptr<UIViewController> viewController(UITransitionSide) const { return nullptr; }

    // For those who make the change: once it moves, and once it is over.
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
