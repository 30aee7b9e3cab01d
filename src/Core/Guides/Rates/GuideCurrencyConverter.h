#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"

// Converts amounts between two currencies with the stored exchange rates. It keeps the texts of its two fields, and
// remembers the pair of currencies for each city. Main thread only.
class GuideCurrencyConverter
{
public:
    enum Side { From, To };

    // Starts with the user's currency and the city's.
    explicit GuideCurrencyConverter(const CityGuide &guide);

    const std::vector<GuideExchangeRate> &rates() const { return rates_; }
    // Call it when new ones are stored.
    void loadRates();

    // Null until the user has chosen one, if they pay with the same currency in the city as at home.
    const CurrencyCode &currency(Side side) const { return fields_[side].currency; }
    void setCurrency(Side side, const CurrencyCode &currency);
    const QString &text(Side side) const { return fields_[side].text; }
    // Converts the amount. Without rates the text remains as it is.
    void setText(Side side, const QString &text);

private:
    struct Field
    {
        CurrencyCode currency;
        QString text;
        double amount = 0; // the text may be rounded
    };

    const GuideExchangeRate *rateOf(Side side) const;
    void logMissingRate() const;
    void storeCurrencies() const;

    const CityGuide guide_;
    std::vector<GuideExchangeRate> rates_;
    Field fields_[2];
};
