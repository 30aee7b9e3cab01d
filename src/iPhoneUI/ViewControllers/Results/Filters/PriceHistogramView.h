#pragma once

#include "Platform/Views/UIView.h"

// Bars that show how many properties there are in each step of the price slider below.
class PriceHistogramView : public UIView
{
public:
    PriceHistogramView();

    // The steps from `first` up to `last` are selected.
    void show(const std::vector<int> &counts, int first, int last);

    void layoutSubviews() override;

private:
    std::vector<int> counts_;
    int first_ = 0, last_ = 0;
    std::vector<std::shared_ptr<CALayer>> bars_;
};
