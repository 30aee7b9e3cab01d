#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Stores/Results/SearchReason.h"

#include <functional>

class RZTravelPurposeViewDelegate
{
public:
    virtual ~RZTravelPurposeViewDelegate() = default;
    virtual void downloadHotelsTimedForReason(SearchReason reason) = 0;
    // Shows the purpose picker and calls the completion afterwards.
    virtual void selectTravelPurposeButtonTapped(std::function<void()> completion) = 0;
    // Shows the explanation, where a purpose can also be selected.
    virtual void whatIsTravelPurposeButtonTapped(TravelPurpose current, std::function<void(TravelPurpose)> changed) = 0;
};
