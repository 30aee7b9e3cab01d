#pragma once

#include "Platform/Views/UITouch.h"

class QInputMethodEvent;
class QKeyEvent;
class UIViewController;

// What the edit menu offers, and the keys that stand for it.
enum class UIEditAction { Cut, Copy, Select, SelectAll, Paste };

// Takes part in the chain along which touches, keys and commands look for whoever handles them.
class UIResponder : public Object
{
public:
    virtual UIResponder *nextResponder() const { return nullptr; }

    virtual void touchesBegan(const UITouches &touches, const UIEvent &event);
    virtual void touchesMoved(const UITouches &touches, const UIEvent &event);
    virtual void touchesEnded(const UITouches &touches, const UIEvent &event);
    virtual void touchesCancelled(const UITouches &touches, const UIEvent &event);

    // Keys and input methods go to the first responder and then up the chain; true ends the way.
    virtual bool keyPressed(const QKeyEvent &) { return false; }
    virtual bool inputMethod(const QInputMethodEvent &) { return false; }
    virtual QVariant inputMethodQuery(Qt::InputMethodQuery) const { return {}; }

    virtual bool canBecomeFirstResponder() const { return false; }
    virtual bool canResignFirstResponder() const { return true; }
    // False when it may not, or the present one doesn't let go.
    virtual bool becomeFirstResponder();
    virtual bool resignFirstResponder();
    virtual bool isFirstResponder() const;

    // What takes the keyboard's place, and what stands on top of it, while this is the first responder.
    virtual std::shared_ptr<UIView> inputView() const { return nullptr; }
    virtual std::shared_ptr<UIView> inputAccessoryView() const { return nullptr; }
    // Its view goes before the input view.
    virtual std::shared_ptr<UIViewController> inputViewController() const { return nullptr; }
    // Shows another one of these at once.
    void reloadInputViews();

    // Whether the edit menu offers it now, and what it then does.
    virtual bool canPerformAction(UIEditAction) const { return false; }
    virtual void cut() {}
    virtual void copy() {}
    virtual void select() {}
    virtual void selectAll() {}
    virtual void paste() {}
    void performAction(UIEditAction action);

protected:
    // The window whose first responder this could be.
    virtual UIWindow *responderWindow() const;
};
