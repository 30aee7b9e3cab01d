/*
 * Draws one bar for each count, coloured by whether its step is selected. show() stores the data
 * and matches the number of layers to it, and layoutSubviews() then sets frames and colours from
 * the stored values.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/PriceHistogramView.h"

#include "UI/DesignSystem/Controls/RangeSliderHandle.h"
#include "UI/DesignSystem/ResvanaColors.h"

PriceHistogramView::PriceHistogramView()
{
    setUserInteractionEnabled(false);
    setAccessibilityElementsHidden(true); // the slider says the same
}

void PriceHistogramView::show(const std::vector<int> &counts, int first, int last)
{
    counts_ = counts;
    first_ = first;
    last_ = last;
    // Layers are reused. There must be as many as counts, because the layout uses one index for
    // both.
    while (bars_.size() > counts.size()) {
        bars_.back()->removeFromSuperlayer();
        bars_.pop_back();
    }
    while (bars_.size() < counts.size())
        layer()->addSublayer(bars_.emplace_back(std::make_shared<CALayer>()));
    setNeedsLayout();
}

void PriceHistogramView::layoutSubviews()
{
    if (counts_.empty())
        return;
    // The slider's positions are where the centres of its handles can be.
    constexpr double margin = RangeSliderHandle::diameter / 2, gap = 1, lowest = 2;
    // At least 1, so that counts that are all zero don't cause a division by zero.
    const double highest = std::max(std::ranges::max(counts_), 1), width = bounds().width();
    const double step = (width - 2 * margin) / double(counts_.size());
    for (int index = 0; index < int(counts_.size()); ++index) {
        const int count = counts_[size_t(index)];
        // In a height of 48 with a highest count of 100, a single property would get 0.48 and is
        // raised to 2. An empty step stays at 0.
        const double height = count == 0 ? 0 : std::max(bounds().height() * count / highest, lowest);
        const double left = margin + step * index;
        // With 2 and 5, the bars 2, 3 and 4 are selected.
        const bool isSelected = index >= first_ && index < last_;
        CALayer &bar = *bars_[size_t(index)];
        bar.setFrame({isRightToLeft() ? width - left - step : left, bounds().height() - height,
                      std::max(step - gap, gap), height});
        bar.setBackgroundColor(isSelected ? resvanaBrightBlueColor03() : resvanaGrayColor04());
    }
}
