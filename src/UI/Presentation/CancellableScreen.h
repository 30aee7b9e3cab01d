#pragma once

class UIViewController;

// For a screen that another one waits for or that has changes to take back, such as a captcha, a picker or a form.
class CancellableScreen
{
public:
    virtual ~CancellableScreen() = default;
    // A link, a push, a quick action or the end of the session closes the screen. Does what the screen's own cancel
    // button does. The screen is removed right after the call, so it needn't close itself. That of a menu entry stays.
    virtual void cancelled() = 0;
};

// Calls cancelled() on each screen in the controller, and on those presented above it. The topmost screen is the first.
void cancelScreens(UIViewController &controller);
