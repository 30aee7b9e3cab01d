#pragma once

#include "Platform/Views/UIView.h"

// Says that a restaurant's details come from Foursquare.
class RZFoursquareAttributionFooterView : public UIView
{
public:
    RZFoursquareAttributionFooterView();
};
