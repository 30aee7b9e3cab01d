#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "UI/Presentation/CancellableScreen.h"

class IPadModelViewController;

class IPadModelViewControllerDelegate
{
public:
    virtual ~IPadModelViewControllerDelegate() = default;
    // The sheet itself starts to go, for whatever reason.
    virtual void willDismissModelViewController(IPadModelViewController &sheet) = 0;
    // Before the back button, a link or the like closes the sheet.
    virtual void modelViewControllerWillClose(IPadModelViewController &) {}
    // After the back button has closed it.
    virtual void modelViewControllerDidDismiss(IPadModelViewController &) {}
};

// The tablet's page sheet: a navigation stack whose first back button closes the sheet.
class IPadModelViewController : public UINavigationController,
                                public UIViewControllerTransitioningDelegate,
                                public CancellableScreen
{
public:
    explicit IPadModelViewController(const std::shared_ptr<UIViewController> &root);

    const std::shared_ptr<UIViewController> &rootViewController() const { return viewControllers().front(); }
    void setModelDelegate(Weak<IPadModelViewControllerDelegate> delegate) { modelDelegate_ = std::move(delegate); }
    void setBackButtonTitle(TranslationTagArgument title);
    void actionClose();

    // Closes the sheet if only the root is left.
    std::shared_ptr<UIViewController> popViewController(bool animated) override;
    void cancelled() override;
    void viewWillDisappear(bool animated) override;
    bool accessibilityPerformEscape() override;
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }

private:
    Animator animationControllerForPresentedController(const Controller &presented, const Controller &presenting,
                                                       const Controller &source) override;
    Animator animationControllerForDismissedController(const Controller &dismissed) override;

    const std::shared_ptr<UIBarButtonItem> backButton_;
    Weak<IPadModelViewControllerDelegate> modelDelegate_;
};
