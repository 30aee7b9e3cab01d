#pragma once

#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Search/PricedStay.h"
#include "Core/Support/CountryCode.h"
#include "Platform/Maps/MapGeometry.h"

#include <QDate>

#include <memory>

class Location;
class RZRoomBlock;

// The interface through which properties and offers query the reservation in progress. The default has no destination
// and no selection. Main thread only.
class ReservationInProgress
{
public:
    virtual ~ReservationInProgress() = default;

    virtual QDate checkin() const { return {}; }
    virtual QDate checkout() const { return {}; }
    virtual int adultsCount() const { return 0; }
    virtual int roomsCount() const { return 0; }
    virtual bool isGroupSearch() const { return false; }
    virtual PricedStay pricedStay() const { return {}; }
    // What the filters ask of a room. Prices are for such rooms, and properties recommend them, as far as they exist.
    virtual OfferTerms wantedTerms() const { return {}; }

    // The destination that the user chose, and the place that was searched for it.
    virtual std::shared_ptr<const Location> destination() const { return nullptr; }
    virtual std::shared_ptr<const Location> searchLocation() const { return nullptr; }
    // The centre of the search results.
    virtual CLLocationCoordinate2D centerOfResults() const { return {}; }

    virtual int bookedCountForRoom(const RZRoomBlock &) const { return 0; }
    virtual int cancelledCountForRoom(const RZRoomBlock &) const { return 0; }
    // Where the guest lives.
    virtual CountryCode guestCountry() const { return {}; }

    static void plugIn(std::shared_ptr<const ReservationInProgress> reservation);
    static const ReservationInProgress &current();
};
