#pragma once

#include "Platform/Foundation/Weak.h"

#include <QRectF>

class InputWindow;
class MenuBubble;
class UIView;

inline const QString UIMenuControllerWillShowMenuNotification =
    QStringLiteral("UIMenuControllerWillShowMenuNotification");
inline const QString UIMenuControllerDidShowMenuNotification =
    QStringLiteral("UIMenuControllerDidShowMenuNotification");
inline const QString UIMenuControllerWillHideMenuNotification =
    QStringLiteral("UIMenuControllerWillHideMenuNotification");
inline const QString UIMenuControllerDidHideMenuNotification =
    QStringLiteral("UIMenuControllerDidHideMenuNotification");

// The edit menu, with the actions that the first responder currently allows. A touch elsewhere hides it.
class UIMenuController : public Object
{
public:
    static UIMenuController &shared();

    // What the menu points at.
    void setTargetRect(const QRectF &rect, UIView &view);
    bool isMenuVisible() const { return bubble_ != nullptr; }
    // Showing a menu that is already visible rebuilds it.
    void setMenuVisible(bool visible, bool animated = true);
    QRectF menuFrame() const; // in screen coordinates

private:
    void show(bool animated);
    void hide(bool animated);

    QRectF targetRect_;
    Weak<UIView> targetView_;
    std::shared_ptr<InputWindow> window_; // while there is a menu
    std::shared_ptr<MenuBubble> bubble_;
    std::vector<Subscription> watching_; // events that hide the menu
};
