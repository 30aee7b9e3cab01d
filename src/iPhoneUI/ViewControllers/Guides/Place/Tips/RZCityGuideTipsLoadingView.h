#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Views/Arrangement.h"

// Below a list of tips while more of them are being loaded.
class RZCityGuideTipsLoadingView : public UIView
{
public:
    RZCityGuideTipsLoadingView() : UIView({0, 0, 0, 44})
    {
        const auto indicator = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
        indicator->startAnimating();
        addConstrainedSubviews(*this, {indicator});
        activate({indicator->centerX() == centerX(), indicator->centerY() == centerY()});
    }
};
