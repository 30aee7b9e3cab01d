#pragma once

#include <QString>

// The desktop's permission to take the focus, which comes with the click on a link or notification. Wayland needs it
// for bringToFront(). It holds until this object is destroyed.
class ActivationToken
{
public:
    // Empty without one.
    static QString ofThisProcess();

    explicit ActivationToken(const QString &token);
    ActivationToken(const ActivationToken &) = delete;
    ActivationToken &operator=(const ActivationToken &) = delete;
    ~ActivationToken();
};

// Shows the application's window above those of other applications, also if it was minimized.
void bringToFront();
