/*
 * Offers the types that occur among the found properties and keeps the properties of a selected
 * type. Offering, matching and storing all use the type's ID as the key.
 */
#pragma once

#include "Core/DataModel/References/HotelType.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"
#include "FoundationExtensions/Sequences.h"

// Hotel, apartment, hostel and so on; only the types that were found.
class HotelFilterPropertyType : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::PropertyType; }
    QString title() const override { return translatedStringForTag("filters_property_type"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const override
    {
        std::set<qint64> types;
        for (const auto &hotel : found)
            types.insert(typeOf(*hotel));
        // The set only answers whether a type was found; the order of the choices is that of
        // HotelType::all().
        const auto isFound = [&](const auto &type) { return types.contains(type->ID()); };
        return withTitles(mapped(filtered(HotelType::all(), isFound), [](const auto &type) { return type->ID(); }));
    }
    QString titleOf(qint64 type) const override { return HotelTypesCache::instance().forID(type)->name(); }
    bool hotelHasChoice(const Hotel &hotel, qint64 type) const override { return typeOf(hotel) == type; }

private:
    // A property without a type counts as 0 here, so that neither caller has to check the pointer.
    static qint64 typeOf(const Hotel &hotel) { return hotel.type ? hotel.type->ID() : 0; }
};
