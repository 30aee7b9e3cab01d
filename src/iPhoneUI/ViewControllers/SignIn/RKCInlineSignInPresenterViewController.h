#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/SharedScreen.h"

class SideMenuItem;

// Contains a top-level screen that needs an account, and shows the sign-in screens in its place while there is none.
class RKCInlineSignInPresenterViewController : public UIViewController, public SharedScreen
{
public:
    // The handler creates the real screen, once for each account. Without one, the container is popped after sign-in.
    explicit RKCInlineSignInPresenterViewController(ScreenFactory handler);

    // Provides the menu entry while the child has none with both a title and an image.
    void setSideMenuProvider(std::function<std::shared_ptr<SideMenuItem>()> provider);
    // The screen to pop to if there is no handler. The default is the root.
    void setSignInPresentingViewController(Weak<UIViewController> screen) { returnScreen_ = std::move(screen); }

    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    // Only asked while the outer bar is hidden.
    UIViewController *childViewControllerForStatusBarStyle() const override { return viewController_.get(); }
    unsigned supportedInterfaceOrientations() const override;

private:
    void showRelevantScreen();
    void setupLoginAsRootController();
    void setUpRealViewController();
    void setViewController(const std::shared_ptr<UIViewController> &child);
    void setOuterBarHidden(bool hidden);
    void updateSideMenuItem();

    const ScreenFactory handler_;
    std::function<std::shared_ptr<SideMenuItem>()> sideMenuProvider_;
    Weak<UIViewController> returnScreen_;
    std::shared_ptr<UIViewController> viewController_;
    bool showsSignIn_ = false;
    // Then the child is replaced when this screen appears. Closing it earlier would change the stay of a property that
    // the user has opened from it.
    bool isOfEndedSession_ = false;
    Subscription childTitle_, sessionEnd_, profileChanges_;
};
