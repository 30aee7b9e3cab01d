#pragma once

#include <QString>

class RZMatchForYouPreference
{
public:
    // A facility's name in lists of travel preferences. Empty for an unknown ID.
    static QString facilityName(qint64 facility);
};
