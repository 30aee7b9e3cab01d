#pragma once

#include "Platform/Views/UIView.h"

// A restaurant's opening hours as Foursquare words them, a line for each entry. Shown only in the catalogue.
class RZFoursquareOpeningTimesView : public UIView
{
public:
    explicit RZFoursquareOpeningTimesView(const QStringList &openingTimes);
};
