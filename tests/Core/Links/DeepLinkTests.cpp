/*
 * Turns links of the application's own scheme into typed values and compares them with the
 * expected screen. Links that name no valid target must give no result at all, whereas a bad stay
 * or guest count is dropped and the rest of the link still works. Parsing depends on the current
 * date, which the fixture therefore fixes.
 */
#include "Core/Links/DeepLink.h"

#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

namespace {

using enum HotelFollowUp::Kind;

// City identifiers can be negative, unlike those of hotels.
constexpr UfiWithType amsterdam{-2140479, LocationType::City};

struct DeepLinkTests : testing::Test
{
    // Today is 1 March 2026 in all tests, so the stays in the links are in the future or the past
    // whenever the tests run.
    DeepLinkTests() { Calendar::setNow(QDateTime(QDate(2026, 3, 1), QTime(12, 0), QTimeZone::utc())); }
};

} // namespace

TEST_F(DeepLinkTests, ParsesEveryScreen)
{
    const LinkedStay stay{QDate(2026, 3, 5), QDate(2026, 3, 7), RZGuestInfo(2)};
    // Child ages are clamped to 0 to 17, so 5,99,-1 becomes 5, 17, 0. A count of 31 guests is
    // refused, and the rooms and ages beside it are dropped too. The start index counts from one
    // and the position from zero, so 3 becomes 2. Search text loses its outer spaces and keeps
    // single ones inside.
    const struct
    {
        const char *link;
        DeepLink expected;
    } cases[] = {
        {"resvana://hotel/7?numberOfGuests=1&source=WTF", HotelLink{7, {}, {.guests = RZGuestInfo(1)}}},
        {"resvana://hotel/7?numberOfGuests=3&rooms=2&child_ages=5,99,-1",
         HotelLink{7, {}, {.guests = RZGuestInfo(3, 2, {5, 17, 0})}}},
        {"resvana://hotel/7?numberOfGuests=31&rooms=2&child_ages=5", HotelLink{7}},
        {"resvana://hotel?id=7", HotelLink{7}},
        {"resvana://hotel/99999999999", HotelLink{99'999'999'999}},
        {"resvana://hotel/7?component=photo", HotelLink{7, {Photos}}},
        {"resvana://hotel/7?component=photo&action=create", HotelLink{7, {PostPicture}}},
        {"resvana://hotel/7?action=checkin", HotelLink{7, {CheckIn}}},
        {"resvana://hotel/7?component=review&action=create", HotelLink{7, {WriteReview}}},
        {"resvana://hotel/7?component=review", HotelLink{7, {Reviews}}},
        {"resvana://hotel/7?component=review&cid=12",
         HotelLink{7, {Reviews, {HotelReviewSelection::Kind::ReviewID, 12}}}},
        {"resvana://hotel/7?component=review&start_index=3",
         HotelLink{7, {Reviews, {HotelReviewSelection::Kind::Position, 2}}}},
        {"resvana://search?text=%20Bad%20%20Gastein", DestinationPickerLink{"Bad Gastein"}},
        {"resvana://searchresults?dest_id=-2140479&dest_type=city&numberOfGuests=2&checkin=2026-03-05"
         "&checkout=2026-03-07",
         SearchResultsLink{amsterdam, stay}},
        {"resvana://searchresults?dest_id=0&dest_type=city", SearchResultsLink{{}}},
        {"resvana://searchresults?dest_id=7&dest_type=hotel", HotelLink{7}},
        {"resvana://landingpage?dest_id=-2140479&dest_type=city&aid=3", LandingPageLink{amsterdam}},
        {"resvana://confirmation?bn=123&pincode=4567", ReservationLink{"123", "4567"}},
        {"resvana://manage?bn=123&pincode=4567", ReservationLink{"123", "4567", true}},
        {"resvana://login?otp_id=1&otp_token=a-b_c", SignInLink{"1", "a-b_c"}},
    };
    for (const auto &[link, expected] : cases)
        EXPECT_EQ(parseDeepLink(QUrl(link)), expected) << link;
}

TEST_F(DeepLinkTests, RejectsInvalidLinks)
{
    // The identifier with twenty digits exceeds 64 bits, while the one with eleven digits in the
    // test above fits. The escaped %26 decodes to an ampersand, which a booking number may not
    // contain. A city of 0 is refused for a landing page although search results accept it.
    for (const char *link : {
             "",
             "https://hotel/7",
             "resvana:",
             "resvana://unknown",
             "resvana://hotel/0",
             "resvana://hotel/-7",
             "resvana://hotel/99999999999999999999",
             "resvana://hotel/7x",
             "resvana://searchresults?dest_type=city",
             "resvana://searchresults?dest_id=x&dest_type=city",
             "resvana://searchresults?dest_id=-1&dest_type=city",
             "resvana://searchresults?dest_id=5&dest_type=planet",
             "resvana://landingpage?dest_id=0&dest_type=city",
             "resvana://confirmation?bn=123",
             "resvana://confirmation?bn=1%262&pincode=4567",
             "resvana://login?otp_id=1",
         })
        EXPECT_FALSE(parseDeepLink(QUrl(link))) << link;
}

TEST_F(DeepLinkTests, IgnoresStayThatCannotBeSearched)
{
    // Seen from 1 March 2026, these stays begin yesterday, last no night, last 61 nights, begin
    // four years ahead, begin on a day that doesn't exist or lack a check-out. The hotel still
    // opens, with the stay left at its default.
    for (const char *stay : {
             "checkin=2026-02-28&checkout=2026-03-02",
             "checkin=2026-03-05&checkout=2026-03-05",
             "checkin=2026-03-05&checkout=2026-05-05",
             "checkin=2030-03-05&checkout=2030-03-06",
             "checkin=2026-02-30&checkout=2026-03-06",
             "checkin=2026-03-05",
             "numberOfGuests=-1",
             "numberOfGuests=1000",
             "numberOfGuests=two",
         })
        EXPECT_EQ(parseDeepLink(QUrl(QString("resvana://hotel/7?") + stay)), DeepLink(HotelLink{7})) << stay;
}
