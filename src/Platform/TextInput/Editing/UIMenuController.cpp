#include "Platform/TextInput/Editing/UIMenuController.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/TextInput/Editing/MenuBubble.h"
#include "Platform/TextInput/Keyboard/InputWindow.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"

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
    return Subscription([watcher, window = Weak<UIWindow>(&window)] {
        if (window)
            window->removeGestureRecognizer(watcher.get());
    });
}

QString menuTitle(UIEditAction action)
{
    const auto text = [](const char *english) { return UIApplication::shared().systemText(english); };
    switch (action) {
    case UIEditAction::Cut: return text("Cut");
    case UIEditAction::Copy: return text("Copy");
    case UIEditAction::Select: return text("Select");
    case UIEditAction::SelectAll: return text("Select All");
    case UIEditAction::Paste: return text("Paste");
    }
    return {};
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

std::vector<UIMenuItem> UIMenuController::itemsFor(UIResponder &responder)
{
    std::vector<UIMenuItem> items;
    for (const auto action :
         {UIEditAction::Cut, UIEditAction::Copy, UIEditAction::Select, UIEditAction::SelectAll, UIEditAction::Paste}) {
        if (!responder.canPerformAction(action))
            continue;
        items.push_back({menuTitle(action), [this, responder = Weak<UIResponder>(&responder), action] {
                             if (responder)
                                 responder->performAction(action);
                             // Select and Select All show the menu again for the new selection.
                             if (action != UIEditAction::Select && action != UIEditAction::SelectAll)
                                 setMenuVisible(false);
                         }});
    }
    for (const UIMenuItem &item : menuItems_) {
        items.push_back({item.title, [this, action = item.action] {
                             action();
                             setMenuVisible(false);
                         }});
    }
    return items;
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
    UIResponder *const responder = window ? window->firstResponder() : nullptr;
    const auto items = responder ? itemsFor(*responder) : std::vector<UIMenuItem>();
    if (items.empty() || !targetView_ || !targetView_->window()) {
        menuItems_.clear();
        return setMenuVisible(false, animated);
    }
    const bool wasVisible = isMenuVisible();
    if (wasVisible)
        bubble_->removeFromSuperview();
    else
        NotificationCenter::post(UIMenuControllerWillShowMenuNotification, this);

    if (!window_)
        window_ = std::make_shared<InputWindow>();
    bubble_ = std::make_shared<MenuBubble>(items);
    const QPointF windowOrigin = targetView_->window()->frame().topLeft();
    bubble_->pointAt(targetView_->convertRectTo(targetRect_, nullptr).translated(windowOrigin), window_->bounds());
    window_->addSubview(bubble_);
    if (wasVisible)
        return;

    const auto leave = [this] { setMenuVisible(false); };
    for (const auto &other : UIApplication::shared().windows()) {
        if (other != window_)
            watching_ += onTouchDownIn(*other, leave);
    }
    watching_.on(UIFirstResponderDidChangeNotification, leave);
    watching_.on(UIKeyboardDidChangeFrameNotification, [this] { show(false); }); // the text may have moved with it
    bubble_->setAlpha(0);
    UIView::animate(
        animated ? 0.15 : 0, [this] { bubble_->setAlpha(1); },
        [this](bool) { NotificationCenter::post(UIMenuControllerDidShowMenuNotification, this); });
}

void UIMenuController::hide(bool animated)
{
    NotificationCenter::post(UIMenuControllerWillHideMenuNotification, this);
    const auto ended = std::exchange(watching_, {});
    const auto bubble = std::exchange(bubble_, nullptr);
    const auto window = std::exchange(window_, nullptr);
    menuItems_.clear();
    bubble->setUserInteractionEnabled(false);
    UIView::animate(
        animated ? 0.25 : 0, [&] { bubble->setAlpha(0); },
        [this, bubble, window](bool) {
            bubble->removeFromSuperview();
            NotificationCenter::post(UIMenuControllerDidHideMenuNotification, this);
        });
}
