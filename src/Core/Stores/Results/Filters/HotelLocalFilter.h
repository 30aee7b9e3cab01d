#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/OfferTerms.h"

// The values are persisted.
enum class HotelFilterType {
    Price = 1,
    ReviewScore = 2,
    Stars = 3,
    District = 4,
    Distance = 5,
    PropertyType = 6,
    FreeCancellation = 7,
    Meals = 8,
    Facilities = 9,
    Beds = 10,
    Deals = 11,
    HotelID = 12,
    Name = 13,
    Budget = 14,
    MapArea = 15,
};

// Hides some of the properties that were found.
class HotelLocalFilter : public Object
{
public:
    const Fields &fields() const override;
    virtual HotelFilterType filterType() const = 0;
    virtual bool isFiltering() const = 0; // observers are notified whenever the hidden set changes
    virtual bool hotelIsRelevant(const Hotel &hotel) const = 0;
    virtual void reset() = 0;

    // Property-list values, so that a search can start with the filters of the last one.
    virtual QVariant serialized() const = 0;
    virtual void restore(const QVariant &serialized) = 0;

    // The results ignore a filter while it is edited. Calls can be nested.
    void beginEditing();
    void endEditing();
    bool isEditing() const { return editingCount_ > 0; }

protected:
    static std::set<qint64> restoredIDs(const QVariant &serialized);

private:
    void setEditingCount(int count);

    int editingCount_ = 0;
};
