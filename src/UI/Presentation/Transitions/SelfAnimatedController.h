#pragma once

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Transitions/ModalController.h"

// A modal controller that is its own transition animator.
class SelfAnimatedController : public ModalController, public UIViewControllerAnimatedTransitioning
{
public:
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override
    {
        return self();
    }
    Animator animationControllerForDismissedController(const Controller &) override { return self(); }

protected:
    // True for a presentation, false for a dismissal.
    bool isComing(const UIViewControllerContextTransitioning &context) const;

private:
    Animator self() { return sharedPointerTo(*this); }
};
