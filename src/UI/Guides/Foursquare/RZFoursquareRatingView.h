#pragma once

#include "Platform/Views/UIView.h"

struct RZGuideFoursquareRestaurant;

// A restaurant's score by the users of Foursquare, and what they like most about it. Shown only in the catalogue.
class RZFoursquareRatingView : public UIView
{
public:
    explicit RZFoursquareRatingView(const RZGuideFoursquareRestaurant &restaurant);
};
