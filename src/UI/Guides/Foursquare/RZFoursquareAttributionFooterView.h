#pragma once

#include "Platform/Views/UIView.h"

// Says that a restaurant's details come from Foursquare. Shown only in the catalogue.
class RZFoursquareAttributionFooterView : public UIView
{
public:
    RZFoursquareAttributionFooterView();
};
