#pragma once

#include "Platform/Views/Presentation/UIModalPresentation.h"
#include "Platform/Views/Presentation/UIViewControllerTransitionCoordinator.h"
#include "Platform/Views/UITraitCollection.h"
#include "Platform/Views/UIView.h"

#include <optional>

class UIViewControllerAnimatedTransitioning;
class UIViewControllerContextTransitioning;

// Manages one presented controller: its frame, the surrounding views, and its presentation and dismissal.
class UIPresentationController : public Object
{
public:
    UIPresentationController(const std::shared_ptr<UIViewController> &presented,
                             const std::shared_ptr<UIViewController> &presenting);
    ~UIPresentationController() override;

    std::shared_ptr<UIViewController> presentedViewController() const { return presented_.lock(); }
    std::shared_ptr<UIViewController> presentingViewController() const { return presenting_.lock(); }
    UIModalPresentationStyle presentationStyle() const { return style_; }
    // Non-null from the start of the presentation to the end of the dismissal.
    const std::shared_ptr<UIView> &containerView() const { return container_; }
    virtual std::shared_ptr<UIView> presentedView() const;
    virtual QRectF frameOfPresentedViewInContainerView() const;

    // If false, only the controller that defines the presentation context is covered.
    virtual bool shouldPresentInFullscreen() const;
    // True if the presenting controller is completely covered.
    virtual bool shouldRemovePresentersView() const;

    virtual void presentationTransitionWillBegin() {}
    virtual void presentationTransitionDidEnd(bool /*completed*/) {}
    virtual void dismissalTransitionWillBegin() {}
    virtual void dismissalTransitionDidEnd(bool /*completed*/) {}
    // Called when the user asks to dismiss the presented controller.
    virtual void escape();
    virtual void containerViewWillLayoutSubviews();
    virtual void containerViewDidLayoutSubviews() {}
    virtual void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator);
    virtual void preferredContentSizeDidChangeForChildContentContainer(UIViewController &child);

    // The presented controller's traits. With std::nullopt it inherits the presenter's.
    virtual std::optional<UITraitCollection> overrideTraitCollection() const { return {}; }

protected:
    // The default animator, used if the presented controller provides none.
    virtual std::shared_ptr<UIViewControllerAnimatedTransitioning> animator(bool isPresenting) const;

private:
    friend class UIViewController;
    enum class Phase { Away, Presenting, Presented, Dismissing };

    void present(UIViewController &presenter, UIViewController &source, bool animated,
                 std::function<void()> completion);
    void dismiss(bool animated, std::function<void()> completion) { run(false, animated, std::move(completion)); }
    // Replaces the presentations below it, whose controllers are dismissed without being shown.
    void replaceFrom(UIPresentationController &lowest);
    void leave();
    bool isInTransition() const { return transition_ != nullptr; }
    void whenSettled(std::function<void()> work) { afterwards_.push_back(std::move(work)); }

    void run(bool isPresenting, bool animated, std::function<void()> completion);
    void settle(bool wasPresenting, bool completed, bool animated);
    void beginAppearance(bool isComing, bool animated);
    void putPresenterBack();
    void rememberFocus(UIResponder *responder);
    void restoreFocus();

    Weak<UIViewController> presented_, presenting_, source_;
    UIModalPresentationStyle style_;
    Phase phase_ = Phase::Away;
    std::shared_ptr<UIView> container_;
    // The superview of the presenter's view, while that view is removed.
    Weak<UIView> home_;
    size_t placeAtHome_ = 0;
    bool removesPresenter_ = false;
    // Restored after dismissal.
    Weak<UIResponder> firstResponder_, accessoryOwner_;
    std::shared_ptr<UIViewControllerContextTransitioning> transition_;
    std::vector<std::function<void()>> afterwards_;
};
