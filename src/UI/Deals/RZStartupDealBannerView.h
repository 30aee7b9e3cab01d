#pragma once

#include "Platform/Controls/UIImageView.h"

// The start screen's picture for deals, with room for a title at its leading edge. Its height follows its width.
class RZStartupDealBannerView : public UIImageView
{
public:
    RZStartupDealBannerView() : UIImageView(UIImage::named("StartupDealBanner"))
    {
        setContentMode(UIViewContentMode::ScaleToFill);
    }

    // Not flipped, because the percent sign stays upright.
    void layoutSubviews() override
    {
        setImage(UIImage::named(isRightToLeft() ? "StartupDealBannerRightToLeft" : "StartupDealBanner"));
    }
    std::optional<double> intrinsicHeightForWidth(double width) const override { return width / 3.2; }
};
