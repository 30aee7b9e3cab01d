#pragma once

#include "Core/Localization/Currencies/ExchangeRates.h"
#include "Core/Stores/Results/Filters/FilterRange.h"
#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties whose lowest price for the stay is in a range. Properties without a price are hidden.
class HotelFilterPrice : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::Price; }
    bool isFiltering() const override { return !range_.isOpen(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { setRange({}, {}); }
    QVariant serialized() const override;
    void restore(const QVariant &serialized) override;

    const FilterRange &range() const { return range_; }
    const CurrencyCode &currency() const { return currency_; }
    void setRange(const FilterRange &range, const CurrencyCode &currency);
    // For a stay of another length; the limit for each night stays.
    void scale(double factor) { setRange(range_.scaled(factor), currency_); }
    // Without a rate the range stays in its currency.
    void convertTo(const CurrencyCode &currency, const ExchangeRates &rates);

private:
    FilterRange range_;
    CurrencyCode currency_;
};

// The property's lowest price; absent without a price or an exchange rate.
std::optional<double> minPriceIn(const CurrencyCode &currency, const Hotel &hotel);
