/*
 * Declares a section that owns the converter, while its card only displays it and reports what the
 * user does.
 */
#pragma once

#include "Core/Guides/Rates/GuideCurrencyConverter.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

class RZPracticalInfoExchangeRateTableViewCell;

// The currency converter, which works offline.
class RZGuidePracticalInfoCurrencyExchangeDataSource : public PracticalInfoDataSource
{
public:
    using Side = GuideCurrencyConverter::Side;

    // currencyTapped receives the side whose currency was tapped. The owner lets the user choose
    // and answers with setCurrency() for that side.
    RZGuidePracticalInfoCurrencyExchangeDataSource(const CityGuide &guide, std::function<void(Side)> currencyTapped);

    // Whoever needs the list for longer than this object lives must copy it, as the selection
    // screen does.
    const std::vector<GuideExchangeRate> &rates() const { return converter_.rates(); }
    void setCurrency(Side side, const CurrencyCode &currency);
    // Call it when new ones are stored.
    void loadRates();

private:
    void setupLastUpdatedString();

    GuideCurrencyConverter converter_;
    std::shared_ptr<RZPracticalInfoExchangeRateTableViewCell> currencyCell_;
    // The wait until the text on the rates' age changes; empty if no change is due.
    Subscription nextUpdate_;
};
