/*
 * Manages a view that is loaded on first use, and the tree of child controllers around it.
 * Appearance, trait, size and bar changes enter at one controller and are passed down to its
 * children, and mostly on to the controller it presents. Bar insets go the other way: a child asks
 * its parent, up to the root, which measures the status bar. Children are owned through shared
 * pointers, while the links back from a view or child are raw and must be cleared by hand.
 */
#include "Platform/Views/UIViewController.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Presentation/UIPresentationController.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

UIViewController::UIViewController() : languageChanges_(UIApplication::languageChanges()) {}

UIViewController::~UIViewController()
{
    if (presented_ && presented_->presentation_)
        presented_->presentation_->leave();
    // The view and the children can outlive this controller if others hold them, so their raw
    // pointers to it are cleared.
    if (view_)
        view_->viewController_ = nullptr;
    for (const auto &child : children_)
        child->parent_ = nullptr;
}

const Fields &UIViewController::fields() const
{
    static const Fields table = UIResponder::fields().with({
        property("title", &UIViewController::title, &UIViewController::setTitle),
        property("preferredContentSize", &UIViewController::preferredContentSize,
                 &UIViewController::setPreferredContentSize),
        observable("transitionCoordinator"),
        derived("visible", &UIViewController::isVisible),
        derived("editing", &UIViewController::isEditing),
    });
    return table;
}

const std::shared_ptr<UIView> &UIViewController::view()
{
    // loadView has to call setView, as it does by default. viewDidLoad runs once the view is
    // stored, so it can call view() without loading again.
    if (!view_) {
        loadView();
        viewDidLoad();
    }
    return view_;
}

void UIViewController::setView(std::shared_ptr<UIView> view)
{
    if (view_)
        view_->viewController_ = nullptr;
    view_ = std::move(view);
    // The guides were made along the old view. The next request makes new ones.
    topGuide_ = bottomGuide_ = nullptr;
    if (view_)
        view_->viewController_ = this;
}

const std::shared_ptr<UILayoutSupport> &UIViewController::topLayoutGuide()
{
    // Asking for a guide loads the view if necessary.
    if (!topGuide_)
        topGuide_ = UILayoutSupport::along(*view(), NSLayoutAttribute::Top);
    return topGuide_;
}

const std::shared_ptr<UILayoutSupport> &UIViewController::bottomLayoutGuide()
{
    if (!bottomGuide_)
        bottomGuide_ = UILayoutSupport::along(*view(), NSLayoutAttribute::Bottom);
    return bottomGuide_;
}

void UIViewController::loadView()
{
    auto view = std::make_shared<UIView>(UIScreen::main().bounds());
    view->setAutoresizingMask(FlexibleSize);
    setView(std::move(view));
}

void UIViewController::setPreferredContentSize(const QSizeF &size)
{
    if (!change("preferredContentSize", preferredContentSize_, size))
        return;
    if (parent_)
        parent_->preferredContentSizeDidChangeForChild(*this);
    if (presentation_)
        presentation_->preferredContentSizeDidChangeForChildContentContainer(*this);
}

void UIViewController::followTextSettings(bool hasNewSize)
{
    const auto keptAlive = weak_from_this().lock(); // a screen may close itself
    // Iterates over a copy, because a handler may add or remove children and so invalidate
    // iterators into the member. The other loops that call out to children do the same.
    const auto children = children_;
    for (const auto &child : children)
        child->followTextSettingsIfCovered();
    if (presented_)
        presented_->followTextSettingsIfCovered();
    const int language = UIApplication::languageChanges();
    // Stores the new count before the call, so several language changes since the last check lead
    // to a single notification.
    if (std::exchange(languageChanges_, language) != language)
        languageDidChange();
    if (hasNewSize)
        textSizeDidChange();
}

// Its view isn't in the window then.
void UIViewController::followTextSettingsIfCovered()
{
    // The temporary copy keeps the view alive during the call, even if a handler replaces it.
    if (view_ && !view_->window())
        std::shared_ptr(view_)->followTextSettings();
}

