#pragma once

#include "UI/Presentation/Panels/PanelTransitions.h"
#include "UI/Presentation/Panels/RZModalPresentationController.h"

// Shows a controller as a panel at the bottom of the screen, however often it is presented. The caller keeps the
// presenter for that long.
class RZModalPresenter : public Object, public PanelTransitions
{
public:
    explicit RZModalPresenter(const Controller &controller);
    // The panel leaves a strip of the screen below in sight.
    static std::shared_ptr<RZModalPresenter> newActionSheetPresenterFroViewController(const Controller &controller);

    void setContentRectInsets(const RZModalContentRectInsets &insets) { contentRectInsets_ = insets; }
    // Runs once, when the panel presented next has gone.
    using DismissHandler = RZModalPresentationController::DismissHandler;
    void setDismissHandler(DismissHandler handler) { dismissHandler_ = std::move(handler); }

    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;

private:
    RZModalContentRectInsets contentRectInsets_;
    DismissHandler dismissHandler_;
};
