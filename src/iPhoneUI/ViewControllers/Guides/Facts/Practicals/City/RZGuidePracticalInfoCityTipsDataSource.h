#pragma once

#include "Core/Guides/Store/CityGuide.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

// Languages, money, telephones, sockets and the time in the city.
class RZGuidePracticalInfoCityTipsDataSource : public PracticalInfoDataSource
{
public:
    explicit RZGuidePracticalInfoCityTipsDataSource(const CityGuide &guide);
};
