#pragma once

#include "Platform/Containers/UITabBar.h"
#include "Platform/Views/UIViewController.h"

class UITabBarController;

class UITabBarControllerDelegate
{
public:
    virtual ~UITabBarControllerDelegate() = default;
    // Both are about the traveller's taps only.
    virtual bool tabBarControllerShouldSelect(UITabBarController &, UIViewController &) { return true; }
    virtual void tabBarControllerDidSelect(UITabBarController &, UIViewController &) {}
};

// Several screens side by side, of which a bar shows one at a time.
class UITabBarController : public UIViewController
{
public:
    using Controllers = std::vector<std::shared_ptr<UIViewController>>;

    UITabBarController();

    const Controllers &viewControllers() const { return controllers_; }
    void setViewControllers(Controllers controllers);
    std::shared_ptr<UIViewController> selectedViewController() const;
    void setSelectedViewController(const std::shared_ptr<UIViewController> &controller);
    size_t selectedIndex() const { return selected_; }
    virtual void setSelectedIndex(size_t index);

    const std::shared_ptr<UITabBar> &tabBar() const { return tabBar_; }
    bool isTabBarHidden() const { return hidden_; }
    // With a coordinator the bar leaves or comes together with the screens that move.
    void setTabBarHidden(bool hidden, UIViewControllerTransitionCoordinator *coordinator = nullptr, bool isPush = true);

    void setDelegate(Weak<UITabBarControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void loadView() override;
    UIEdgeInsets barInsetsForChild(const UIViewController &child) const override;
    UIViewController *childViewControllerForStatusBarStyle() const override { return selectedViewController().get(); }
    UIViewController *childViewControllerForStatusBarHidden() const override { return selectedViewController().get(); }
    bool shouldAutorotate() const override;
    unsigned supportedInterfaceOrientations() const override;

private:
    void tapped(size_t index);
    void show(const std::shared_ptr<UIViewController> &controller);
    void arrange();

    Controllers controllers_;
    size_t selected_ = 0;
    std::shared_ptr<UIViewController> shown_;
    std::shared_ptr<UITabBar> tabBar_;
    Weak<UITabBarControllerDelegate> delegate_;
    bool hidden_ = false;
};

// The one around the controller, if there is one.
UITabBarController *tabBarController(const UIViewController &controller);
