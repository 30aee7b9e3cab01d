#pragma once

#include "Platform/Controls/UIImageView.h"
#include "UI/Reviews/Cards/RZRCustomViewLabel.h"

// A title after the city expert's badge.
class RZRBadgedTitleView : public RZRCustomViewLabel
{
public:
    RZRBadgedTitleView() : RZRCustomViewLabel(std::make_shared<UIImageView>(UIImage::named("CityExpert")), 4) {}
};
