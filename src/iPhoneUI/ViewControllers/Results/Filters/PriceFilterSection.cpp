#include "iPhoneUI/ViewControllers/Results/Filters/PriceFilterSection.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/AccessibilityText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

PriceFilterSection::PriceFilterSection(HotelResults &results, std::function<void()> chooseCurrency)
    : RangeFilterSection(results, translatedStringForTag("filters_price"),
                         translatedStringForTag("filters_price_minimum"),
                         translatedStringForTag("filters_price_maximum")),
      currencyButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    currencyButton_->setTintColor(resvanaBrightBlueColor());
    currencyButton_->titleLabel()->setFont(resvanaSubtitleMedium());
    setAccessibilityText(*currencyButton_, "set_currency");
    currencyButton_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    currencyButton_->onTap(std::move(chooseCurrency));
    header_->addArrangedSubview(currencyButton_);
}

void PriceFilterSection::reloadData()
{
    RangeFilterSection::reloadData();
    const QString code = priceFilterCurrency(results_).code();
    currencyButton_->setTitle(code);
    currencyButton_->setAccessibilityValue(code);
}

std::optional<FilterScale> PriceFilterSection::makeScale() const
{
    return priceScale(results_);
}

// The filter may have been set at a destination with another currency.
FilterRange PriceFilterSection::range() const
{
    const HotelFilterPrice &filter = results_.filters().price;
    const ExchangeRates &rates = CurrencyManager::instance()->exchangeRates();
    return filter.range().scaled(rates.conversionRate(filter.currency(), priceFilterCurrency(results_)).value_or(1));
}

void PriceFilterSection::setRange(const FilterRange &range)
{
    results_.filters().price.setRange(range, priceFilterCurrency(results_));
}

QString PriceFilterSection::textForValue(double value) const
{
    return formatPriceWithDigits(priceFilterCurrency(results_), 0, value);
}

QString PriceFilterSection::textForRange(const FilterRange &range) const
{
    const int nights = orEmpty(results_.searchOptions()).numberOfNights();
    const QString unit = nightsWord(nights);
    if (range.minimum && range.maximum)
        return localizedPriceFilterFormat(textForValue(*range.minimum), textForValue(*range.maximum), nights, unit);
    if (range.minimum)
        return localizedPriceFilterFormatFrom(textForValue(*range.minimum), nights, unit);
    if (range.maximum)
        return localizedPriceFilterFormatUpTo(textForValue(*range.maximum), nights, unit);
    return translatedStringForTag("filters_price_any");
}
