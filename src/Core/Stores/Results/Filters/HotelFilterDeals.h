/*
 * Offers the kinds of deals that at least one found hotel has. The numeric value of a DealType
 * serves as the ID of a choice, and hotelHasChoice maps it to a flag of the hotel. The same method
 * decides which kinds are offered, so no offered kind is without a match among the hotels passed
 * in.
 */
#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"
#include "FoundationExtensions/Sequences.h"

// The kinds of deals that were found.
class HotelFilterDeals : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Deals; }
    QString title() const override { return translatedStringForTag("filters_deals"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const override
    {
        const auto isFound = [&](qint64 deal) {
            return std::ranges::any_of(found, [&](const auto &hotel) { return hotelHasChoice(*hotel, deal); });
        };
        // A new kind has to be added here and to the switch in hotelHasChoice.
        const std::vector<qint64> all{int(DealType::Flash), int(DealType::LastMinute), int(DealType::Smart),
                                      int(DealType::Lumaro)};
        return withTitles(filtered(all, isFound));
    }
    QString titleOf(qint64 deal) const override { return Deal::labelForDealType(DealType(deal)); }
    bool hotelHasChoice(const Hotel &hotel, qint64 deal) const override
    {
        switch (DealType(deal)) {
        case DealType::Flash: return hotel.isFlashDeal;
        case DealType::LastMinute: return hotel.isLastMinuteDeal;
        case DealType::Smart: return hotel.isSmartDeal;
        case DealType::Lumaro: return hotel.isLumaroDeal;
        case DealType::None: break;
        }
        return false;
    }
};
