#pragma once

#include "Platform/Views/UIWindow.h"

// A window above all others, for the keyboard, the edit menu or the magnifier. Each has its own, because the text can
// be in that of the keyboard. Touches elsewhere pass through it.
class InputWindow : public UIWindow
{
public:
    InputWindow();
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

protected:
    // Views in this window use the first responder of the window behind it.
    UIWindow *responderWindow() const override;
};
