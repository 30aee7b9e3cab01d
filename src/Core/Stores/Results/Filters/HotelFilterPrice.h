#pragma once

#include "Core/Localization/Currencies/ExchangeRates.h"
#include "Core/Stores/Results/Filters/FilterRange.h"
#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties whose lowest price for a night is in a range. Properties without a price are hidden.
class HotelFilterPrice : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::Price; }
    bool isFiltering() const override { return !chosen_.range.isOpen(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    bool hotelIsRelevant(const Hotel &hotel, OfferTerms wanted) const;
    void reset() override { setRange({}, {}); }
    QVariant serialized() const override;
    void restore(const QVariant &serialized) override;

    // As shown; convertTo() doesn't change which properties are kept.
    const FilterRange &range() const { return shown_.range; }
    const CurrencyCode &currency() const { return shown_.currency; }
    void setRange(const FilterRange &range, const CurrencyCode &currency);
    // How long the stay is that the properties' prices are for.
    void setNights(int nights) { nights_ = std::max(nights, 1); }
    // Without a rate the range stays in its currency.
    void convertTo(const CurrencyCode &currency, const ExchangeRates &rates);

private:
    struct Limits
    {
        FilterRange range = {};
        CurrencyCode currency = {};

        friend bool operator==(const Limits &, const Limits &) = default;
    };
    void setLimits(const Limits &chosen, const Limits &shown);

    // Exchange rates are rounded, so that converted limits could leave out a property at their edge.
    Limits chosen_, shown_;
    int nights_ = 1;
};

// The property's lowest price for the stay on the wanted terms; absent without a price or an exchange rate.
std::optional<double> minPriceIn(const CurrencyCode &currency, const Hotel &hotel, OfferTerms wanted);