void UIViewController::viewWillAppear(bool) {}
void UIViewController::viewDidAppear(bool) {}
void UIViewController::viewWillDisappear(bool) {}
void UIViewController::viewDidDisappear(bool) {}

void UIViewController::beginAppearanceTransition(bool isAppearing, bool animated)
{
    // Ignores a repeated call for the same direction. A transition can still be reversed midway,
    // from appearing to disappearing.
    if (isAppearing == isVisibleOrAppearing())
        return;
    // Set before the callbacks, so that code they run sees the new state.
    appearance_ = isAppearing ? Appearance::Appearing : Appearance::Disappearing;
    isAnimated_ = animated;
    view(); // load the view before viewWillAppear
    isAppearing ? viewWillAppear(animated) : viewWillDisappear(animated);
    if (shouldAutomaticallyForwardAppearanceMethods()) {
        const auto children = children_;
        for (const auto &child : children) {
            // Checks isViewLoaded first, because view() would load the view of a child that isn't
            // shown.
            if (child->isViewLoaded() && child->view()->isDescendantOf(view_.get()))
                child->beginAppearanceTransition(isAppearing, animated);
        }
    }
}

void UIViewController::endAppearanceTransition()
{
    // Without a matching begin there is nothing to finish. The loop below relies on this when it
    // calls children that begin skipped.
    if (appearance_ != Appearance::Appearing && appearance_ != Appearance::Disappearing)
        return;
    const bool isSeen = appearance_ == Appearance::Appearing;
    appearance_ = isSeen ? Appearance::Seen : Appearance::Unseen;
    if (shouldAutomaticallyForwardAppearanceMethods()) {
        const auto children = children_;
        for (const auto &child : children)
            child->endAppearanceTransition();
    }
    // Children have finished by now, whereas in begin the parent is notified first. The animated
    // flag is the one given to begin.
    isSeen ? viewDidAppear(isAnimated_) : viewDidDisappear(isAnimated_);
    hasAppearedInParent_ |= isSeen;
    didChange("visible");
}

void UIViewController::setAppearance(bool isSeen, bool animated)
{
    // If the same transition has already begun, this call does nothing and the next one completes
    // it, with the flag it began with.
    beginAppearanceTransition(isSeen, animated);
    endAppearanceTransition();
}

void UIViewController::addChildViewController(std::shared_ptr<UIViewController> child)
{
    if (child->parent_ == this)
        return;
    // Leaves the former parent first, so that a controller is never in two lists of children.
    child->removeFromParentViewController();
    // Only willMove is called here; as in UIKit, didMove is left to the container, once the
    // child's view is in place.
    child->willMoveToParentViewController(this);
    child->parent_ = this;
    child->hasAppearedInParent_ = false;
    children_.push_back(std::move(child));
}

void UIViewController::removeFromParentViewController()
{
    if (!parent_)
        return;
    auto &siblings = parent_->children_;
    const auto self = std::ranges::find(siblings, this, &std::shared_ptr<UIViewController>::get);
    // The list may hold the last reference, and erasing it would destroy this object before the
    // method ends.
    const auto keptAlive = *self;
    siblings.erase(self);
    parent_ = nullptr;
    didMoveToParentViewController(nullptr);
}

// Traits and bar insets

UITraitCollection UIViewController::traitCollection() const
{
    // The nearest source wins: an override on this controller, then its presentation, then the
    // parent, and finally the screen size.
    if (overrideTraits_)
        return *overrideTraits_;
    if (const auto own = presentation_ ? presentation_->overrideTraitCollection() : std::nullopt)
        return *own;
    return parent_ ? parent_->traitCollection() : UITraitCollection::of(UIScreen::main().bounds().size());
}

void UIViewController::traitsChanged(const UITraitCollection &before)
{
    traitCollectionDidChange(before);
    const auto children = children_;
    for (const auto &child : children)
        child->traitsChanged(before);
    if (presented_)
        presented_->traitsChanged(before);
}

