/*
 * Offers two fixed choices, twin and double beds, whatever was found. A choice is checked against
 * the flags of the hotel, and termsFor names the matching term for its offers.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// Two single beds or a double bed.
class HotelFilterBeds : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Beds; }
    QString title() const override { return translatedStringForTag("filters_beds"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override
    {
        return withTitles({twin, doubleBed});
    }
    QString titleOf(qint64 beds) const override
    {
        // Any ID other than twin counts as a double bed, here and in the two methods below.
        return beds == twin ? translatedStringForTag("ios_pb_special_request_bed_size_twin")
                            : translatedStringForTag("ios_pb_special_request_bed_size_double");
    }
    bool hotelHasChoice(const Hotel &hotel, qint64 beds) const override
    {
        return beds == twin ? hotel.offersTwinBeds : hotel.offersDoubleBeds;
    }
    OfferTerms termsFor(qint64 beds) const override
    {
        return beds == twin ? OfferTerm::TwinBeds : OfferTerm::DoubleBed;
    }

private:
    // These are the IDs that choices hands out and the other methods get back.
    static constexpr qint64 twin = 1, doubleBed = 2;
};
