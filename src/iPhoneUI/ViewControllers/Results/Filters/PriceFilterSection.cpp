/*
 * Adds to the range slider what is particular to prices: a currency button in the heading, a
 * histogram above the slider, and conversion between currencies. The base class drives the slider
 * and calls the overrides here for the scale, the range and the texts. Whatever is shown or set is
 * in the currency from priceFilterCurrency().
 */
#include "iPhoneUI/ViewControllers/Results/Filters/PriceFilterSection.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Filters/PriceHistogramView.h"

PriceFilterSection::PriceFilterSection(HotelResults &results, std::function<void()> chooseCurrency)
    : RangeFilterSection(results, translatedStringForTag("filters_price"),
                         translatedStringForTag("filters_price_minimum"),
                         translatedStringForTag("filters_price_maximum")),
      currencyButton_(std::make_shared<UIButton>(UIButtonType::System)),
      histogram_(std::make_shared<PriceHistogramView>())
{
    currencyButton_->setTintColor(resvanaBrightBlueColor());
    currencyButton_->titleLabel()->setFont(resvanaSubtitleMedium());
    setAccessibilityText(*currencyButton_, "set_currency");
    currencyButton_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    currencyButton_->onTap(std::move(chooseCurrency));
    header_->addArrangedSubview(currencyButton_);
    activate({histogram_->height() == 48});
    // The base class has added the slider last, so inserting before the last view puts the
    // histogram between the summary and the slider.
    content_->insertArrangedSubview(histogram_, content_->arrangedSubviews().size() - 1);
}

void PriceFilterSection::reloadData()
{
    // Must come first, because it renews the scale that the histogram needs. Without a scale the
    // card is hidden and there is nothing to draw.
    RangeFilterSection::reloadData();
    const QString code = priceFilterCurrency(results_).code();
    currencyButton_->setTitle(code);
    currencyButton_->setAccessibilityValue(code);
    if (!scale())
        return;
    // The bars are counted on the slider's own scale and selected by the same positions as its
    // handles, so the two stay aligned, also while a drag keeps an old scale.
    const auto [first, last] = scale()->positionsOf(range());
    histogram_->show(priceHistogram(results_, *scale()), first, last);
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
    // A range up to 100 becomes one up to 110 at a rate of 1.1. Without a known rate the factor is
    // 1, and the numbers are kept as they are.
    return filter.range().scaled(rates.conversionRate(filter.currency(), priceFilterCurrency(results_)).value_or(1));
}

void PriceFilterSection::setRange(const FilterRange &range)
{
    // The currency is stored with the range, since range() needs it to convert later.
    results_.filters().price.setRange(range, priceFilterCurrency(results_));
}

QString PriceFilterSection::textForValue(double value) const
{
    return priceText(priceFilterCurrency(results_), value);
}

QString PriceFilterSection::textForRange(const FilterRange &range) const
{
    return priceRangeText(priceFilterCurrency(results_), range);
}
