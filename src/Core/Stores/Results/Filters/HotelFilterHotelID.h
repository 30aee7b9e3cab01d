/*
 * Keeps a set of hotel IDs and rejects the hotels in it. Hiding, resetting and restoring all
 * replace the set through change, under the field name hiddenIDs.
 */
#pragma once

#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// The properties that the user doesn't want to see again.
class HotelFilterHotelID : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::HotelID; }
    bool isFiltering() const override { return !hidden_.empty(); }
    bool hotelIsRelevant(const Hotel &hotel) const override { return !hidden_.contains(hotel.hotel_id); }
    void reset() override { change("hiddenIDs", hidden_, std::set<qint64>()); }
    // Also serves as the value of the observable field hiddenIDs.
    QVariant serialized() const override { return QVariantList(hidden_.begin(), hidden_.end()); }
    void restore(const QVariant &serialized) override { change("hiddenIDs", hidden_, restoredIDs(serialized)); }

    void filterHotel(const Hotel &hotel);

private:
    std::set<qint64> hidden_;
};
