#pragma once

#include "Platform/Views/UIWindow.h"

// A window above the status bar. Touches outside its subviews reach the windows below. Without a root controller it
// never becomes the key window.
class P2GToastWindow : public UIWindow
{
public:
    P2GToastWindow() { setWindowLevel(UIWindowLevelStatusBar + 1); }

    bool pointInside(const QPointF &point, const UIEvent *) const override
    {
        return std::ranges::any_of(subviews(), [&](const auto &view) { return view->frame().contains(point); });
    }
};
