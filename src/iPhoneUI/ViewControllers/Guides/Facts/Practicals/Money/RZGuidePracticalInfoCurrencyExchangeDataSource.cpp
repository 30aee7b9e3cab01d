/*
 * Connects a currency converter with the one card that displays it. An amount typed on the card
 * goes to the converter, and the card is then shown again with the converter's texts; a newly
 * chosen currency takes the same path. The line on the age of the rates is handled apart from this
 * and renews itself by a timer when its wording is due to change.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZGuidePracticalInfoCurrencyExchangeDataSource.h"

#include "Core/Guides/Rates/GuideRatesAge.h"
#include "Platform/Foundation/Clock.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoExchangeRateTableViewCell.h"

RZGuidePracticalInfoCurrencyExchangeDataSource::RZGuidePracticalInfoCurrencyExchangeDataSource(
    const CityGuide &guide, std::function<void(Side)> currencyTapped)
    : PracticalInfoDataSource("ios_guides_exchange_rate_header"_tag, {}), converter_(guide)
{
    // Reads currencyCell_ only when it is called, so it can be made before the cell that it is
    // passed to.
    const auto amountEntered = [this](Side side, const QString &text) {
        converter_.setText(side, text);
        currencyCell_->show(converter_);
    };
    currencyCell_ = std::make_shared<RZPracticalInfoExchangeRateTableViewCell>(
        RZPracticalInfoExchangeRateTableViewCell::Actions{std::move(currencyTapped), amountEntered});
    currencyCell_->show(converter_);
    addCard(currencyCell_);
    setupLastUpdatedString();
}

void RZGuidePracticalInfoCurrencyExchangeDataSource::setCurrency(Side side, const CurrencyCode &currency)
{
    converter_.setCurrency(side, currency);
    currencyCell_->show(converter_);
}

void RZGuidePracticalInfoCurrencyExchangeDataSource::loadRates()
{
    converter_.loadRates();
    setupLastUpdatedString();
}

void RZGuidePracticalInfoCurrencyExchangeDataSource::setupLastUpdatedString()
{
    const auto age = GuideRatesAge::since(GuideCurrencyPersistence::sharedPersistence()->lastUpdated());
    currencyCell_->setLastUpdated(age.text);
    // Without a positive wait no timer starts, and the empty subscription takes the place of the
    // former one. The text then stays until loadRates() leads here again.
    nextUpdate_ = age.secondsUntilChange > 0
        ? Clock::after(age.secondsUntilChange, [this] { setupLastUpdatedString(); })
        : Subscription();
}
