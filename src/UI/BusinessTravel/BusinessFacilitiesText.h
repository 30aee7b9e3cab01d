#pragma once

#include "Platform/Text/AttributedString.h"
#include "UI/DesignSystem/ResvanaColors.h"

class Hotel;

struct BusinessFacilitiesStyle
{
    double fontSize = 12;
    QStringList excludedFacilities = {};
    bool excludePaid = false;
    bool excludeInactive = true;
    QColor color = businessBookersColor();
    std::optional<QColor> paidColor = {}, inactiveColor = {};
};

// A property's business amenities as a line of icons, each in the colour of its status.
AttributedString businessFacilitiesString(const Hotel &hotel, const BusinessFacilitiesStyle &style = {});
AttributedString appendBusinessFacilitiesToString(AttributedString text, const Hotel &hotel,
                                                  const BusinessFacilitiesStyle &style);