void UIViewController::viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator)
{
    const auto children = children_;
    for (const auto &child : children)
        child->viewWillTransitionToSize(size, coordinator);
    if (presented_)
        presented_->presentation_->viewWillTransitionToSize(size, coordinator);
}

UIEdgeInsets UIViewController::barInsets() const
{
    if (parent_)
        return parent_->barInsetsForChild(*this);
    if (!view_ || !view_->window())
        return {};
    // In window coordinates. With a status bar ending at 20, a view starting at 12 gets an inset
    // of 8, and one starting at 30 gets none.
    const double top = view_->convertPointTo({}, nullptr).y();
    return {.top = std::max(0.0, UIApplication::shared().statusBarFrame().bottom() - top)};
}

UIEdgeInsets UIViewController::barInsetsForChild(const UIViewController &child) const
{
    if (!child.view_ || !view_ || !child.view_->isDescendantOf(view_.get()))
        return {};
    const UIEdgeInsets own = barInsets();
    const QRectF place = child.view_->convertRectTo(child.view_->bounds(), view_.get());
    // Only the part of a bar that overlaps the child counts. With a top inset of 64, a child
    // starting at 44 gets 20. With a bottom inset of 49 in a height of 600, a child ending at 580
    // gets 49 - 20 = 29.
    return {.top = std::max(0.0, own.top - place.top()),
            .bottom = std::max(0.0, own.bottom - (view_->bounds().height() - place.bottom()))};
}

void UIViewController::placeBarGuides()
{
    // setView drops the guides along with their view, so a guide here implies a view. Outside a
    // window the guides keep their last lengths.
    if ((!topGuide_ && !bottomGuide_) || !view_->window())
        return;
    const UIEdgeInsets insets = barInsets();
    if (topGuide_)
        topGuide_->setLength(insets.top);
    if (bottomGuide_)
        bottomGuide_->setLength(insets.bottom);
}

void UIViewController::barsChanged()
{
    // Only marks the view; the layout itself comes later, when the whole tree has been told.
    if (view_)
        view_->setNeedsLayout();
    for (const auto &child : children_)
        child->barsChanged();
    if (presented_)
        presented_->barsChanged();
}

// Status bar and orientation

bool UIViewController::prefersStatusBarHidden() const
{
    return traitCollection().verticalSizeClass == UIUserInterfaceSizeClass::Compact;
}

void UIViewController::setNeedsStatusBarAppearanceUpdate()
{
    UIApplication::shared().updateStatusBar();
}

unsigned UIViewController::supportedInterfaceOrientations() const
{
    return Device::isTablet() ? UIInterfaceOrientationMaskAll : UIInterfaceOrientationMaskAllButUpsideDown;
}

UIInterfaceOrientation UIViewController::preferredInterfaceOrientationForPresentation() const
{
    using enum UIInterfaceOrientation;
    // Tries the current orientation first, to avoid a needless rotation. Upside down is the last
    // resort and is returned without checking the mask.
    for (const auto orientation : {UIScreen::main().interfaceOrientation(), Portrait, LandscapeRight, LandscapeLeft}) {
        if (supportedInterfaceOrientations() & maskOf(orientation))
            return orientation;
    }
    return PortraitUpsideDown;
}

void UIViewController::attemptRotationToDeviceOrientation()
{
    UIScreen::main().rotateIfAllowed();
}

bool UIViewController::accessibilityPerformEscape()
{
    // Applies only to the controller that was itself presented and still has a presenter.
    if (!presentation_ || presentation_->presentedViewController().get() != this || !presentingViewController())
        return false;
    presentation_->escape();
    return true;
}

UIResponder *UIViewController::nextResponder() const
{
    // A presented view sits in the presentation's container, so events continue at the presenting
    // controller instead of the superview.
    if (presentation_ && presentation_->containerView())
        return presentation_->presentingViewController().get();
    return view_ ? view_->superview() : nullptr;
}

UIWindow *UIViewController::responderWindow() const
{
    return view_ ? view_->window() : nullptr;
}
