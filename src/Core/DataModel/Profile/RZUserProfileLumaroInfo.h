#pragma once

#include "Core/DataModel/Profile/RZLumaroRelatedResvana.h"

#include <vector>

// The detailed loyalty status of a profile. Its membership flag is separate from the profile's own.
struct RZUserProfileLumaroInfo
{
    bool isAspiringLumaro = false;
    bool isLumaro = false;
    int resvanasCount = 0;
    int resvanasCountLastYear = 0;
    std::vector<RZLumaroRelatedResvana> lumaroRelatedResvanas; // in the server's order
    // The earliest check-out of those stays, or the distant future.
    QDate aspiringLumaroExpiryDate{4001, 1, 1};

    // One or two stays short of membership.
    bool isAspiringMember() const { return isAspiringLumaro && resvanasCount >= 3 && resvanasCount <= 4; }
};
