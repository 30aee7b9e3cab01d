/*
 * Checks the data behind the hotel's location popup: when the local-language version is offered,
 * and whether check-in falls on the current day. The popup is built before the reservation is
 * filled in, so it has to read the shared object at each call.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/PropertyMap/RZHotelLocationPopupDataSource.h"

#include <gtest/gtest.h>

TEST(LocationPopupTests, OffersTheLocalLanguageOnlyIfItDiffers)
{
    const auto stay = std::make_shared<RZCompletedResvana>();
    const RZHotelLocationPopupDataSource popup(stay);
    stay->hotelName = stay->hotelLocalizedName = "Aurora";
    stay->hotelAddress = "Ginza 1";
    EXPECT_FALSE(popup.canShowInfoInHotelLanguage());

    // The names are equal, so the differing address alone must be enough to offer the other
    // language.
    stay->hotelLocalizedFullAddress = "銀座1";
    EXPECT_TRUE(popup.canShowInfoInHotelLanguage());
    EXPECT_EQ(popup.hotelAddress(true), "銀座1");
    EXPECT_EQ(popup.hotelAddress(false), "Ginza 1");
}

TEST(LocationPopupTests, ComparesDaysInThePropertysZone)
{
    Calendar::setNow(QDateTime({2026, 5, 4}, {12, 0}, Qt::UTC));
    const auto stay = std::make_shared<RZCompletedResvana>();
    const RZHotelLocationPopupDataSource popup(stay);
    stay->hotelTimeZone = QTimeZone("Asia/Tokyo");
    const QDate today = Calendar::now().toTimeZone(stay->hotelTimeZone).date();
    // Noon GMT is 21:00 in Tokyo. There 1:00 is 16:00 GMT on the day before and 23:00 is 14:00 GMT
    // on the same day, yet both are today at the property.
    for (const int hour : {1, 23}) { // on different days in GMT
        stay->checkInFromDateTime = QDateTime(today, {hour, 0}, stay->hotelTimeZone);
        EXPECT_TRUE(popup.isCheckInToday());
        stay->checkInFromDateTime = stay->checkInFromDateTime.addDays(1);
        EXPECT_FALSE(popup.isCheckInToday());
        EXPECT_FALSE(popup.isCheckInNowOpen());
    }
}
