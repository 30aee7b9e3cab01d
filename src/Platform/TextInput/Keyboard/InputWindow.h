#pragma once

#include "Platform/Views/UIWindow.h"

// The topmost window, for the keyboard, the edit menu and the magnifier. Touches elsewhere pass through it.
class InputWindow : public UIWindow
{
public:
    // Exists for as long as a caller holds a reference.
    static std::shared_ptr<InputWindow> shared();

    InputWindow();
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

protected:
    // Views in this window use the first responder of the window behind it.
    UIWindow *responderWindow() const override;
};
