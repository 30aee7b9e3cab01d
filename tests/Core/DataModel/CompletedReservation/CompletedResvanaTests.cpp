/*
 * Follows a completed reservation from its two sources, a saved dictionary and a reservation just
 * made, through prices, cancellation and state by date. The largest test makes a reservation,
 * stores it, restores it and compares both objects as text built by contentOf(). Some tests change
 * shared state, namely the calendar's zone and time and Resvana::currentResvana(), and do not put
 * it back at the end.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/NewResvanaRecord.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"

#include <QDebug>
#include <gtest/gtest.h>

static QVariantMap savedRoom(double price, const QVariantMap &more = {})
{
    QVariantMap room{{"room_id", "11"},
                     {"price", price},
                     {"currencycode", "EUR"},
                     {"nr_guests", 2},
                     {"cancellation_info", QVariantList{QVariantMap{{"fee", 30}, {"until_forever", true}}}}};
    room.insert(more);
    return room;
}

static std::shared_ptr<RZCompletedResvana> restoredWith(QVariantMap saved)
{
    saved.insert({{"id", 123}, {"pincode", "0042"}, {"hotel_id", 7}});
    return RZCompletedResvana::fromSavedDictionary(saved);
}

TEST(CompletedResvanaTests, RequiresNumberAndPin)
{
    // There is no pincode, so nothing is restored and the pointer is null.
    EXPECT_FALSE(RZCompletedResvana::fromSavedDictionary({{"id", "1"}}));
    EXPECT_EQ(restoredWith({})->resvana_id, "123");
}

TEST(CompletedResvanaTests, PricesOnlyHeldRoomsAndLeavesPropertyRoomsAlone)
{
    const QVariantMap cancelled{{"cancel_date", "2027-01-02 10:00:00"}};
    const auto resvana =
        restoredWith({{"rooms", QVariantList{savedRoom(100), savedRoom(80, cancelled), savedRoom(70)}}});
    const auto hotel = std::make_shared<Hotel>();
    resvana->attachHotel(hotel);
    // The restored rooms stay with the reservation and are not added to the hotel's own list.
    EXPECT_TRUE(hotel->rooms().empty());

    // All three rooms have room_id 11 and end up in one block, the cancelled one included.
    ASSERT_EQ(resvana->roomBlocks().size(), 1u);
    const auto block = resvana->roomBlocks().front();
    // The details of the block count all rooms, 100 + 80 + 70, while the total below leaves out
    // the cancelled 80.
    EXPECT_EQ(priceDetailsForRoom(*resvana, *block)->amount, 250);
    EXPECT_EQ(totalPrice(*resvana), 170);
    EXPECT_EQ(totalNoLumaroPrice(*resvana), 170);
    // A fee of 30 for each of the two held rooms.
    EXPECT_EQ(block->cancellationInfos.at(0).totalFee, 60);
    EXPECT_EQ(resvana->bookedRoomInstancesForRoom(*block)[1].numberOfGuests, 2);

    EXPECT_FALSE(resvana->cancelled);
    // A reservation is cancelled once its rooms all are; one without rooms is not.
    EXPECT_TRUE(restoredWith({{"rooms", QVariantList{savedRoom(100, cancelled)}}})->cancelled);
    EXPECT_FALSE(restoredWith({})->cancelled);

    // The count cannot rise above the 3 rooms restored, and a count of 0 removes the block.
    resvana->setBookedCount(4, *block);
    EXPECT_EQ(resvana->totalNumberOfRooms(), 3);
    resvana->setBookedCount(0, *block);
    EXPECT_TRUE(resvana->roomBlocks().empty());
}

TEST(CompletedResvanaTests, SumThatIsInexactIsNoMemberDiscount)
{
    // As doubles, 60.1 + 60.2 need not equal 120.3 exactly, and such a tiny difference is no
    // discount. A total one cent below the sum, 120.29, is.
    const QVariantList rooms{savedRoom(60.1), savedRoom(60.2)};
    EXPECT_FALSE(hasMemberDiscount(*restoredWith({{"rooms", rooms}, {"totalprice", 120.3}})));
    EXPECT_TRUE(hasMemberDiscount(*restoredWith({{"rooms", rooms}, {"totalprice", 120.29}})));
}

TEST(CompletedResvanaTests, StateFollowsDeviceDayOrExactTimes)
{
    // Auckland is 13 hours ahead of UTC in March, so 01:00 on the 10th is still noon on the 9th in
    // UTC. Comparing UTC days would report that moment as upcoming.
    const QTimeZone zone("Pacific/Auckland");
    Calendar::setZone(zone);
    const auto resvana = restoredWith(
        {{"checkin", QDate(2027, 3, 10).startOfDay(Qt::UTC)}, {"checkout", QDate(2027, 3, 12).startOfDay(Qt::UTC)}});
    const auto moment = [&](int day, int hour) { return QDateTime(QDate(2027, 3, day), QTime(hour, 0), zone).toUTC(); };
    // Joins the names of all states that hold, so two at once would fail the comparison too.
    const auto stateAt = [&](int day, int hour) {
        Calendar::setNow(moment(day, hour));
        return QString(resvana->isUpcoming() ? "upcoming" : "") + (resvana->isCurrent() ? "current" : "")
            + (resvana->isPast() ? "past" : "");
    };
    EXPECT_EQ(stateAt(9, 23), u"upcoming");
    EXPECT_EQ(stateAt(10, 1), u"current");
    // Without exact times the whole check-out day still counts as current.
    EXPECT_EQ(stateAt(12, 23), u"current");
    EXPECT_EQ(stateAt(13, 1), u"past");

    // Exact times take over from the days: the start belongs to the stay, the end does not, so
    // 11:00 on the 12th is already past.
    resvana->startEpoch = double(moment(10, 15).toSecsSinceEpoch());
    resvana->endEpoch = double(moment(12, 11).toSecsSinceEpoch());
    EXPECT_EQ(stateAt(10, 14), u"upcoming");
    EXPECT_EQ(stateAt(10, 15), u"current");
    EXPECT_EQ(stateAt(12, 11), u"past");
    // A cancelled reservation is in none of the three states.
    resvana->cancelled = true;
    EXPECT_EQ(stateAt(12, 12), u"");
}

TEST(CompletedResvanaTests, CopiesReservationInProgress)
{
    const auto room = std::make_shared<RZRoomBlock>();
    room->blockId = "11_0";
    // Running totals, not single prices: one room costs 100 and two together 190.
    room->incrementalPrice = {{100, CurrencyCode("EUR")}, {190, CurrencyCode("EUR")}};
    const auto hotel = std::make_shared<Hotel>();
    hotel->setRooms({room});
    Resvana &stay = *Resvana::currentResvana();
    stay.setHotel(hotel);
    stay.setBookedCount(2, *room);
    RZBookPriceBreakdown quoted;
    // The quoted prices are matched by block id and replace those of the offer, so two rooms cost
    // 205, neither 190 nor 110 + 205.
    quoted.blocks[room->blockId].incrementalPrices = {110, 205};
    stay.updatePriceBreakdownResults(quoted, {});

    const auto made = RZCompletedResvana::fromBookProcessResvana(stay, "123", "0042");
    // Two copies of the same reservation do not compare equal.
    EXPECT_NE(*made, *RZCompletedResvana::fromBookProcessResvana(stay, "123", "0042"));
    // Emptying the source shows that the copy keeps its own room counts.
    stay.clearBookedCountForAllRooms();
    EXPECT_EQ(made->totalNumberOfRooms(), 2);
    EXPECT_EQ(totalPrice(*made), 205);
    EXPECT_EQ(totalPriceForRoom(*made, *made->roomBlocks().front()), 205);
    EXPECT_EQ(made->checkin, stay.checkin());
}

static std::string contentOf(const RZCompletedResvana &resvana)
{
    // Everything is written into one string, so a single comparison covers it all and its failure
    // prints both sides.
    QString text;
    QDebug content(&text);
    content << resvana.resvana_id << resvana.resvana_pincode << resvana.confirmation_date.toSecsSinceEpoch()
            << resvana.checkin << resvana.checkout << resvana.hotelName << resvana.hotelAddress << resvana.hotelCity
            << resvana.hotelDistrict << resvana.isHotelVeltrano << resvana.wayfinderMapURL << resvana.bookerFirstName
            << resvana.bookerLastName << resvana.guest_email << resvana.guest_country.code() << resvana.comments
            << int(resvana.travelPurpose) << resvana.hasCard << totalPrice(resvana) << hasMemberDiscount(resvana)
            << int(cardChargeForRooms(resvana.roomBlocks()));
    for (const auto &offer : resvana.roomBlocks()) {
        content << '\n' << offer->blockId << offer->name << offer->currencyCode.code() << offer->mealPlan;
        // Needs a prepay policy and at least one picture of each size, since front() on an empty
        // list is undefined.
        content << offer->policyForType(HotelPolicyType::Prepay)->text << offer->picture60URLs.front().URL
                << offer->pictureFullURLs.front().URL;
        for (const BookedRoomAddon &addon : offer->bookedRoomAddons)
            content << addon.priceText() << addon.persons << addon.nrNights << addon.pricePerUnit;
        const auto rooms = resvana.bookedRoomInstancesForRoom(*offer);
        // incrementalPrice is indexed by room, so it must hold at least as many prices as rooms
        // are booked.
        for (size_t index = 0; index < rooms.size(); ++index)
            content << '\n'
                    << rooms[index].guestName << rooms[index].numberOfGuests << int(rooms[index].smokingPreference)
                    << resvana.descriptionOfRoom(*offer, index) << offer->incrementalPrice[index].amount;
    }
    return text.toStdString();
}

// The names in the record are those of the server's, which the restore reads.
TEST(CompletedResvanaTests, StoredRecordOfNewReservationHasAllThatWasReserved)
{
    const ExperimentVariant offerIDs("room_block_id_fix", 1);
    const CurrencyCode euro("EUR");
    const auto offer = std::make_shared<RZRoomBlock>();
    offer->roomId = "11";
    offer->blockId = "11_0";
    offer->name = "Double room";
    offer->currencyCode = euro;
    offer->maxPersons = 2;
    offer->incrementalPrice = {{100, euro}, {190, euro}};
    offer->noLumaroIncrementalPrice = {{110, euro}, {210, euro}};
    offer->isLumaroDeal = offer->isDepositRequired = offer->refundable = true;
    offer->refundableUntil = QDateTime(QDate(2027, 3, 8), QTime(23, 59), Qt::UTC);
    offer->mealPlan = "Breakfast";
    offer->addPolicy(HotelPolicy("POLICY_HOTEL_MEALPLAN", offer->mealPlan));
    offer->addPolicy(HotelPolicy("POLICY_PREPAY", "A deposit is charged."));
    offer->picture60URLs.emplace_back().URL = QUrl("https://example.com/small.jpg");
    offer->pictureFullURLs.emplace_back().URL = QUrl("https://example.com/large.jpg");
    offer->bedConfigurations = {{{{"double bed", 1, {}, {}}}}, {{{"single bed", 2, {}, {}}}}};
    RoomAddon &bed = offer->possibleAddons.emplace_back();
    bed.ID = "23";
    bed.label = "Extra bed";
    bed.priceMode = RoomAddon::PerNight;
    bed.pricePerUnit = 20;
    bed.currency = euro;

    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 7;
    hotel->name = "Alba";
    hotel->address = "Via Roma 1";
    hotel->district_name = "Centre";
    hotel->timeZone = "Europe/Rome";
    hotel->checkInFrom = {"15:00"};
    // Midnight here ends the check-in day, so the check further down expects it on the day after
    // checkin.
    hotel->checkInUntil = {"00:00"};
    hotel->checkOutUntil = {"11:00"};
    hotel->isHotelVeltrano = true;
    hotel->setRooms({offer});
    Resvana &stay = *Resvana::currentResvana();
    stay.setHotel(hotel);
    stay.setBookedCount(2, *offer);
    stay.activateAddonWithId(bed.ID, *offer, 0);
    // index rises only in the last assignment of the loop, so the lines before it see the current
    // room: Ada gets 2 guests and bed configuration 0, Ben 1 guest and configuration 1.
    for (size_t index = 0; const char *guest : {"Ada", "Ben"}) {
        BookedRoomInstance &room = *stay.bookedRoomInstanceForRoom(*offer, index);
        room.guestName = guest;
        room.numberOfGuests = 2 - int(index);
        room.smokingPreference = SmokingPreference::NonSmoking;
        room.preferredBedConfigurationIndex = index++;
    }
    stay.guestDetails.firstName = "Ada";
    stay.guestDetails.lastName = "Byron";
    stay.guestDetails.email = "ada@example.com";
    stay.guestDetails.country = CountryCode("gb");
    stay.guestDetails.comments = "A quiet room, please";

    const auto made = RZCompletedResvana::fromBookProcessResvana(
        stay, "123", "0042", {{"is_wayfinder_available", true}, {"wayfinder_map_url", "https://example.com/map"}});
    // Set after the copy and before the record is written, so they too have to survive the
    // restore.
    made->travelPurpose = TravelPurpose::Business;
    made->hasCard = false;
    const auto stored = RZCompletedResvana::fromSavedDictionary(savedDictionaryOfNewResvana(*made));
    ASSERT_TRUE(stored);
    stored->attachHotel(hotel);
    EXPECT_EQ(contentOf(*stored), contentOf(*made));
    EXPECT_TRUE(hasMemberDiscount(*stored));
    EXPECT_EQ(cardChargeForRooms(stored->roomBlocks()), CardCharge::Part);
    EXPECT_EQ(totalPriceForRoom(*stored, *stored->roomBlocks().front()), 190);

    const QTimeZone rome("Europe/Rome");
    // The hours are those of the property's own zone, not of the device.
    EXPECT_EQ(stored->checkInFromDateTime, QDateTime(made->checkin, QTime(15, 0), rome));
    EXPECT_EQ(stored->checkInUntilDateTime, QDateTime(made->checkin.addDays(1), QTime(0, 0), rome));
    EXPECT_FALSE(stored->checkOutFromDateTime.isValid()); // not stated
    EXPECT_EQ(stored->checkOutUntilDateTime, QDateTime(made->checkout, QTime(11, 0), rome));
}
