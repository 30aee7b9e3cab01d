#include "Platform/Views/UIResponder.h"

#include "Platform/Views/UIWindow.h"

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
    UIResponder *present = window->firstResponder();
    if (present && (!present->canResignFirstResponder() || !present->resignFirstResponder()))
        return false;
    window->setFirstResponder(this);
    return true;
}

bool UIResponder::resignFirstResponder()
{
    if (!isFirstResponder())
        return true;
    if (!canResignFirstResponder())
        return false;
    responderWindow()->setFirstResponder(nullptr);
    return true;
}

bool UIResponder::isFirstResponder() const
{
    const UIWindow *window = responderWindow();
    return window && window->firstResponder() == this;
}
