#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The values are persisted.
enum class HotelFilterType { HotelID = 12, Name = 13 };

// Hides some of the properties that were found.
class HotelLocalFilter : public Object
{
public:
    virtual HotelFilterType filterType() const = 0;
    virtual bool isFiltering() const = 0; // observers are notified whenever the hidden set changes
    virtual bool hotelIsRelevant(const Hotel &hotel) const = 0;
    virtual void reset() = 0;

    // Property-list values, so that a search can start with the filters of the last one.
    virtual QVariant serialized() const = 0;
    virtual void restore(const QVariant &serialized) = 0;
};
