/*
 * Declares a container that keeps a list of controllers, a selected index and the child now on
 * screen. The index may change before the view exists, and the child on screen catches up when the
 * view loads. Selecting in code and tapping a tab share the same path, but tapping also consults
 * the delegate.
 */
#pragma once

#include "Platform/Containers/Tabs/UITabBar.h"
#include "Platform/Views/UIViewController.h"

class UITabBarController;

class UITabBarControllerDelegate
{
public:
    virtual ~UITabBarControllerDelegate() = default;
    // Both are called only for the user's taps.
    virtual bool tabBarControllerShouldSelect(UITabBarController &, UIViewController &) { return true; }
    // Also called when the selected tab is tapped again, after its navigation stack was told to
    // pop.
    virtual void tabBarControllerDidSelect(UITabBarController &, UIViewController &) {}
};

// Shows one of several controllers, selected with a tab bar.
class UITabBarController : public UIViewController
{
public:
    using Controllers = std::vector<std::shared_ptr<UIViewController>>;

    UITabBarController();

    const Controllers &viewControllers() const { return controllers_; }
    void setViewControllers(Controllers controllers);
    // Null if the list is empty or the index is out of range.
    std::shared_ptr<UIViewController> selectedViewController() const;
    // Ignores a controller that isn't in the list.
    void setSelectedViewController(const std::shared_ptr<UIViewController> &controller);
    size_t selectedIndex() const { return selected_; }
    // The index isn't checked. One past the end selects no tab and empties the screen.
    virtual void setSelectedIndex(size_t index);

    const std::shared_ptr<UITabBar> &tabBar() const { return tabBar_; }
    // With a coordinator, the bar animates alongside the transition.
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
    // The child on screen, null until the view is loaded. It can differ from the selected
    // controller until then.
    std::shared_ptr<UIViewController> shown_;
    std::shared_ptr<UITabBar> tabBar_;
    Weak<UITabBarControllerDelegate> delegate_;
    // The state that was last asked for. During a transition the bar itself may still be visible
    // while this is true.
    bool hidden_ = false;
};

// The enclosing tab bar controller, or null.
UITabBarController *tabBarController(const UIViewController &controller);
