#pragma once

#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Transitions/ModalController.h"

// A modal controller that moves itself.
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
    // Whether the movement brings it, or takes it away.
    bool isComing(const UIViewControllerContextTransitioning &context) const;

private:
    Animator self() { return std::static_pointer_cast<SelfAnimatedController>(shared_from_this()); }
};
