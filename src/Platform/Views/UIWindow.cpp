/*
 * Keeps a window's visibility, its root controller's appearance callbacks and its registration
 * with UIApplication in step. A controller that is set while the window is hidden gets its
 * appearance callback later, from setHidden(). Resizing runs through a transition coordinator,
 * which the controller receives before the frame changes. First responder changes are counted
 * through FocusChange and announced when the outermost one ends.
 */
#include "Platform/Views/UIWindow.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"

UIWindow::UIWindow() : UIWindow(UIScreen::main().bounds()) {}

UIWindow::UIWindow(const QRectF &frame) : UIView(frame)
{
    // Goes to the layer directly, so a new window starts hidden without the application calls in
    // setHidden().
    layer()->setHidden(true);
    layer()->setFrameRequest([] { UIScreen::main().requestFrame(); });
    textChanges_.on({UIContentSizeCategoryDidChangeNotification, UIApplicationLanguageDidChangeNotification,
                     UIScreenScaleDidChangeNotification},
                    [this] {
                        followTextSettings();
                        if (rootViewController_)
                            rootViewController_->followTextSettingsIfCovered();
                    });
}

UIWindow::~UIWindow()
{
    // A hidden window is skipped because setHidden() has already sent the disappearance.
    if (rootViewController_ && !isHidden())
        rootViewController_->setAppearance(false, false);
    if (!isHidden()) {
        UIApplication::shared().hide(this);
        if (!UIApplication::shared().keyWindow())
            UIApplication::shared().replaceKeyWindow();
    }
    // Destroy the controllers first: they resign first responder, which needs this window.
    rootViewController_ = nullptr;
}

void UIWindow::setWindowLevel(double level)
{
    level_ = level;
    // Shows a visible window again once level_ has its new value; a hidden one keeps the level
    // until it is shown.
    if (!isHidden())
        UIApplication::shared().show(this);
}

void UIWindow::setHidden(bool hidden)
{
    if (hidden == isHidden())
        return;
    UIView::setHidden(hidden);
    if (hidden) {
        UIApplication::shared().hide(this);
        if (isKeyWindow())
            UIApplication::shared().replaceKeyWindow();
    } else {
        UIApplication::shared().show(this);
        // Layout comes before the appearance callback below, so the controller appears with its
        // view already sized to the window.
        layoutIfNeeded();
    }
    if (rootViewController_)
        rootViewController_->setAppearance(!hidden, false);
}

bool UIWindow::isKeyWindow() const
{
    return UIApplication::shared().keyWindow() == this;
}

void UIWindow::makeKeyWindow()
{
    UIApplication::shared().setKeyWindow(this);
}

void UIWindow::makeKeyAndVisible()
{
    makeKeyWindow();
    setHidden(false);
    UIApplication::shared().updateStatusBar();
}

void UIWindow::setRootViewController(std::shared_ptr<UIViewController> controller)
{
    if (rootViewController_ == controller)
        return;
    // Must happen while the old controller is still the root, before the exchange below.
    if (rootViewController_ && rootViewController_->presentedViewController())
        rootViewController_->dismissViewController(false);
    const auto old = std::exchange(rootViewController_, std::move(controller));
    if (old && old->isViewLoaded()) {
        if (!isHidden())
            old->setAppearance(false, false);
        old->view()->removeFromSuperview();
    }
    if (!rootViewController_)
        return;
    const auto view = rootViewController_->view();
    view->setFrame(bounds());
    // Index 0 puts the controller's view beneath subviews that the window already has.
    insertSubview(view, 0);
    if (!isHidden()) {
        layoutIfNeeded();
        rootViewController_->setAppearance(true, false);
        UIApplication::shared().updateStatusBar();
    }
}

void UIWindow::transitionToSize(const QSizeF &size, double duration)
{
    const QRectF place(frame().topLeft(), size);
    const auto root = rootViewController_;
    if (!root) {
        setFrame(place);
        return;
    }
    // Taken from the old bounds, because traitsChanged() expects the traits from before the
    // change.
    const UITraitCollection traits = UITraitCollection::of(bounds().size());
    const auto coordinator = std::make_shared<UIViewControllerTransitionCoordinator>();
    coordinator->setMovement({.duration = areAnimationsEnabled() ? duration : 0});
    root->setTransitionCoordinator(coordinator);
    root->viewWillTransitionToSize(size, *coordinator);
    if (traits != UITraitCollection::of(size))
        root->traitsChanged(traits);
    setFrame(place);
    root->barsChanged();
    layoutIfNeeded();
    coordinator->begin();
    // The controller holds its coordinator weakly, so this capture keeps the coordinator alive
    // until the end. Capturing root lets the transition finish on the same controller even if the
    // window gets another one meanwhile.
    Clock::after(coordinator->transitionDuration(), [root, coordinator] {
        root->setTransitionCoordinator(nullptr);
        coordinator->end();
    }).release();
    UIApplication::shared().updateStatusBar();
}

void UIWindow::setFirstResponder(UIResponder *responder)
{
    const FocusChange change(*this);
    firstResponder_ = responder;
    hasNewFocus_ = true;
}

UIWindow::FocusChange::FocusChange(UIWindow &window) : window_(&window)
{
    ++window.focusChanges_;
}

UIWindow::FocusChange::~FocusChange()
{
    // Two setFirstResponder() calls inside an outer FocusChange move the count 1, 2, 1, 2, 1, 0,
    // so one notification is posted. The weak pointer covers a window that is destroyed in the
    // meantime.
    if (window_ && --window_->focusChanges_ == 0 && std::exchange(window_->hasNewFocus_, false))
        NotificationCenter::post(UIFirstResponderDidChangeNotification, window_.get());
}

UIResponder *UIWindow::nextResponder() const
{
    return &UIApplication::shared();
}

void UIWindow::layoutSubviews()
{
    // Checks isViewLoaded() first because view() would load the view, and leaves a view alone that
    // now sits elsewhere.
    if (rootViewController_ && rootViewController_->isViewLoaded() && rootViewController_->view()->superview() == this)
        rootViewController_->view()->setFrame(bounds());
}
