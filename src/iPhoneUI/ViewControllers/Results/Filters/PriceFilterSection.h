#pragma once

#include "iPhoneUI/ViewControllers/Results/Filters/RangeFilterSection.h"

class PriceHistogramView;
class UIButton;

// The price of a night, below a histogram of the results' prices, with a button to change the currency.
class PriceFilterSection : public RangeFilterSection
{
public:
    PriceFilterSection(HotelResults &results, std::function<void()> chooseCurrency);

    void reloadData() override;

private:
    std::optional<FilterScale> makeScale() const override;
    FilterRange range() const override;
    void setRange(const FilterRange &range) override;
    QString textForValue(double value) const override;
    QString textForRange(const FilterRange &range) const override;

    const std::shared_ptr<UIButton> currencyButton_;
    const std::shared_ptr<PriceHistogramView> histogram_;
};
