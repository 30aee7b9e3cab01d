#pragma once

class UIViewController;

// Marks a screen that adapts itself to the next user. All others close when their user signs out or another one signs
// in, except the lowest of each stack. A screen that waits for a reservation must be marked.
class SharedScreen
{
public:
    virtual ~SharedScreen() = default;
};

// A stack is judged by its lowest screen.
bool isShared(const UIViewController &controller);
// Closes what the screen presents, unless that is shared. Call it before the screen itself is removed.
void closeUnsharedSheet(UIViewController &below);
// Closes the other screens of the stack, and of the sheets above it. The lowest screen stays.
void keepSharedScreens(UIViewController &stack);
