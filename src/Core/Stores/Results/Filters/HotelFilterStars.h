/*
 * Offers the classes from 5 down to 0, whatever was found, and keeps properties whose whole class
 * is selected. 0 is a choice of its own, with its own title.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The star class, official or estimated. Half a star more counts as the lower class.
class HotelFilterStars : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Stars; }
    QString title() const override { return translatedStringForTag("filters_stars"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override
    {
        return withTitles({5, 4, 3, 2, 1, 0});
    }
    QString titleOf(qint64 stars) const override
    {
        return stars == 0 ? translatedStringForTag("filters_stars_none")
                          : pluralizedStringForTag("ios_filters_num_stars", int(stars));
    }
    bool hotelHasChoice(const Hotel &hotel, qint64 stars) const override
    {
        // Equal, not at least: selecting 3 hides a property with 4 stars unless 4 is selected too.
        return hotel.hotel_class.valueAsInteger() == stars;
    }
};
