/*
 * Checks the rules behind the trips list: how stays are split into sections and sorted, which
 * actions a stay offers in which order, and which reservation numbers can be imported. Stays are
 * built in memory with dates relative to today, and a callback decides the availability of each
 * action, so just the ordering is under test.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Trips/ResvanaActionOrder.h"
#include "Core/Trips/ResvanaImport.h"
#include "Core/Trips/ResvanasListSection.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

// Negative days put the check-in in the past: stayIn(-2, 4) ends in two days and is current, while
// stayIn(-9, 1) ended eight days ago.
static std::shared_ptr<RZCompletedResvana> stayIn(int days, int nights, const QString &name = {})
{
    const auto stay = std::make_shared<RZCompletedResvana>();
    stay->checkin = Calendar::today().addDays(days);
    stay->checkout = stay->checkin.addDays(nights);
    stay->hotelName = name;
    return stay;
}

static ActionAvailability offersAll(ResvanaPageAction)
{
    return ActionAvailability::Enabled;
}

TEST(TripsTests, SortsEachSectionByItsDateThenByName)
{
    const auto cancelled = stayIn(-1, 3, "cancelled");
    cancelled->cancelled = true;
    const auto sections = sectionsForResvanas({cancelled, stayIn(-30, 1, "older"), stayIn(9, 1, "B"), stayIn(9, 5, "A"),
                                               stayIn(-2, 4, "ends first"), stayIn(3, 1, "next"),
                                               stayIn(-9, 1, "recent"), stayIn(-1, 9, "ends last")});
    const auto names = [](const ResvanasListSection &section) {
        return mapped(section.resvanas, [](const auto &stay) { return stay->hotelName.toStdString(); });
    };
    // Of the current stays, the one that leaves in 8 days precedes the one that leaves in 2. "A"
    // and "B" both start in 9 days, so the name decides. The cancelled stay has the dates of a
    // current one, yet goes to the last section.
    const std::vector<std::vector<std::string>> expected{
        {"ends last", "ends first"}, {"next", "A", "B"}, {"recent", "older"}, {"cancelled"}};
    EXPECT_EQ(mapped(sections, names), expected);
}

TEST(TripsTests, OrdersActionsOfUpcomingStay)
{
    using enum ResvanaPageAction;
    const auto stay = stayIn(5, 2);
    EXPECT_EQ(actionsForResvana(*stay, ResvanaPageContext::List, offersAll),
              std::vector({ChatWithProperty, ManageResvana, ViewConfirmation, ReviewLaunchpad, ViewProperty,
                           ReadCityGuide, AttractionPass, PropertyLocation, CallProperty}));

    // Variant, travel purpose and context all change before the second check. CallProperty moves
    // from the end to just before AttractionPass.
    const ExperimentVariant callsEarly("cs_move_call_property_up_iphone", 1);
    stay->travelPurpose = TravelPurpose::Business;
    EXPECT_EQ(actionsForResvana(*stay, ResvanaPageContext::Guide, offersAll),
              std::vector({ChatWithProperty, ManageResvana, ViewConfirmation, ReviewLaunchpad, ViewProperty,
                           CallProperty, AttractionPass, PropertyLocationOffline, ExportToCalendar}));
}

TEST(TripsTests, AttractionPassCanBeShownUntilTheLastDayEnds)
{
    for (const int daysAgo : {0, 1}) {
        // Both stays ended a minute ago by endEpoch and so are past, but their checkout dates
        // differ: -2 + 2 is today, -3 + 2 yesterday. The pass depends on that date.
        const auto stay = stayIn(-2 - daysAgo, 2);
        stay->endEpoch = double(Calendar::now().addSecs(-60).toSecsSinceEpoch());
        ASSERT_TRUE(stay->isPast());
        const auto actions = actionsForResvana(*stay, ResvanaPageContext::List, offersAll);
        EXPECT_EQ(std::ranges::count(actions, ResvanaPageAction::AttractionPass), daysAgo == 0);
    }
}

TEST(TripsTests, TabletListsWriteReviewFirstOnlyWhenEnabled)
{
    using enum ResvanaPageAction;
    Device::setTablet(true);
    // Chat and ViewReview are withheld, so the three lists differ just by the place of
    // WriteReview: first, last or absent.
    const auto actions = [](ActionAvailability review) {
        return actionsForResvana(*stayIn(-9, 2), ResvanaPageContext::List, [review](ResvanaPageAction action) {
            if (action == ChatWithProperty || action == ViewReview)
                return ActionAvailability::NotOffered;
            return action == WriteReview ? review : ActionAvailability::Enabled;
        });
    };
    EXPECT_EQ(actions(ActionAvailability::Enabled),
              std::vector({WriteReview, ViewConfirmation, BookAgain, RemoveFromList}));
    EXPECT_EQ(actions(ActionAvailability::Disabled),
              std::vector({ViewConfirmation, BookAgain, RemoveFromList, WriteReview}));
    EXPECT_EQ(actions(ActionAvailability::NotOffered), std::vector({ViewConfirmation, BookAgain, RemoveFromList}));
}

TEST(TripsTests, ImportAcceptsOnlyNonZeroDigits)
{
    // Leading zeros are fine if another digit follows that isn't zero, and the length may exceed
    // what a 64-bit integer holds.
    for (const char *valid : {"0012", "99999999999999999999999"})
        EXPECT_TRUE(ResvanaImport::isValidNumber(valid)) << valid;
    for (const char *invalid : {"", "000", "12a", "-12", "1 2"})
        EXPECT_FALSE(ResvanaImport::isValidNumber(invalid)) << invalid;
}
