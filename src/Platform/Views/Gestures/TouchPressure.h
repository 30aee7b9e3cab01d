#pragma once

class UITouch;

// How hard a finger presses. Both values are 0 for a mouse and for screens that don't measure them.
struct TouchPressure
{
    static TouchPressure of(const UITouch &touch);
    // Whether gestures can rely on force. Off by default: a mouse has none, and many touch screens report a constant.
    static bool isForceAvailable();
    static void setForceAvailable(bool isAvailable);

    double force = 0;       // from 0 to 1
    double majorRadius = 0; // of the contact area, in points
};
