/*
 * Checks the texts and HTML that describe a hotel's policies, check-in times and facilities. Each
 * test fills a Hotel by hand and searches the result for the parts that must or must not appear.
 * The output also depends on state outside the hotel: whether the device is a tablet, and which
 * experiment variant is active.
 */
#include "Core/DataModel/Policies/HotelPolicies.h"

#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

namespace {

HotelPolicyGroup general(std::vector<HotelPolicy> policies)
{
    HotelPolicyGroup group;
    group.name = "House rules";
    group.type_id = 1;
    group.policies = std::move(policies);
    return group;
}

// Used where a text must appear an exact number of times, which contains cannot show.
int count(const QString &html, const char *part)
{
    return int(html.count(QLatin1StringView(part)));
}

} // namespace

TEST(HotelPoliciesTests, PolicyPageListsAvailablePolicies)
{
    Hotel hotel;
    hotel.name = "Bed & <Breakfast>";
    hotel.checkInFrom = QString("14:00");
    hotel.checkInUntil = QString("22:00");
    hotel.lumaroFreebies = {{"b_lumaro_perks_widget_early"}};
    // The line break has to become a tag while the script tag has to become plain text, so neither
    // conversion may undo the other.
    HotelPolicy children("POLICY_CHILDREN", "All are welcome.\n<script>alert(1)</script>");
    children.isExtraBedAvailable = true;
    hotel.policyGroups = {general({children})};
    RZJSONCreditCard card;
    card.creditcard_id = 2;
    card.payable = true;
    hotel.ccTypesById[2] = CreditCardType::creditCardWithJSON(card);
    RZRoomBlock room = offer("1", {90});
    room.breakfastIncluded = true;
    room.addPolicy(HotelPolicy("POLICY_PREAUTHORIZE", "Cards are checked."));
    // The same room is offered twice, so that a sentence applying to both can be checked to appear
    // only once.
    hotel.setRooms(offers(room, room));

    const QString html = policiesDescription(hotel);
    EXPECT_TRUE(html.contains("Bed &amp; &lt;Breakfast&gt;"));
    EXPECT_TRUE(html.contains("Check-in: from 14:00 until 22:00"));
    // No check-out time is set, and the line is left out instead of shown empty.
    EXPECT_FALSE(html.contains("Check-out: "));
    EXPECT_TRUE(html.contains("All are welcome.<br />&lt;script&gt;"));
    EXPECT_EQ(count(html, "Some rooms include breakfast."), 1);
    EXPECT_EQ(count(html, "Cards are checked."), 1);
    EXPECT_TRUE(html.contains("Cards accepted at the property</b><br/>Visa</p>"));
    EXPECT_EQ(count(html, "Lumaro"), 0) << "in the base variant";
    // Optional parts come and go, and none of them may leave a paragraph open.
    EXPECT_EQ(count(html, "<p>"), count(html, "</p>"));
    EXPECT_EQ(preauthorizePolicyString(hotel), "Cards are checked.");

    // The rooms still include breakfast, but a meal plan policy takes the place of the general
    // sentence about it.
    hotel.policyGroups = {general({HotelPolicy("POLICY_HOTEL_MEALPLAN", "Breakfast costs €10.")})};
    EXPECT_FALSE(policiesDescription(hotel).contains("Some rooms include breakfast."));
    EXPECT_EQ(policyOfType(hotel, HotelPolicyType::MealPlan), "Breakfast costs €10.");
    EXPECT_TRUE(policyOfType(hotel, HotelPolicyType::Pets).isEmpty());
}

TEST(HotelPoliciesTests, TabletsShowDescriptionsWithThePolicies)
{
    Hotel hotel;
    hotel.checkInFrom = QString("14:00");
    // The no-break space has to come out as an ordinary one, and a description with an unknown
    // type number is ignored.
    hotel.descriptions = {{6, "By\u00a0the sea"}, {4711, "Of no known type"}};
    Device::setTablet(true);
    const QString html = policiesDescription(hotel);
    EXPECT_TRUE(html.contains("<p>By the sea</p>"));
    EXPECT_FALSE(html.contains("Of no known type"));
    // On a tablet this text leaves out the check-in times, although one is set.
    EXPECT_FALSE(html.contains("14:00"));
}

