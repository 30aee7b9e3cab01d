#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Search/RZGuestInfo.h"

// Remembers the lowest price among the properties that the current user has viewed for one search. Main thread only.
class LowestViewedPriceManager
{
public:
    static LowestViewedPriceManager &sharedInstance();

    // Records the property as viewed. True if it has the lowest price and another property was viewed too.
    bool shouldPresentLowestPricedViewForHotel(const Hotel &hotel);
    bool shouldPresentLowestPricedViewForRoom(const RZRoomBlock &room, const Hotel &hotel);
    const QString &localizedCityDisplayName() const { return localizedCityDisplayName_; }

private:
    struct SearchKey
    {
        QDate checkin, checkout;
        qint64 destinationID = 0;
        RZGuestInfo guests;
        QString city;
        friend bool operator==(const SearchKey &, const SearchKey &) = default;
    };
    struct Record
    {
        qint64 hotelID = 0;
        Price price;
        bool hasRival = false;
    };

    void configureIfNeeded(const Hotel &hotel);

    SearchKey search_;
    QString localizedCityDisplayName_;
    std::optional<Record> lowest_;
};

// What the current search's guests would pay at least, in the property's currency; 0 without a price.
double lowestPriceForHotel(const Hotel &hotel);
