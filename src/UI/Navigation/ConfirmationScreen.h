#pragma once

#include <QString>

// Marks a screen that shows a reservation's confirmation. A new session leaves it open.
class ConfirmationScreen
{
public:
    virtual ~ConfirmationScreen() = default;
    // The reservation's number.
    virtual QString resvanaIdentifier() const = 0;
};