TEST(HotelPoliciesTests, ShowsTimesVerbatimOrLocalized)
{
    Hotel hotel;
    EXPECT_TRUE(checkInString(hotel).isEmpty());
    hotel.checkInUntil = QString("22h00");
    EXPECT_EQ(checkInString(hotel), "until 22h00");
    // The variant lasts until the end of the test. With it the time is parsed and formatted, so
    // "late", which is no time, gives no text at all instead of being shown as sent.
    const ExperimentVariant variant("standard_date_formatters", 1);
    EXPECT_EQ(checkInString(hotel), "until 22:00");
    hotel.checkInUntil = QString("late");
    EXPECT_TRUE(checkInString(hotel).isEmpty());
}

TEST(HotelPoliciesTests, CountsDownLastCheckInHours)
{
    // Full hours are rounded down: 179 minutes give 2, and 119 give 1, which has its own wording.
    // Anything from 1 minute up to there counts as the last hour, and zero or less gives no text.
    const std::pair<int, const char *> texts[] = {{-5, ""},
                                                  {0, ""},
                                                  {1, "Last hour to check in today"},
                                                  {119, "Last hour to check in today"},
                                                  {179, "2 hours left to check in today"}};
    for (const auto &[minutes, text] : texts) {
        Hotel hotel;
        hotel.checkinTodayUntilMinutes = minutes;
        EXPECT_EQ(checkInUrgencyString(hotel), text) << minutes;
    }
}

TEST(HotelFacilitiesTests, FacilitiesAreGroupedByType)
{
    Hotel hotel;
    // Asking for no facilities succeeds even for an empty hotel. Smoking counts as allowed until a
    // facility rules it out, while Wi-Fi must be listed.
    EXPECT_TRUE(hasFacilities(hotel, {}));
    EXPECT_TRUE(smokingAllowed(hotel));
    EXPECT_FALSE(hasWifi(hotel));
    for (const qint64 id : {3, 28, 107, 108}) {
        hotel.facilities[id] = HotelFacilitiesCache::instance().forID(id);
        // Stops the test on an unknown ID, as the entries are dereferenced below.
        ASSERT_TRUE(hotel.facilities[id]) << id;
    }
    EXPECT_FALSE(smokingAllowed(hotel));
    EXPECT_TRUE(hasWifi(hotel));
    EXPECT_EQ(facilityStringForID(hotel, 3), hotel.facilities[3]->string());
    EXPECT_TRUE(facilityStringForID(hotel, 4).isEmpty());
    // Counting the pieces works as long as no facility name contains a comma and a space.
    EXPECT_EQ(facilitiesDescription(hotel).split(", ").size(), 4);

    hotel.policyGroups = {general({HotelPolicy("POLICY_HOTEL_INTERNET", "Wi-Fi is <b>free</b>.")})};
    const QString onPhone = orderedFacilitiesDescription(hotel);
    EXPECT_TRUE(onPhone.contains("Wi-Fi is &lt;b&gt;free"));
    // On a phone the escaped policy text appears in place of the name of facility 107.
    EXPECT_FALSE(onPhone.contains(hotel.facilities[107]->string().toHtmlEscaped() + "</span>"));

    Device::setTablet(true);
    const QString onTablet = orderedFacilitiesDescription(hotel);
    EXPECT_EQ(count(onTablet, "<img "), 4);
    // Icons are embedded in the HTML as data, so the page does not refer to image files.
    EXPECT_TRUE(onTablet.contains("src='data:image/png;base64,iVBOR"));
    EXPECT_GT(count(groupedFacilitiesDescription(hotel), "<b>"), 0);
}
