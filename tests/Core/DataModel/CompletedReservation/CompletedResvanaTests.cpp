#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Foundation/Calendar.h"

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
    EXPECT_TRUE(hotel->rooms().empty());

    ASSERT_EQ(resvana->roomBlocks().size(), 1u);
    const auto block = resvana->roomBlocks().front();
    EXPECT_EQ(priceDetailsForRoom(*resvana, *block)->amount, 250);
    EXPECT_EQ(totalPrice(*resvana), 170);
    EXPECT_EQ(totalNoLumaroPrice(*resvana), 170);
    EXPECT_EQ(block->cancellationInfos.at(0).totalFee, 60);
    EXPECT_EQ(resvana->bookedRoomInstancesForRoom(*block)[1].numberOfGuests, 2);

    EXPECT_FALSE(resvana->cancelled);
    EXPECT_TRUE(restoredWith({{"rooms", QVariantList{savedRoom(100, cancelled)}}})->cancelled);
    EXPECT_FALSE(restoredWith({})->cancelled);

    resvana->setBookedCount(4, *block);
    EXPECT_EQ(resvana->totalNumberOfRooms(), 3);
    resvana->setBookedCount(0, *block);
    EXPECT_TRUE(resvana->roomBlocks().empty());
}

TEST(CompletedResvanaTests, StateFollowsDeviceDayOrExactTimes)
{
    const QTimeZone zone("Pacific/Auckland");
    Calendar::setZone(zone);
    const auto resvana = restoredWith(
        {{"checkin", QDate(2027, 3, 10).startOfDay(Qt::UTC)}, {"checkout", QDate(2027, 3, 12).startOfDay(Qt::UTC)}});
    const auto moment = [&](int day, int hour) { return QDateTime(QDate(2027, 3, day), QTime(hour, 0), zone).toUTC(); };
    const auto stateAt = [&](int day, int hour) {
        Calendar::setNow(moment(day, hour));
        return QString(resvana->isUpcoming() ? "upcoming" : "") + (resvana->isCurrent() ? "current" : "")
            + (resvana->isPast() ? "past" : "");
    };
    EXPECT_EQ(stateAt(9, 23), u"upcoming");
    EXPECT_EQ(stateAt(10, 1), u"current");
    EXPECT_EQ(stateAt(12, 23), u"current");
    EXPECT_EQ(stateAt(13, 1), u"past");

    resvana->startEpoch = double(moment(10, 15).toSecsSinceEpoch());
    resvana->endEpoch = double(moment(12, 11).toSecsSinceEpoch());
    EXPECT_EQ(stateAt(10, 14), u"upcoming");
    EXPECT_EQ(stateAt(10, 15), u"current");
    EXPECT_EQ(stateAt(12, 11), u"past");
    resvana->cancelled = true;
    EXPECT_EQ(stateAt(12, 12), u"");
}

TEST(CompletedResvanaTests, CopiesReservationInProgress)
{
    const auto room = std::make_shared<RZRoomBlock>();
    room->blockId = "11_0";
    room->incrementalPrice = {{100, CurrencyCode("EUR")}, {190, CurrencyCode("EUR")}};
    const auto hotel = std::make_shared<Hotel>();
    hotel->setRooms({room});
    Resvana &stay = *Resvana::currentResvana();
    stay.setHotel(hotel);
    stay.setBookedCount(2, *room);

    const auto made = RZCompletedResvana::fromBookProcessResvana(stay, "123", "0042");
    EXPECT_NE(*made, *RZCompletedResvana::fromBookProcessResvana(stay, "123", "0042"));
    stay.clearBookedCountForAllRooms();
    EXPECT_EQ(made->totalNumberOfRooms(), 2);
    EXPECT_EQ(totalPrice(*made), 190);
    EXPECT_EQ(made->checkin, stay.checkin());
}
