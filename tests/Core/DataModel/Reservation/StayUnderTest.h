/*
 * Gives reservation tests a fixed clock, a new current reservation with a hotel, and a log of what
 * is posted. The constructor registers its observers last, so the log starts without the notices
 * of the set-up itself. A test then changes `stay` and reads `posted` and `about`.
 */
#pragma once

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

// Fixture with a reservation in a property that has offers. Records the posted notifications.
class StayUnderTest : public testing::Test
{
protected:
    StayUnderTest()
    {
        Calendar::setZone(QTimeZone("Pacific/Honolulu"));
        // The zone has to be set before, as this moment is built from it. 22:00 in Honolulu is
        // 08:00 on 2 March in UTC, so code that mixes the zones gets a different day.
        Calendar::setNow(QDateTime({2026, 3, 1}, {22, 0}, Calendar::zone()));
        Resvana::setCurrentResvana(std::make_shared<Resvana>());
        stay = Resvana::currentResvana();
        stay->setHotel(property(7));
        for (const QString &name :
             {RZResvanaObjectWasChangedNotification, RZResvanaObjectHotelChangedNotification,
              RZResvanaObjectRoomsChangedNotification, RZResvanaPriceBreakdownDidChangeNotification,
              RZResvanaActiveAddonsDidChangeNotification, RZResvanaObjectWasResetNotification}) {
            notices_.push_back(NotificationCenter::observe(name, [this](const Notification &notice) {
                // The prefix is cut by its length, so only names at least that long may be
                // observed here.
                posted << notice.name.sliced(QString("RZResvana").size()).remove("Notification");
                about = notice.object;
            }));
        }
    }

    std::shared_ptr<Hotel> property(int id) const
    {
        const auto hotel = std::make_shared<Hotel>();
        hotel->hotel_id = id;
        hotel->setRooms(offers(twin, suite));
        return hotel;
    }

    RZRoomBlock twin = offer("twin", {100.1, 200.2, 300.3}), suite = offer("suite", {250}, 4);
    std::shared_ptr<Resvana> stay;
    QStringList posted;
    std::shared_ptr<const Object> about;

private:
    // Declared last and so destroyed first, before the members that the handlers write to through
    // `this`.
    std::vector<Subscription> notices_;
};
