#pragma once

#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

// How much to tip in the city.
class RZGuidePracticalInfoTippingDataSource : public PracticalInfoDataSource
{
public:
    explicit RZGuidePracticalInfoTippingDataSource(const QString &tippingInfo);
};
