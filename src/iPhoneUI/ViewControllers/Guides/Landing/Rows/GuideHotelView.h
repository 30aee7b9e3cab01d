#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Text/UIFont.h"
#include "Platform/Views/UIView.h"

// The reserved property of a guide: a round photo, the name and the number of nights. The guide must have a stay.
class GuideHotelView : public UIView
{
public:
    struct Style
    {
        double photoSize;
        UIFont nameFont, nightsFont;
        QColor textColor, chevronColor;
    };

    GuideHotelView(const CityGuide &guide, const Style &style);
};
