#pragma once

#include "iPhoneUI/ViewControllers/Results/Filters/RangeFilterSection.h"

class UIButton;

// The price of the stay, with a button to change the currency.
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
};
