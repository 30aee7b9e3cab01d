#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Foundation/Weak.h"

#include <QRectF>

#include <functional>

class InputWindow;
class MenuBubble;
class UIResponder;
class UIView;

inline const QString UIMenuControllerWillShowMenuNotification =
    QStringLiteral("UIMenuControllerWillShowMenuNotification");
inline const QString UIMenuControllerDidShowMenuNotification =
    QStringLiteral("UIMenuControllerDidShowMenuNotification");
inline const QString UIMenuControllerWillHideMenuNotification =
    QStringLiteral("UIMenuControllerWillHideMenuNotification");
inline const QString UIMenuControllerDidHideMenuNotification =
    QStringLiteral("UIMenuControllerDidHideMenuNotification");

struct UIMenuItem
{
    QString title;
    std::function<void()> action;
};

// The edit menu, with the actions that the first responder currently allows. A touch elsewhere hides it.
class UIMenuController : public Object
{
public:
    static UIMenuController &shared();

    // What the menu points at.
    void setTargetRect(const QRectF &rect, UIView &view);
    // Shown after the first responder's actions, until the menu hides.
    void setMenuItems(std::vector<UIMenuItem> items) { menuItems_ = std::move(items); }
    bool isMenuVisible() const { return bubble_ != nullptr; }
    // Showing a menu that is already visible rebuilds it.
    void setMenuVisible(bool visible, bool animated = true);

private:
    void show(bool animated);
    void hide(bool animated);
    std::vector<UIMenuItem> itemsFor(UIResponder &responder);

    QRectF targetRect_;
    Weak<UIView> targetView_;
    std::vector<UIMenuItem> menuItems_;
    std::shared_ptr<InputWindow> window_; // while there is a menu
    std::shared_ptr<MenuBubble> bubble_;
    Subscriptions watching_; // events that hide or move the menu
};
