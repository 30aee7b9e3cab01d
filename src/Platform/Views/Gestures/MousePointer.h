#pragma once

#include <QPointF>

#include <optional>

// The mouse, for views that treat it differently from a finger. The host window keeps it up to date.
struct MousePointer
{
    static MousePointer &shared();

    std::optional<QPointF> position; // in screen coordinates; not set after a touch
    bool isPressed = false;          // the current touch is the mouse's
    bool holdsShift = false;
};
