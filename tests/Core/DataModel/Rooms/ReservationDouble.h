/*
 * Lets tests set up a reservation by assigning plain fields, which the overrides hand back without
 * calculating anything. The fixture plugs its double into ReservationInProgress, so tests change
 * what code sees of the current reservation through reservation_. Fields start out as an ungrouped
 * stay with zero guests, zero rooms and null dates, so a test sets the ones it relies on.
 */
#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Currencies/CurrencyManager.h"

#include <gtest/gtest.h>

#include <QHash>

class ReservationDouble : public ReservationInProgress
{
public:
    QDate checkin() const override { return firstDay; }
    QDate checkout() const override { return lastDay; }
    int adultsCount() const override { return adults; }
    int roomsCount() const override { return rooms; }
    bool isGroupSearch() const override { return isGroup; }
    OfferTerms wantedTerms() const override { return terms; }
    std::shared_ptr<const Location> destination() const override { return place; }
    std::shared_ptr<const Location> searchLocation() const override { return searched; }
    CLLocationCoordinate2D centerOfResults() const override { return center; }
    // A block missing from the hash counts as 0 booked, because QHash::value() returns a default
    // int.
    int bookedCountForRoom(const RZRoomBlock &room) const override { return booked.value(room.blockId); }
    int cancelledCountForRoom(const RZRoomBlock &) const override { return cancelled; }
    CountryCode guestCountry() const override { return country; }

    QDate firstDay, lastDay;
    int adults = 0;
    int rooms = 0;
    bool isGroup = false;
    OfferTerms terms;
    std::shared_ptr<const Location> place, searched;
    CLLocationCoordinate2D center;
    QHash<QString, int> booked;
    int cancelled = 0;
    CountryCode country;
};

// Tests that run while a reservation is in progress.
class ReservationTests : public testing::Test
{
protected:
    // The member initializer of reservation_ runs before this body, so the pointer plugged in is
    // already set.
    ReservationTests() { ReservationInProgress::plugIn(reservation_); }

    const std::shared_ptr<ReservationDouble> reservation_ = std::make_shared<ReservationDouble>();
};
