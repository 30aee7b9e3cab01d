/*
 * Shows one edit bubble in the input window and takes it down again. For showing, the key window's
 * first responder is asked which actions it allows, and a bubble made from them is pointed at the
 * target rectangle; hiding fades that bubble out. Whether a menu is up is read from the bubble
 * pointer alone, and the watchers that hide it on a touch down or a change of first responder are
 * kept beside it. A target must be set before the first showing, since without a target view in a
 * window nothing appears.
 */
#include "Platform/TextInput/UIMenuController.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/TextInput/InputWindow.h"
#include "Platform/TextInput/MenuBubble.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIGestureRecognizer.h"

namespace {

// Observes touch downs without affecting views or other recognisers.
class TouchDownRecognizer : public UIGestureRecognizer
{
public:
    explicit TouchDownRecognizer(std::function<void()> landed) : landed_(std::move(landed))
    {
        setCancelsTouchesInView(false);
    }

protected:
    void touchesBegan(const UITouches &, const UIEvent &) override
    {
        // Fails before calling out, because the callback can end the subscription that holds this
        // recogniser.
        setState(UIGestureState::Failed);
        landed_();
    }

private:
    std::function<void()> landed_;
};

Subscription onTouchDownIn(UIWindow &window, std::function<void()> landed)
{
    const auto watcher = std::make_shared<TouchDownRecognizer>(std::move(landed));
    window.addGestureRecognizer(watcher);
    // The closure holds the recogniser strongly but the window weakly, so removal is skipped if
    // the window has gone first.
    return Subscription([watcher, window = Weak<UIWindow>(&window)] {
        if (window)
            window->removeGestureRecognizer(watcher.get());
    });
}

std::vector<UIEditAction> actionsOf(const UIResponder &responder)
{
    std::vector<UIEditAction> actions;
    for (const auto action :
         {UIEditAction::Cut, UIEditAction::Copy, UIEditAction::Select, UIEditAction::SelectAll, UIEditAction::Paste}) {
        if (responder.canPerformAction(action))
            actions.push_back(action);
    }
    return actions;
}

} // namespace

UIMenuController &UIMenuController::shared()
{
    return singleton([] { return UIMenuController(); });
}

void UIMenuController::setTargetRect(const QRectF &rect, UIView &view)
{
    targetRect_ = rect;
    targetView_ = &view;
}

QRectF UIMenuController::menuFrame() const
{
    return bubble_ ? bubble_->frame() : QRectF();
}

void UIMenuController::setMenuVisible(bool visible, bool animated)
{
    if (visible)
        show(animated);
    else if (bubble_)
        hide(animated);
}

void UIMenuController::show(bool animated)
{
    UIWindow *const window = UIApplication::shared().keyWindow();
    const Weak<UIResponder> responder = window ? window->firstResponder() : nullptr;
    const auto actions = responder ? actionsOf(*responder.get()) : std::vector<UIEditAction>();
    // With no action to offer or nowhere to point, a menu that is already up is hidden as well.
    if (actions.empty() || !targetView_ || !targetView_->window())
        return setMenuVisible(false, animated);
    const bool wasVisible = isMenuVisible();
    if (wasVisible)
        bubble_->removeFromSuperview();
    else
        NotificationCenter::post(UIMenuControllerWillShowMenuNotification, this);

    window_ = InputWindow::shared();
    bubble_ = std::make_shared<MenuBubble>(actions, [this, responder](UIEditAction action) {
        if (responder)
            responder->performAction(action);
        // Select and Select All show the menu again for the new selection.
        if (action != UIEditAction::Select && action != UIEditAction::SelectAll)
            setMenuVisible(false);
    });
    // Converting to nullptr gives window coordinates, and the window's origin turns them into
    // screen ones: a rectangle at (10, 20) in a window at (0, 100) ends up at (10, 120).
    const QPointF windowOrigin = targetView_->window()->frame().topLeft();
    bubble_->pointAt(targetView_->convertRectTo(targetRect_, nullptr).translated(windowOrigin), window_->bounds());
    window_->addSubview(bubble_);
    // A rebuilt menu keeps its watchers and appears at once, without a second pair of show
    // notifications.
    if (wasVisible)
        return;

    const auto leave = [this](auto &&...) { setMenuVisible(false); };
    watching_.push_back(onTouchDownIn(*targetView_->window(), leave));
    watching_.push_back(NotificationCenter::observe(UIFirstResponderDidChangeNotification, leave));
    bubble_->setAlpha(0);
    UIView::animate(
        animated ? 0.15 : 0, [this] { bubble_->setAlpha(1); },
        [this](bool) { NotificationCenter::post(UIMenuControllerDidShowMenuNotification, this); });
}

void UIMenuController::hide(bool animated)
{
    NotificationCenter::post(UIMenuControllerWillHideMenuNotification, this);
    // The members are emptied before the fade, so isMenuVisible() is false at once and a menu
    // shown meanwhile gets its own bubble. The old subscriptions last until this function returns,
    // as it may be running from one of them.
    const auto ended = std::exchange(watching_, {});
    const auto bubble = std::exchange(bubble_, nullptr);
    const auto window = std::exchange(window_, nullptr);
    bubble->setUserInteractionEnabled(false);
    UIView::animate(
        animated ? 0.25 : 0, [&] { bubble->setAlpha(0); },
        [this, bubble, window](bool) {
            bubble->removeFromSuperview();
            NotificationCenter::post(UIMenuControllerDidHideMenuNotification, this);
        });
}
