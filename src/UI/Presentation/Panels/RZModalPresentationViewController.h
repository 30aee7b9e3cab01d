#pragma once

#include "UI/Presentation/Panels/RZModalPresentationHeaderView.h"
#include "UI/Presentation/Transitions/ModalController.h"

class RZModalPresentationNavigationController;
class UINavigationController;

// Shows a screen as a rounded popup with a margin. The header's close button or a tap outside dismisses it.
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

    // The width is the left and right margin, the height the top and bottom margin.
    void setMarginSize(const QSizeF &size) { marginSize_ = size; }
    // Fits the height to the content.
    void setAutoAdjustMarginHeightForPresentedController(bool adjusts) { autoAdjustsMarginHeight_ = adjusts; }
    QColor headerColor() const { return headerView_->backgroundColor(); }
    void setHeaderColor(const QColor &color) { headerView_->setBackgroundColor(color); }
    void setHeaderCloseButtonColor(const QColor &color, unsigned state)
    {
        headerView_->setCloseButtonColor(color, state);
    }

    // The modal screen that contains the controller, or null.
    static RZModalPresentationViewController *
    containingModelPresentationViewController(const UIViewController &controller);
    static bool isViewControllerContainedInModalPresentation(const UIViewController &controller)
    {
        return containingModelPresentationViewController(controller);
    }
    // Dismisses that screen. The completion always runs, and receives the parent navigation controller or null.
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
