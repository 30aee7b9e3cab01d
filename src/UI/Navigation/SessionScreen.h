#pragma once

class UIViewController;

// For screens that know what the traveller did in their last session.
class SessionScreen
{
public:
    virtual ~SessionScreen() = default;
    // A new session begins, hours or days later.
    virtual void resetAppData() = 0;
};

// Tells all screens in a controller.
void resetAppData(UIViewController &controller);
