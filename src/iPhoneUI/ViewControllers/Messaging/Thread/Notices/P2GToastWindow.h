#pragma once

#include "Platform/Views/UIWindow.h"

// Lies above the status bar. Touches beside its views reach the application. It has no root controller, so that it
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
