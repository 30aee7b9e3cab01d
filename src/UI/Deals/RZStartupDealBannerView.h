#pragma once

#include "Platform/Controls/UIImageView.h"

// The start screen's picture for deals, with room for a title at its leading edge. Its height follows its width.
class RZStartupDealBannerView : public UIImageView
{
public:
    RZStartupDealBannerView() : UIImageView(UIImage::named("StartupDealBanner").flippedForRightToLeft())
    {
        setContentMode(UIViewContentMode::ScaleToFill);
    }

    std::optional<double> intrinsicHeightForWidth(double width) const override { return width / 3.2; }
};
