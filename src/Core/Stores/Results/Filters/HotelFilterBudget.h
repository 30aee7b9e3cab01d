/*
 * Offers a single choice that keeps the hotels within the budget.
 */
#pragma once

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The company's budget, for users of the business tool.
class HotelFilterBudget : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Budget; }
    QString title() const override { return translatedStringForTag("bbt_within_budget"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const override
    {
        // Without a budget on any found hotel the group has no choices, as there is nothing to
        // compare with.
        const bool isKnown = std::ranges::any_of(found, [](const auto &hotel) { return hotel->budget.has_value(); });
        return isKnown ? withTitles({1}) : std::vector<Choice>();
    }
    // The only choice has the ID 1, so the ID is ignored here and below.
    QString titleOf(qint64) const override { return title(); }
    bool hotelHasChoice(const Hotel &hotel, qint64) const override { return hotelIsWithinBudget(hotel); }
};
