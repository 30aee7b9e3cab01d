#pragma once

#include <QString>

// Marks a screen about one reservation. It closes when the reservation's user signs out.
class StayScreen
{
public:
    virtual ~StayScreen() = default;
    // The reservation's number.
    virtual QString resvanaIdentifier() const = 0;
};
