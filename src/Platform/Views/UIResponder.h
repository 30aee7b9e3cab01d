#pragma once

#include "Platform/Views/Gestures/UITouch.h"

class QInputMethodEvent;
class QKeyEvent;
class UIViewController;

// The actions of the edit menu and their keyboard shortcuts.
enum class UIEditAction { Cut, Copy, Select, SelectAll, Paste };

// An object in the responder chain, which routes touches, keys and commands.
class UIResponder : public Object
{
public:
    virtual UIResponder *nextResponder() const { return nullptr; }

    virtual void touchesBegan(const UITouches &touches, const UIEvent &event);
    virtual void touchesMoved(const UITouches &touches, const UIEvent &event);
    virtual void touchesEnded(const UITouches &touches, const UIEvent &event);
    virtual void touchesCancelled(const UITouches &touches, const UIEvent &event);

    // Key and input method events go to the first responder and then up the chain. Returning true stops propagation.
    virtual bool keyPressed(const QKeyEvent &) { return false; }
    virtual bool inputMethod(const QInputMethodEvent &) { return false; }
    virtual QVariant inputMethodQuery(Qt::InputMethodQuery) const { return {}; }

    virtual bool canBecomeFirstResponder() const { return false; }
    virtual bool canResignFirstResponder() const { return true; }
    // Returns false if this responder can't become first responder or the current one refuses to resign.
    virtual bool becomeFirstResponder();
    virtual bool resignFirstResponder();
    virtual bool isFirstResponder() const;

    // The view that replaces the keyboard, and the view above it, while this is the first responder.
    virtual std::shared_ptr<UIView> inputView() const { return nullptr; }
    virtual std::shared_ptr<UIView> inputAccessoryView() const { return nullptr; }
    // Takes precedence over inputView().
    virtual std::shared_ptr<UIViewController> inputViewController() const { return nullptr; }
    // Applies changes to the input views immediately.
    void reloadInputViews();

    // Whether the edit menu currently offers the action, and its implementation.
    virtual bool canPerformAction(UIEditAction) const { return false; }
    virtual void cut() {}
    virtual void copy() {}
    virtual void select() {}
    virtual void selectAll() {}
    virtual void paste() {}
    void performAction(UIEditAction action);

protected:
    // The window in which this can become first responder.
    virtual UIWindow *responderWindow() const;
};
