/*
 * Passes touches up the responder chain and moves first responder status between objects. The
 * window holds the one first responder, and the methods here find that window by climbing the
 * chain until an override of responderWindow() answers. Becoming first responder makes the present
 * one resign before the window gets the new one.
 */
#include "Platform/Views/UIResponder.h"

#include "Platform/Views/UIWindow.h"

// An override that doesn't call this keeps the touches from going further up.
void UIResponder::touchesBegan(const UITouches &touches, const UIEvent &event)
{
    if (UIResponder *next = nextResponder())
        next->touchesBegan(touches, event);
}

void UIResponder::touchesMoved(const UITouches &touches, const UIEvent &event)
{
    if (UIResponder *next = nextResponder())
        next->touchesMoved(touches, event);
}

void UIResponder::touchesEnded(const UITouches &touches, const UIEvent &event)
{
    if (UIResponder *next = nextResponder())
        next->touchesEnded(touches, event);
}

void UIResponder::touchesCancelled(const UITouches &touches, const UIEvent &event)
{
    if (UIResponder *next = nextResponder())
        next->touchesCancelled(touches, event);
}

UIWindow *UIResponder::responderWindow() const
{
    const UIResponder *next = nextResponder();
    return next ? next->responderWindow() : nullptr;
}

bool UIResponder::becomeFirstResponder()
{
    UIWindow *window = responderWindow();
    if (!window || !canBecomeFirstResponder())
        return false;
    if (isFirstResponder())
        return true;
    // Lives until the return, so it spans the resignation as well as the assignment.
    const UIWindow::FocusChange change(*window);
    if (UIResponder *present = window->firstResponder(); present && !present->resignFirstResponder())
        return false;
    if (window->firstResponder()) // another responder became first responder in the meantime
        return false;
    window->setFirstResponder(this);
    return true;
}

bool UIResponder::resignFirstResponder()
{
    if (!isFirstResponder())
        return true;
    UIWindow *window = responderWindow();
    // The window can force the resignation, and then the responder isn't asked.
    if (!window->forcesResign_ && !canResignFirstResponder())
        return false;
    window->setFirstResponder(nullptr);
    return true;
}

bool UIResponder::isFirstResponder() const
{
    const UIWindow *window = responderWindow();
    return window && window->firstResponder() == this;
}

void UIResponder::reloadInputViews()
{
    // Assigns the same responder again, without asking it to resign in between.
    if (isFirstResponder())
        responderWindow()->setFirstResponder(this);
}

void UIResponder::performAction(UIEditAction action)
{
    switch (action) {
    case UIEditAction::Cut: return cut();
    case UIEditAction::Copy: return copy();
    case UIEditAction::Select: return select();
    case UIEditAction::SelectAll: return selectAll();
    case UIEditAction::Paste: return paste();
    }
}
