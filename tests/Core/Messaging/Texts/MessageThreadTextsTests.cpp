/*
 * Checks the English texts about a thread's property: how fast it replies and when the stay is.
 * The fixture sets the language and a hotel name, and each test fills in only the fields its texts
 * depend on, leaving the others at their defaults.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Messaging/Texts/MessageThreadTexts.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

class MessageThreadTextsTests : public testing::Test
{
protected:
    MessageThreadTextsTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        thread.hotelName = "Hotel Alba";
    }

    P2GMessageThread thread;
};

TEST_F(MessageThreadTextsTests, RoundsResponseTimeAndOmitsLongOnes)
{
    const char *reassurance = "Hotel Alba will reply as soon as possible.";
    // Times are rounded within their unit, so 3599 seconds are 60 minutes, and 0 still gives 1
    // minute. 129600 seconds are a day and a half and become 2 days. Exactly 5 days, 432000
    // seconds, is the longest time told; one second more counts like an unknown time.
    const struct
    {
        std::optional<double> seconds;
        const char *shortText, *longText;
    } cases[] = {
        {std::nullopt, "", reassurance},
        {0, "Replies in about 1 minute", "Usually replies within 1 minute"},
        {3599, "Replies in about 60 minutes", "Usually replies within 60 minutes"},
        {86399, "Replies in about 24 hours", "Usually replies within 24 hours"},
        {129600, "Replies in about 2 days", "Usually replies within 2 days"},
        {432000, "Replies in about 5 days", "Usually replies within 5 days"},
        {432001, "", reassurance},
    };
    for (const auto &expected : cases) {
        thread.hotelResponseTime = expected.seconds;
        EXPECT_EQ(shortLocalizedResponseTimeString(thread), expected.shortText);
        EXPECT_EQ(longLocalizedResponseTimeString(thread), expected.longText);
    }
    thread.hotelName.clear();
    EXPECT_EQ(longLocalizedResponseTimeString(thread), "The property will reply as soon as possible.");
}

TEST_F(MessageThreadTextsTests, WritesStayDatesOfPropertyWithKnownTimeZone)
{
    thread.checkinDate = QDate(2016, 3, 18);
    thread.checkoutDate = QDate(2016, 3, 20);
    // The dates are set, but without the property's zone nothing is written.
    EXPECT_EQ(localizedStayDatesString(thread), "");
    thread.hotelTimezone = QTimeZone("Pacific/Auckland");
    EXPECT_EQ(localizedStayDatesString(thread), "18 Mar – 20 Mar");
    thread.checkoutDate = {};
    // The range needs both dates, the check-in text only its own.
    EXPECT_EQ(localizedStayDatesString(thread), "");
    EXPECT_EQ(localizedStayCheckinDateString(thread), "18 Mar");
}
