#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"

#include <functional>

class RZTravelPurposeViewDelegate
{
public:
    virtual ~RZTravelPurposeViewDelegate() = default;
    virtual void downloadHotelsTimedForReason(int reason) = 0;
    // Lets the traveller choose, and says when that is done.
    virtual void selectTravelPurposeButtonTapped(std::function<void()> completion) = 0;
    // Explains the purposes. One can be chosen on the way.
    virtual void whatIsTravelPurposeButtonTapped(TravelPurpose current, std::function<void(TravelPurpose)> changed) = 0;
};
