/*
 * Checks the stay that is being booked: its search options, property, selected rooms, add-ons,
 * form data and price breakdown. Setters clamp or ignore values that do not fit and post
 * notifications, which the fixture collects in the order of arrival. Changes in one part clear
 * others: a new property drops the selection, and new offers drop the price breakdown. Search
 * options are shared as immutable snapshots and replaced as a whole. The current stay is itself
 * replaced on reset, so the fixture's pointer then refers to the old one.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"

// Declared by hand because no included header is used for it; the signature has to match the
// definition or linking fails.
void installCoreReservation(Lifecycle &app);

namespace {

// Adds a place that is built by hand with a single name, and a way to read notifications step by
// step.
class ResvanaTests : public StayUnderTest
{
protected:
    static std::shared_ptr<const Location> brightwater()
    {
        return std::make_shared<City>(1234, "Brightwater", CountryCode("gb"), CLLocationCoordinate2D{50.5, -3.5});
    }
    // Empties the list while returning it, so a check sees just what was posted since the previous
    // call.
    QStringList takePosted() { return std::exchange(posted, {}); }
};

TEST_F(ResvanaTests, ClampsDatesToSearchableRange)
{
    int changes = 0;
    const Subscription changed = stay->observe("checkout", [&] { ++changes; });
    stay->setNumberOfNights(5);
    // Five nights from 28 March would pass the end of the range. The check-in is kept and the stay
    // is cut to three nights.
    stay->setCheckin({2027, 3, 28});
    EXPECT_EQ(stay->checkout(), maxCheckoutDate());
    EXPECT_EQ(stay->numberOfNights(), 3);
    // One change for the nights and one for the check-in; clamping does not announce the checkout
    // a second time.
    EXPECT_EQ(changes, 2);
    stay->setCheckin({2030, 1, 1});
    EXPECT_EQ(stay->checkin(), maxCheckinDate());
    // The latest check-in lies one night before the latest checkout, so a stay at the very end
    // still has a night.
    stay->setCheckout({2030, 1, 1});
    EXPECT_EQ(stay->numberOfNights(), 1);
}

TEST_F(ResvanaTests, ReplacesSearchWithOneNotification)
{
    const std::shared_ptr<const RZSearchOptions> before = stay->searchOptions();
    // A value copy to compare with later. The old snapshot must be unchanged after the stay has
    // moved to new options, because other holders may still be reading it.
    const RZSearchOptions copy = *before;
    int changes = 0;
    const Subscription changed = stay->observe("searchOptions", [&] { ++changes; });
    RZSearchOptions next = *before;
    next.setDestination(brightwater());
    next.setCheckin({2026, 4, 1});
    next.setCheckout({2026, 4, 8});
    next.setRadius(12);
    stay->setSearchOptions(next);
    // Destination, dates and radius differ, yet observers are told once, after the whole set is in
    // place.
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(takePosted(), QStringList{"ObjectWasChanged"});
    EXPECT_EQ(*stay->searchOptions(), next);
    EXPECT_EQ(*before, copy);

    stay->setDates({2026, 4, 2}, {2026, 4, 4});
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(stay->searchOptions()->radius(), 12);
    // New dates keep the radius, but a new destination clears it because it belonged to the
    // previous place.
    stay->setDestination(locationForUfiWithType({vienna, LocationType::City}));
    EXPECT_EQ(stay->searchOptions()->radius(), 0);
}

TEST_F(ResvanaTests, PlacesDecideWhetherUrgencyTextsAreNeutral)
{
    Lifecycle features;
    // The link between the stay's place and the urgency texts is set up by this feature in the
    // Services phase; the test itself does not touch the setting.
    installCoreReservation(features);
    features.run(LaunchPhase::Services);
    stay->setDestination(brightwater());
    EXPECT_TRUE(isClearUrgencyWanted());
    stay->setDestination(locationForUfiWithType({vienna, LocationType::City}));
    EXPECT_FALSE(isClearUrgencyWanted());
    const auto inRome = property(8);
    inRome->city_id = rome;
    // The property's city takes precedence over the destination: Rome asks for neutral texts
    // although the destination is Vienna. Removing the property makes Vienna count again.
    stay->setHotel(inRome);
    EXPECT_TRUE(isClearUrgencyWanted());
    stay->setHotel(nullptr);
    EXPECT_FALSE(isClearUrgencyWanted());
}

TEST_F(ResvanaTests, ForgetsTravelPurposeWhenSessionEnds)
{
    AccountSession::begin("token");
    RZSearchOptions search = *stay->searchOptions();
    search.setTravelPurpose(TravelPurpose::Business);
    // Set together with the stated purpose so that the search holds an inferred value that signing
    // out has to remove.
    search.setInferredTravelPurpose(TravelPurpose::Business);
    stay->setSearchOptions(search);
    AccountSession::end(AccountSession::End::SignedOut);
    EXPECT_EQ(stay->searchOptions()->inferredTravelPurpose(), TravelPurpose::NotGiven);
}

TEST_F(ResvanaTests, ForgetsWishesForOtherPropertyStayAndUser)
{
    // Makes a new object each time, so the second property 1 is equal by ID but not by address.
    const auto hotel = [](int id) {
        auto hotel = std::make_shared<Hotel>();
        hotel->hotel_id = id;
        return hotel;
    };
    const auto fillIn = [&] {
        stay->guestDetails.comments = "A quiet room";
        stay->hourOfArrival = 5;
        stay->requestInvoice = true;
        stay->bonusProviderUserId = "1234";
        stay->searchTerm = "brigh";
    };
    stay->setHotel(hotel(1));
    fillIn();
    // Reloading the same property must not cost the user what was typed in. The comparison is by
    // ID, and property 2 does clear the wishes.
    stay->setHotel(hotel(1));
    EXPECT_EQ(stay->hourOfArrival, 5);
    stay->setHotel(hotel(2));
    EXPECT_FALSE(stay->guestDetails.comments);
    EXPECT_EQ(stay->hourOfArrival, 0);
    EXPECT_FALSE(stay->requestInvoice);

    fillIn();
    // The purpose of the trip leaves the wishes alone, while a different number of nights makes it
    // another stay and clears them.
    stay->setTravelPurpose(TravelPurpose::Business);
    EXPECT_EQ(stay->guestDetails.comments, "A quiet room");
    stay->setNumberOfNights(stay->numberOfNights() + 1);
    EXPECT_FALSE(stay->guestDetails.comments);
    EXPECT_EQ(stay->hourOfArrival, 0);

    fillIn();
    // An expired token keeps the form, since the same user may sign in again. Signing out clears
    // it together with the bonus number and search term.
    AccountSession::end(AccountSession::End::TokenExpired);
    EXPECT_EQ(stay->hourOfArrival, 5);
    EXPECT_TRUE(stay->requestInvoice);
    AccountSession::end(AccountSession::End::SignedOut);
    EXPECT_FALSE(stay->guestDetails.comments);
    EXPECT_EQ(stay->bonusProviderUserId, "");
    EXPECT_EQ(stay->searchTerm, "");
}

TEST_F(ResvanaTests, NotifiesOnlyWhenDestinationChanges)
{
    const auto place = brightwater();
    stay->setDestination(place);
    // The same place again posts nothing, so one entry is expected for two calls.
    stay->setDestination(place);
    EXPECT_EQ(takePosted(), QStringList{"ObjectWasChanged"});
    EXPECT_EQ(ReservationInProgress::current().destination(), place);
}

TEST_F(ResvanaTests, RestoredSearchStartsNoEarlierThanToday)
{
    RZSearchOptions search;
    search.setCheckin({2026, 2, 20});
    search.setNumberOfNights(4);
    search.setGuestInfo(RZGuestInfo(3, 2));
    search.setDestination(brightwater());
    int guestChanges = 0;
    const Subscription changed = stay->observe("searchOptions.guestInfo", [&] { ++guestChanges; });
    stay->restoreSearch(search);
    // The guest information is announced once, although the restored search changes several
    // fields.
    EXPECT_EQ(guestChanges, 1);
    // 20 February is past, so the check-in moves to today. The four nights are kept, which shifts
    // the checkout instead of shortening the stay.
    EXPECT_EQ(stay->checkin(), QDate(2026, 3, 1));
    EXPECT_EQ(stay->numberOfNights(), 4);
    EXPECT_EQ(stay->searchOptions()->guestInfo(), RZGuestInfo(3, 2));
    EXPECT_EQ(stay->searchLocation(), search.destination());
    EXPECT_FALSE(stay->isDefaultDestination());
    takePosted();
    // Restoring posts even if nothing differs, unlike setting an equal destination.
    stay->restoreSearch(search);
    EXPECT_EQ(takePosted(), QStringList{"ObjectWasChanged"});
}

TEST_F(ResvanaTests, LocalizesDestinationName)
{
    stay->setDestination(locationForUfiWithType({vienna, LocationType::City}));
    stay->setSearchLocation(brightwater());
    ASSERT_EQ(stay->destination()->string(), "Vienna");
    // Vienna is a known place and is renamed in the new language. The hand-made place has one name
    // and keeps it.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(stay->destination()->string(), "Wien");
    EXPECT_EQ(stay->searchLocation()->string(), "Brightwater");
}

TEST_F(ResvanaTests, ResetKeepsOnlySearch)
{
    stay->setDestination(brightwater());
    stay->setCheckin({2026, 4, 1});
    stay->setNumberOfNights(3);
    stay->setBookedCount(2, twin);
    stay->guestDetails.comments = "A quiet room, please";
    stay->searchTerm = "bright";
    Resvana::resetResvana();

    const std::shared_ptr<Resvana> next = Resvana::currentResvana();
    // The fixture still holds the old stay, so both can be compared after the reset.
    ASSERT_NE(next, stay);
    EXPECT_EQ(posted.last(), "ObjectWasReset");
    EXPECT_EQ(about, next);
    EXPECT_EQ(*next->searchOptions(), *stay->searchOptions());
    // The destination is carried over but counts as a default again, as it was not chosen for this
    // stay.
    EXPECT_TRUE(next->isDefaultDestination());
    EXPECT_FALSE(next->hotel());
    EXPECT_TRUE(!next->guestDetails.comments && next->searchTerm.isEmpty());
    // The old stay is emptied as well, so anything that still holds it sees no selected rooms.
    EXPECT_TRUE(stay->roomBlocks().empty());

    const QDate nextDay(2026, 4, 2);
    // The carried check-in of 1 April is past by now. The reset moves it to 2 April and keeps
    // three nights.
    Calendar::setNow(QDateTime(nextDay, {12, 0}, Calendar::zone()));
    Resvana::resetResvana();
    EXPECT_EQ(Resvana::currentResvana()->checkin(), nextDay);
    EXPECT_EQ(Resvana::currentResvana()->numberOfNights(), 3);
}

TEST_F(ResvanaTests, ChangingPropertyClearsSelection)
{
    stay->setBookedCount(2, twin);
    takePosted();
    stay->setHotel(stay->hotel());
    EXPECT_TRUE(takePosted().isEmpty());
    // A new object for property 7 keeps the selection, and the selected block is now the one from
    // the new object's rooms, found by its ID.
    stay->setHotel(property(7));
    EXPECT_EQ(takePosted(), QStringList{"ObjectHotelChanged"});
    EXPECT_EQ(stay->roomBlocks(), RZRoomBlocks{roomBlockWithId(*stay->hotel(), "twin")});
    stay->setHotel(property(8));
    // For another property the dependants go first: the breakdown, then the rooms, and last the
    // property itself. Listeners may depend on this order.
    EXPECT_EQ(takePosted(), QStringList({"PriceBreakdownDidChange", "ObjectRoomsChanged", "ObjectHotelChanged"}));
    EXPECT_TRUE(stay->roomBlocks().empty());
}

TEST_F(ResvanaTests, LimitsSelectionToAvailableRooms)
{
    // Three twins are available, so a request for four is ignored rather than reduced to three.
    // Lowering a count of zero and setting zero again do nothing either.
    stay->setBookedCount(4, twin);
    stay->decrementBookedCountForRoom(twin);
    stay->setBookedCount(0, twin);
    EXPECT_TRUE(takePosted().isEmpty());
    // The attempts above changed no count, yet they mark the recommended selection as changed.
    EXPECT_TRUE(stay->defaultRoomBlockRecommendationsChanged());

    stay->setBookedCount(3, twin);
    // At the limit of three a further increment has no effect and posts nothing, so one pair of
    // notifications is expected below.
    stay->incrementBookedCountForRoom(twin);
    EXPECT_EQ(stay->bookedCountForRoom(twin), 3);
    EXPECT_FALSE(stay->isRoomAvaliable(twin));
    EXPECT_EQ(takePosted(), QStringList({"PriceBreakdownDidChange", "ObjectRoomsChanged"}));
}

TEST_F(ResvanaTests, EarlierRoomsKeepFormData)
{
    stay->setGuestInfo(RZGuestInfo(3, 1));
    stay->setBookedCount(1, twin);
    // No bed choice is the state before the user picks one, distinct from index 0.
    EXPECT_FALSE(stay->bookedRoomInstanceForRoom(twin, 0)->preferredBedConfigurationIndex);
    stay->setPreferredBedConfigurationIndexForAllInstancesOfRoom(1, twin);
    // Rooms added later take over the bed choice made for the existing one: the third twin has
    // index 1 as well.
    stay->setBookedCount(3, twin);
    EXPECT_EQ(stay->bookedRoomInstanceForRoom(twin, 2)->preferredBedConfigurationIndex, 1u);
    stay->bookedRoomInstanceForRoom(twin, 0)->guestName = "Ada Byron";
    // Rooms are removed from the end, so the first keeps its guest name when the count drops from
    // three to one.
    stay->setBookedCount(1, twin);
    EXPECT_EQ(stay->bookedRoomInstanceForRoom(twin, 0)->guestName, "Ada Byron");
    EXPECT_EQ(stay->bookedRoomInstanceForRoom(twin, 1), nullptr);

    // Clears what was entered during booking and leaves the number of rooms alone.
    stay->resetDataAddedAtResvanaProcess();
    EXPECT_EQ(stay->bookedCountForRoom(twin), 1);
    EXPECT_TRUE(stay->bookedRoomInstanceForRoom(twin, 0)->guestName.isEmpty());
}

TEST_F(ResvanaTests, SpreadsTheAdultsOverTheRooms)
{
    const auto guests = [&] {
        std::vector<int> guests;
        // The twins come before the suite whatever the booking order, which fixes the order of the
        // expected numbers.
        for (const RZRoomBlock *offer : {&twin, &suite}) {
            for (const BookedRoomInstance &room : stay->bookedRoomInstancesForRoom(*offer))
                guests.push_back(room.numberOfGuests);
        }
        return guests;
    };
    stay->setGuestInfo(RZGuestInfo(5, 1));
    stay->setBookedCount(1, twin);
    EXPECT_EQ(guests(), std::vector({2})) << "as many as the room takes";
    // The twin is full with two adults, so the suite takes the remaining three.
    stay->setBookedCount(1, suite);
    EXPECT_EQ(guests(), std::vector({2, 3}));
    stay->setBookedCount(3, twin);
    // Five adults in four rooms make one each, and the one left over goes to the first room.
    EXPECT_EQ(guests(), std::vector({2, 1, 1, 1}));
}

TEST_F(ResvanaTests, UpdatesSelectionWhenOffersChange)
{
    stay->setBookedCount(3, twin);
    stay->setBookedCount(1, suite);
    const RZRoomBlocks chosen = stay->roomBlocks();
    takePosted();

    // The selection is kept while the offers reload.
    stay->hotel()->clean();
    // Clearing the offers is no reason to drop the selection, which is kept until the new offers
    // are known. Listeners are still told that the rooms changed.
    EXPECT_EQ(stay->roomBlocks(), chosen);
    EXPECT_EQ(takePosted(), QStringList{"ObjectRoomsChanged"});

    // Puts a breakdown in place so that its removal can be seen below.
    stay->updatePriceBreakdownResults(RZBookPriceBreakdown(), {});
    takePosted();
    // The new twin has prices for one and two rooms, so three booked twins are cut to two. The
    // suite is no longer offered and leaves the selection. The breakdown was for the old rooms and
    // goes with them.
    stay->hotel()->setRooms(offers(offer("twin", {110, 220})));
    EXPECT_EQ(stay->bookedCountForRoom(twin), 2);
    EXPECT_EQ(stay->bookedCountForRoom(suite), 0);
    // The selection has to point at the new blocks, not at those from before the reload.
    EXPECT_EQ(stay->roomBlocks(), stay->hotel()->rooms());
    EXPECT_EQ(stay->priceBreakdown(), nullptr);
    EXPECT_EQ(takePosted(), QStringList({"PriceBreakdownDidChange", "ObjectRoomsChanged"}));
}

TEST_F(ResvanaTests, TogglesAddonsPerRoom)
{
    RoomAddon bed, cot;
    bed.ID = "bed";
    bed.type = RoomAddon::extraBed;
    cot.ID = "cot";
    cot.type = RoomAddon::babyCot;
    twin.possibleAddons = {bed, cot};
    stay->setBookedCount(2, twin);
    takePosted();
    stay->activateAddonWithId("cot", twin, 1);
    // No add-on has this ID, so the call is ignored and the single notification comes from the
    // cot.
    stay->activateAddonWithId({}, twin, 1);
    EXPECT_EQ(takePosted(), QStringList{"ActiveAddonsDidChange"});
    // Add-ons belong to one room instance: the cot in the second twin does not appear in the
    // first.
    EXPECT_TRUE(stay->activeAddonsForRoom(twin, 0).empty());
    EXPECT_EQ(stay->activeAddonsForRoom(twin, 1), std::vector{cot});
    stay->deactivateAddonWithId("cot", twin, 1);
    EXPECT_TRUE(stay->activeAddonsForRoom(twin, 1).empty());

    RZRoomRecommendation family;
    // Two extra beds are recommended and no cot, so the bed is activated, and listed once rather
    // than twice.
    family.extraBedsForChildrenCount = 2;
    family.roomBlock = std::make_shared<RZRoomBlock>(twin);
    stay->bookedRoomInstanceForRoom(twin, 0)->activateExtraBedsAndBabyCotsFromRecommendation(family);
    EXPECT_EQ(stay->activeAddonsForRoom(twin, 0), std::vector{bed});
}

TEST_F(ResvanaTests, SchedulesIncludeAmountsDueNowAndDuringStay)
{
    using Due = RZDirectPaymentSchedule::DueType;
    const auto dueTypes = [&] {
        std::vector<Due> types;
        for (const RZDirectPaymentSchedule &schedule : stay->directPaymentDetails()->paymentSchedules)
            types.push_back(schedule.dueType);
        return types;
    };
    // A single amount due on a date, with nothing said about booking time or check-in.
    const RZDirectPaymentDetails dated{false, {{Due::OnDate, {"€80", 80}}}};

    EXPECT_FALSE(stay->shouldDisplayPaymentSchedule());
    stay->updatePriceBreakdownResults({}, dated);
    EXPECT_EQ(dueTypes(), std::vector{Due::OnDate});
    EXPECT_FALSE(stay->shouldDisplayPaymentSchedule());
    // Both conditions are needed: a schedule from the server and a property whose payments are
    // transferred this way.
    stay->hotel()->usesTransferByResvana = true;
    EXPECT_TRUE(stay->shouldDisplayPaymentSchedule());

    const ExperimentVariant clarity("rmp_properties_payment_schedule_clarity_iphone", 1);
    // The stored details were taken in before the variant was set and hold just the dated amount,
    // which no longer suffices. The extra entries are added when details are updated, so the same
    // details have to be supplied again.
    EXPECT_FALSE(stay->shouldDisplayPaymentSchedule());
    stay->updatePriceBreakdownResults({}, dated);
    // The additions surround the dated amount in the order in which the guest pays: at booking, on
    // the date, at check-in.
    EXPECT_EQ(dueTypes(), (std::vector{Due::AtResvana, Due::OnDate, Due::AtCheckIn}));
    // Without a schedule from the server nothing is added, so the list stays empty instead of
    // holding the two extra entries.
    stay->updatePriceBreakdownResults({}, RZDirectPaymentDetails());
    EXPECT_TRUE(dueTypes().empty());
}

TEST_F(ResvanaTests, UsesServerPointsWhenAvailable)
{
    twin.bonusPoints = 30;
    // A negative value is ignored and not subtracted: both rooms together give 30, not 25.
    suite.bonusPoints = -5;
    stay->hotel()->setRooms(offers(twin, suite));
    EXPECT_EQ(stay->bonusPoints(), 0);
    stay->setBookedCount(1, twin);
    stay->setBookedCount(1, suite);
    EXPECT_EQ(stay->bonusPoints(), 30);
    RZBookPriceBreakdown breakdown;
    breakdown.total = RZTotalCharge{.bonusPoints = 12};
    // The server's 12 replaces the sum of the rooms; the two are not added.
    stay->updatePriceBreakdownResults(breakdown, {});
    EXPECT_EQ(stay->bonusPoints(), 12);
}

}
