/*
 * Declares a one-card section that holds both the card and the timer that rewrites the card's
 * time.
 */
#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

class RZPracticalInfoCountryDetailTableViewCell;

// Languages, money, telephones, sockets and the time in the city.
class RZGuidePracticalInfoCityTipsDataSource : public PracticalInfoDataSource
{
public:
    explicit RZGuidePracticalInfoCityTipsDataSource(const CityGuide &guide);

private:
    void showTimeFromNextMinute(const QTimeZone &zone);

    // Also in the base class's list of cards. It is kept here under its own type so that the timer
    // can call setTimezone().
    std::shared_ptr<RZPracticalInfoCountryDetailTableViewCell> countryCell_;
    // Replaced at each firing by the wait for the following minute.
    Subscription nextMinute_;
};
