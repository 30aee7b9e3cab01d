/*
 * Presents and dismisses controllers, and answers where a controller stands in that chain. A
 * presenter holds the presented controller in presented_, and that one holds its
 * UIPresentationController in presentation_, which does the actual showing and hiding. A request
 * that comes during a transition waits with whenSettled() and then starts over, because the chain
 * may have changed by then. Lookups such as presentedViewController() climb parent_, so that a
 * child gets the answer of the container it is in.
 */
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Presentation/SheetPresentationController.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIViewController.h"

void UIViewController::setTransitioningDelegate(Weak<UIViewControllerTransitioningDelegate> delegate)
{
    transitioningDelegate_ = std::move(delegate);
}

// Creates the presentation on first use, so that it can be set up before the popover is presented;
// the presenter is still unknown then, hence the null. Returns null for another style.
UIPopoverPresentationController *UIViewController::popoverPresentationController()
{
    if (modalPresentationStyle() != UIModalPresentationStyle::Popover)
        return nullptr;
    if (!presentation_) {
        const auto self = sharedPointerTo(*this);
        presentation_ = std::make_shared<UIPopoverPresentationController>(self, nullptr);
    }
    return dynamic_cast<UIPopoverPresentationController *>(presentation_.get());
}

UIModalPresentationStyle UIViewController::presentationStyleIn(const UITraitCollection &traits)
{
    using enum UIModalPresentationStyle;
    const UIModalPresentationStyle style = modalPresentationStyle();
    if (!traits.isCompact())
        return style;
    if (style == PageSheet || style == FormSheet)
        return FullScreen;
    return style == Popover ? popoverPresentationController()->adaptivePresentationStyle() : style;
}

std::shared_ptr<UIPresentationController> UIViewController::makePresentation(UIViewController &source)
{
    using enum UIModalPresentationStyle;
    const auto self = sharedPointerTo(*this);
    const auto presenting = sharedPointerTo(source);
    const UIModalPresentationStyle style = presentationStyleIn(source.traitCollection());
    std::shared_ptr<UIPresentationController> presentation;
    // This is the object that popoverPresentationController() hands out, so what was set on it
    // beforehand holds. A popover that adapts to another style gets a new presentation below
    // instead.
    if (style == Popover) {
        popoverPresentationController();
        return presentation_;
    }
    if (style == Custom && transitioningDelegate())
        presentation =
            transitioningDelegate()->presentationControllerForPresentedViewController(self, presenting, presenting);
    if (style == PageSheet || style == FormSheet)
        presentation = std::make_shared<SheetPresentationController>(self, presenting);
    if (!presentation)
        presentation = std::make_shared<UIPresentationController>(self, presenting);
    // The adapted style, which may differ from modalPresentationStyle(): a PageSheet from a
    // compact source is noted as FullScreen.
    presentation->style_ = style;
    return presentation;
}

UIPresentationController *UIViewController::presentationInTransition() const
{
    for (const UIViewController *controller = this; controller; controller = controller->parent_) {
        for (const auto &presentation :
             {controller->presented_ ? controller->presented_->presentation_ : nullptr, controller->presentation_}) {
            if (presentation && presentation->isInTransition())
                return presentation.get();
        }
    }
    return nullptr;
}

void UIViewController::presentViewController(const std::shared_ptr<UIViewController> &controller, bool animated,
                                             std::function<void()> completion)
{
    if (UIPresentationController *busy = presentationInTransition()) {
        // The lambda holds the controller until then. The new attempt runs all checks again and
        // waits once more if another transition has begun.
        busy->whenSettled(guarded(this, [this, controller, animated, completion = std::move(completion)] {
            presentViewController(controller, animated, completion);
        }));
        return;
    }
    const auto refuse = [](const char *reason) { qWarning("A controller can't be presented: %s.", reason); };
    // A refusal logs a warning, links nothing and doesn't call the completion.
    if (controller->presentingViewController())
        return refuse("it is presented already");
    const auto presentation = controller->makePresentation(*this);
    const bool isInContext = !presentation->shouldPresentInFullscreen();
    // A full-screen presentation climbs to the outermost parent. One in context stops at the
    // nearest controller, this one included, that defines a presentation context.
    UIViewController *presenter = this;
    while (presenter->parent_ && !(isInContext && presenter->definesPresentationContext_))
        presenter = presenter->parent_;
    if (presenter->presented_)
        return refuse("its presenter already presents another one");
    if (!presenter->view_ || !presenter->view_->window())
        return refuse("its presenter isn't on the screen");
    presenter->presented_ = controller;
    controller->presentation_ = presentation;
    presentation->present(*presenter, *this, animated, std::move(completion));
}

