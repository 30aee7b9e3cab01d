#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "UI/Presentation/VisibleViewController.h"

class SideMenuList;
class UILabel;
class UIPanGestureRecognizer;
class UIScreenEdgePanGestureRecognizer;

// The container of the top-level screens. Shows one at a time; the menu slides over it from the leading edge.
class SideMenuViewController : public UIViewController, public SideMenu, public UIGestureRecognizerDelegate
{
public:
    using Controllers = std::vector<std::shared_ptr<UIViewController>>;

    // Listed by their side menu items; the first is the start screen.
    const Controllers &viewControllers() const { return controllers_; }
    void setViewControllers(const Controllers &controllers);
    std::shared_ptr<UIViewController> selectedViewController() const override { return selected_; }
    void selectViewController(const std::shared_ptr<UIViewController> &controller);
    // For empty states, such as an empty list of favourites.
    void navigateToStartupFromViewController(UIViewController &from);

    bool isMenuOpen() const { return isOpen_; }
    void setMenuOpen(bool open, bool animated);

    void loadView() override;
    void viewDidLayoutSubviews() override;
    UIViewController *childViewControllerForStatusBarStyle() const override { return selected_.get(); }
    UIViewController *childViewControllerForStatusBarHidden() const override { return selected_.get(); }
    bool accessibilityPerformEscape() override;

private:
    void show(const std::shared_ptr<UIViewController> &controller);
    std::shared_ptr<UIView> makePanel();
    void listControllers();
    // Whether a swipe that starts with this touch may open the menu.
    bool gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch) override;
    void follow(const UIPanGestureRecognizer &swipe);
    // 0 is closed, 1 is fully open.
    void placeMenu(double openness);

    Controllers controllers_;
    std::shared_ptr<UIViewController> selected_, shown_;
    std::shared_ptr<UIView> menu_, shade_, panel_;
    std::shared_ptr<UILabel> name_;
    std::shared_ptr<SideMenuList> list_;
    std::shared_ptr<UIScreenEdgePanGestureRecognizer> openingSwipe_;
    double openness_ = 0;
    bool isOpen_ = false;
};
