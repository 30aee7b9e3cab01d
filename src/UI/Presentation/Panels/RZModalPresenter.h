#pragma once

#include "UI/Presentation/Panels/PanelTransitions.h"
#include "UI/Presentation/Panels/RZModalPresentationController.h"

// A reusable presenter that shows a controller as a bottom panel. The caller must keep it alive while it is in use.
class RZModalPresenter : public Object, public PanelTransitions
{
public:
    explicit RZModalPresenter(const Controller &controller);
    // The panel leaves a strip of the presenting screen visible.
    static std::shared_ptr<RZModalPresenter> newActionSheetPresenterFroViewController(const Controller &controller);

    void setContentRectInsets(const RZModalContentRectInsets &insets) { contentRectInsets_ = insets; }
    // Called once, after the next presented panel is dismissed.
    using DismissHandler = RZModalPresentationController::DismissHandler;
    void setDismissHandler(DismissHandler handler) { dismissHandler_ = std::move(handler); }

    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;

private:
    RZModalContentRectInsets contentRectInsets_;
    DismissHandler dismissHandler_;
};