void UIViewController::dismissViewController(bool animated, std::function<void()> completion)
{
    // The nearest controller up the parents that presents something closes that. Only if there is
    // none does this controller, or a parent of it, get dismissed itself.
    UIViewController *presenter = this;
    while (presenter && !presenter->presented_)
        presenter = presenter->parent_;
    if (!presenter)
        presenter = presentingViewController().get();
    if (presenter)
        presenter->dismissPresented(animated, std::move(completion));
    else if (completion)
        completion();
}

void UIViewController::dismissPresented(bool animated, std::function<void()> completion)
{
    // Marks which presentation is meant. If another one has taken its place after a wait, that one
    // stays and only the completion runs.
    const auto lowest = presented_->presentation_;
    const auto whenSettled = [&](UIPresentationController &presentation) {
        presentation.whenSettled([self = Weak<UIViewController>(this), lowest, animated, completion] {
            if (self && self->presented_ && self->presented_->presentation_ == lowest)
                self->dismissPresented(animated, completion);
            else if (completion)
                completion();
        });
    };
    // Closes the whole stack with the animation of its top. If this controller presents B and B
    // presents C, top ends at C, whose presentation takes over from B's and is then dismissed. The
    // search stops early at a presentation in transition, which has to settle first.
    auto top = presented_;
    while (top->presented_ && !top->presentation_->isInTransition())
        top = top->presented_;
    if (top->presentation_->isInTransition())
        return whenSettled(*top->presentation_);
    if (top != presented_) {
        top->presentation_->replaceFrom(*lowest);
        // A controller that has left may have dismissed the top one.
        if (!top->presentation_) {
            if (completion)
                completion();
            return;
        }
        // Checked again, because replaceFrom() may have led to a new transition.
        if (top->presentation_->isInTransition())
            return whenSettled(*top->presentation_);
    }
    top->presentation_->dismiss(animated, std::move(completion));
}

std::shared_ptr<UIViewController> UIViewController::presentedViewController() const
{
    const UIViewController *controller = this;
    while (controller->parent_ && !controller->presented_)
        controller = controller->parent_;
    return controller->presented_;
}

std::shared_ptr<UIViewController> UIViewController::presentingViewController() const
{
    using Phase = UIPresentationController::Phase;
    for (const UIViewController *controller = this; controller; controller = controller->parent_) {
        // A presentation can exist without being shown, as a popover's does while it is set up;
        // Away rules that out.
        if (controller->presentation_ && controller->presentation_->phase_ != Phase::Away)
            return controller->presentation_->presentingViewController();
    }
    return nullptr;
}

bool UIViewController::isBeingPresented() const
{
    return presentation_ && presentation_->phase_ == UIPresentationController::Phase::Presenting;
}

bool UIViewController::isBeingDismissed() const
{
    return presentation_ && presentation_->phase_ == UIPresentationController::Phase::Dismissing;
}

std::shared_ptr<UIViewControllerTransitionCoordinator> UIViewController::transitionCoordinator() const
{
    const UIViewController *controller = this;
    while (controller->parent_ && !controller->coordinator_)
        controller = controller->parent_;
    return controller->coordinator_.lock();
}

void UIViewController::setTransitionCoordinator(
    const std::shared_ptr<UIViewControllerTransitionCoordinator> &coordinator)
{
    willChange("transitionCoordinator");
    coordinator_ = coordinator;
    didChange("transitionCoordinator");
}

UIViewController *UIViewController::coveringViewController() const
{
    // A controller on its way out no longer covers, so the one below it counts as the front one
    // again.
    if (presented_ && presented_->presentation_->shouldRemovePresentersView() && !presented_->isBeingDismissed())
        return presented_.get();
    for (const auto &child : children_) {
        if (UIViewController *covering = child->isVisible() ? child->coveringViewController() : nullptr)
            return covering;
    }
    return nullptr;
}
