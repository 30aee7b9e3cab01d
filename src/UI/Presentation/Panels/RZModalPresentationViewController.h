#pragma once

#include "UI/Presentation/Panels/RZModalPresentationHeaderView.h"
#include "UI/Presentation/Transitions/ModalController.h"

class RZModalPresentationNavigationController;
class UINavigationController;

// Shows a screen as a rounded popup with a margin around it. The cross in its header and a touch beside it close it.
class RZModalPresentationViewController : public ModalController
{
public:
    explicit RZModalPresentationViewController(
        const std::shared_ptr<UIViewController> &root,
        RZModalPresentationHeaderStyle headerViewStyle = RZModalPresentationHeaderStyle::AboveContent);

    const std::shared_ptr<UIViewController> &originalViewController() const { return originalViewController_; }
    const std::shared_ptr<RZModalPresentationNavigationController> &rootViewController() const
    {
        return rootViewController_;
    }
    RZModalPresentationHeaderStyle headerViewStyle() const { return headerView_->style(); }

    // To the edges of the screen below; the width on both sides, the height above and below.
    void setMarginSize(const QSizeF &size) { marginSize_ = size; }
    // Makes the screen only as high as its content.
    void setAutoAdjustMarginHeightForPresentedController(bool adjusts) { autoAdjustsMarginHeight_ = adjusts; }
    QColor headerColor() const { return headerView_->backgroundColor(); }
    void setHeaderColor(const QColor &color) { headerView_->setBackgroundColor(color); }
    void setHeaderCloseButtonColor(const QColor &color, unsigned state)
    {
        headerView_->setCloseButtonColor(color, state);
    }

    // The modal screen that the controller stands in; null when there is none.
    static RZModalPresentationViewController *
    containingModelPresentationViewController(const UIViewController &controller);
    static bool isViewControllerContainedInModalPresentation(const UIViewController &controller)
    {
        return containingModelPresentationViewController(controller);
    }
    // Closes that screen. The completion gets the navigation below, if there is one, and runs in any case.
    using Dismissed = std::function<void(const std::shared_ptr<UINavigationController> &below)>;
    static void dismissViewController(const UIViewController &controller, bool animated, Dismissed completion = {});
    using UIViewController::dismissViewController;

    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;

    Animator animationControllerForPresentedController(const Controller &presented, const Controller &presenting,
                                                       const Controller &source) override;
    Animator animationControllerForDismissedController(const Controller &dismissed) override;

private:
    QSizeF marginSizeForPresentingController(UIViewController &presenting);
    void fitContent();
    void clearKeyboard();

    const std::shared_ptr<UIViewController> originalViewController_;
    const std::shared_ptr<RZModalPresentationNavigationController> rootViewController_;
    const std::shared_ptr<RZModalPresentationHeaderView> headerView_;
    QSizeF marginSize_{20, 50};
    bool autoAdjustsMarginHeight_ = false;
    Subscription titleChanges_, keyboardMoves_;
};
