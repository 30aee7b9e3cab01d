#pragma once

#include "Platform/Containers/Navigation/UINavigationBar.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/UIViewController.h"

class UINavigationController;
class UIPercentDrivenInteractiveTransition;
class UIScreenEdgePanGestureRecognizer;

enum class UINavigationControllerOperation { None, Push, Pop };

class UINavigationControllerDelegate
{
public:
    virtual ~UINavigationControllerDelegate() = default;

    using Controller = std::shared_ptr<UIViewController>;
    using Animator = std::shared_ptr<UIViewControllerAnimatedTransitioning>;

    virtual void navigationControllerWillShowViewController(UINavigationController &, UIViewController &,
                                                            bool /*animated*/)
    {
    }
    virtual void navigationControllerDidShowViewController(UINavigationController &, UIViewController &,
                                                           bool /*animated*/)
    {
    }
    // A null animator selects the default slide transition.
    virtual Animator animationControllerForOperation(UINavigationController &, UINavigationControllerOperation,
                                                     const Controller & /*from*/, const Controller & /*to*/)
    {
        return nullptr;
    }
    virtual std::shared_ptr<UIViewControllerInteractiveTransitioning>
    interactionControllerForAnimationController(UINavigationController &, const Animator &)
    {
        return nullptr;
    }
};

// A stack of view controllers. Shows the top one under a navigation bar.
class UINavigationController : public UIViewController
{
public:
    using Controllers = std::vector<std::shared_ptr<UIViewController>>;

    explicit UINavigationController(const std::shared_ptr<UIViewController> &root = nullptr);
    ~UINavigationController() override;

    // The stack changes immediately; the transitions are queued and run one at a time.
    const Controllers &viewControllers() const { return stack_; }
    virtual void setViewControllers(const Controllers &controllers, bool animated = false);
    virtual void pushViewController(const std::shared_ptr<UIViewController> &controller, bool animated);
    // These return the popped controllers. The root is never popped.
    virtual std::shared_ptr<UIViewController> popViewController(bool animated);
    virtual Controllers popToViewController(const std::shared_ptr<UIViewController> &controller, bool animated);
    virtual Controllers popToRootViewController(bool animated);
    std::shared_ptr<UIViewController> topViewController() const { return stack_.empty() ? nullptr : stack_.back(); }
    // The top controller, or the controller presented over it.
    std::shared_ptr<UIViewController> visibleViewController() const;

    const std::shared_ptr<UINavigationBar> &navigationBar() const { return navigationBar_; }
    bool isNavigationBarHidden() const { return navigationBarHidden_; }
    virtual void setNavigationBarHidden(bool hidden, bool animated = false);

    // Whether a controller in the stack hides the bottom bar of the enclosing container.
    bool hidesBottomBar() const;

    // Called when the back button is tapped, not for programmatic pops. The other two are called for every change.
    virtual bool navigationBarShouldPopItem(UINavigationBar &, UINavigationItem &) { return true; }
    virtual void navigationBarDidPushItem(UINavigationBar &, UINavigationItem &) {}
    virtual void navigationBarDidPopItem(UINavigationBar &, UINavigationItem &) {}

    // The edge swipe that pops. Its delegate disables it when there is no back button; with a null delegate it always
    // works.
    const std::shared_ptr<UIScreenEdgePanGestureRecognizer> &interactivePopGestureRecognizer() const
    {
        return popGesture_;
    }

    void setDelegate(Weak<UINavigationControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    UINavigationControllerDelegate *delegate() const { return delegate_.get(); }
    const Weak<UINavigationControllerDelegate> &weakDelegate() const { return delegate_; }

    void loadView() override;
    UIEdgeInsets barInsetsForChild(const UIViewController &child) const override;
    void preferredContentSizeDidChangeForChild(UIViewController &child) override;
    UIStatusBarStyle preferredStatusBarStyle() const override;
    UIViewController *childViewControllerForStatusBarStyle() const override;
    UIViewController *childViewControllerForStatusBarHidden() const override { return topViewController().get(); }
    bool shouldAutorotate() const override;
    unsigned supportedInterfaceOrientations() const override;
    bool accessibilityPerformEscape() override;

private:
    class PopGestureDelegate;
    struct Change;

    bool holds(const UIViewController *controller) const;
    void changeStack(Controllers controllers, bool animated);
    void settleChildren();
    void showTop(const Controllers &before, bool animated);
    void run(std::unique_ptr<Change> change);
    void settle(bool completed);
    // With a coordinator, the bars animate alongside the transition.
    void showBars(UIViewControllerTransitionCoordinator *coordinator);
    void layoutBars();
    void placeBars();
    double barHeight() const;
    void arrange();
    QRectF frameOf(const UIViewController &controller) const;
    bool canGoBack() const;
    void goBack();
    void swipeBack();

    Controllers stack_;
    Controllers arriving_; // didMoveToParentViewController is still pending
    std::shared_ptr<UIViewController> shown_;
    std::unique_ptr<Change> change_; // the running transition
    std::optional<bool> nextChange_; // a queued transition; the value is its `animated` flag
    std::shared_ptr<UIView> screens_;
    std::shared_ptr<UINavigationBar> navigationBar_;
    std::shared_ptr<UIScreenEdgePanGestureRecognizer> popGesture_;
    std::shared_ptr<PopGestureDelegate> popGestureDelegate_;
    std::shared_ptr<UIPercentDrivenInteractiveTransition> swipe_;
    Weak<UINavigationControllerDelegate> delegate_;
    bool navigationBarHidden_ = false;
    bool barIsHidden_ = false; // the state on screen
};

// The enclosing navigation controller, or null.
UINavigationController *navigationController(const UIViewController &controller);

// Hides the bottom bars while this controller, or one above it, is at the top of the stack.
bool hidesBottomBarWhenPushed(const UIViewController &controller);
void setHidesBottomBarWhenPushed(const UIViewController &controller, bool hides);
