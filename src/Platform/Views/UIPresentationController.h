#pragma once

#include "Platform/Views/UIModalPresentation.h"
#include "Platform/Views/UITraitCollection.h"
#include "Platform/Views/UIView.h"
#include "Platform/Views/UIViewControllerTransitionCoordinator.h"

#include <optional>

class UIViewControllerAnimatedTransitioning;
class UIViewControllerContextTransitioning;

// Holds one presented controller on the screen: its place, what is seen around it, and its coming and going.
class UIPresentationController : public Object
{
public:
    UIPresentationController(const std::shared_ptr<UIViewController> &presented,
                             const std::shared_ptr<UIViewController> &presenting);
    ~UIPresentationController() override;

    std::shared_ptr<UIViewController> presentedViewController() const { return presented_.lock(); }
    std::shared_ptr<UIViewController> presentingViewController() const { return presenting_.lock(); }
    UIModalPresentationStyle presentationStyle() const { return style_; }
    // There from the beginning of the presentation to the end of the dismissal.
    const std::shared_ptr<UIView> &containerView() const { return container_; }
    virtual std::shared_ptr<UIView> presentedView() const;
    virtual QRectF frameOfPresentedViewInContainerView() const;

    // False covers only the controller that defines the context.
    virtual bool shouldPresentInFullscreen() const;
    // True when nothing of the presenting controller is seen any more.
    virtual bool shouldRemovePresentersView() const;

    virtual void presentationTransitionWillBegin() {}
    virtual void presentationTransitionDidEnd(bool /*completed*/) {}
    virtual void dismissalTransitionWillBegin() {}
    virtual void dismissalTransitionDidEnd(bool /*completed*/) {}
    // The traveller wants the presented controller to go away.
    virtual void escape();
    virtual void containerViewWillLayoutSubviews();
    virtual void containerViewDidLayoutSubviews() {}
    virtual void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator);
    virtual void preferredContentSizeDidChangeForChildContentContainer(UIViewController &child);

    // What the presented controller has for its own; absent, the presenting controller's.
    virtual std::optional<UITraitCollection> overrideTraitCollection() const { return {}; }

protected:
    // Used where the presented controller brings no animator of its own.
    virtual std::shared_ptr<UIViewControllerAnimatedTransitioning> animator(bool isPresenting) const;

private:
    friend class UIViewController;
    enum class Phase { Away, Presenting, Presented, Dismissing };

    void present(UIViewController &presenter, UIViewController &source, bool animated,
                 std::function<void()> completion);
    void dismiss(bool animated, std::function<void()> completion) { run(false, animated, std::move(completion)); }
    // Takes the place of the presentations below it, whose controllers go unseen.
    void replaceFrom(UIPresentationController &lowest);
    void leave();
    bool isInTransition() const { return transition_ != nullptr; }
    void whenSettled(std::function<void()> work) { afterwards_.push_back(std::move(work)); }

    void run(bool isPresenting, bool animated, std::function<void()> completion);
    void settle(bool wasPresenting, bool completed, bool animated);
    void beginAppearance(bool isComing, bool animated);
    void putPresenterBack();

    Weak<UIViewController> presented_, presenting_, source_;
    UIModalPresentationStyle style_;
    Phase phase_ = Phase::Away;
    std::shared_ptr<UIView> container_;
    // Where the presenter's view belongs, while it may be taken away.
    Weak<UIView> home_;
    size_t placeAtHome_ = 0;
    bool removesPresenter_ = false;
    Weak<UIResponder> firstResponder_; // gets the keyboard back
    std::shared_ptr<UIViewControllerContextTransitioning> transition_;
    std::vector<std::function<void()>> afterwards_;
};
