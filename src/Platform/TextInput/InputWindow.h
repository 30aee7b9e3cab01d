#pragma once

#include "Platform/Views/UIWindow.h"

// Lies above all other windows while something stands in it: the keyboard, the edit menu, the magnifier. Elsewhere
// touches go through it.
class InputWindow : public UIWindow
{
public:
    // There for as long as somebody holds it.
    static std::shared_ptr<InputWindow> shared();

    InputWindow();
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

protected:
    // What is in here takes the focus from what is behind, as if it stood there.
    UIWindow *responderWindow() const override;
};
