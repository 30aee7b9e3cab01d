#pragma once

class UIViewController;

// For screens that keep state from the user's previous session.
class SessionScreen
{
public:
    virtual ~SessionScreen() = default;
    // Called when a new session starts, hours or days later.
    virtual void resetAppData() = 0;
};

// Calls resetAppData() on every screen in the controller.
void resetAppData(UIViewController &controller);
