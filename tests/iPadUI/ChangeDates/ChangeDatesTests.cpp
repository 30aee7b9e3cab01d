/*
 * Opens the date form with a stay of three nights, moves the check-in and expects the check-out to
 * follow.
 */
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"
#include "iPadUI/ChangeDates/ChangeDatesViewController.h"

#include <gtest/gtest.h>

TEST(ChangeDatesTests, KeepsNightsWhenCheckInMoves)
{
    Device::setTablet(true);
    // Noon of the day before the stay, in the calendar's own zone, so the old and the new dates
    // both lie ahead.
    Calendar::setNow(QDateTime({2027, 3, 10}, {12, 0}, Calendar::zone()).toUTC());
    Driver driver({768, 1024});
    std::pair<QDate, QDate> chosen;
    driver.open(std::make_shared<ChangeDatesViewController>(QDate(2027, 3, 11), QDate(2027, 3, 14),
                                                            [&](QDate in, QDate out) { chosen = {in, out}; }));
    driver.tap(button(translatedStringForTag("check_in_date")));
    Driver::saveScreenshot("Change dates, tablet");
    driver.tap(DateStyle{"EEEEdMMMM", DateStyle::Form::Template}(QDate(2027, 3, 20)));
    // 11 to 14 March is three nights, so a check-in on the 20th moves the check-out to the 23rd.
    EXPECT_EQ(chosen, std::pair(QDate(2027, 3, 20), QDate(2027, 3, 23)));
}
