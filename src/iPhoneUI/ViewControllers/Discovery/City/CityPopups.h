#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"

class UIView;
class UIViewController;

// What one guest says about a city.
std::shared_ptr<UIView> makeCityReview(const RZJSONDestinationReview &review);
// Both open a popup over the city's page.
void presentCityReviews(UIViewController &from, const QString &title,
                        const RZJSONList<RZJSONDestinationReview> &reviews);
void presentAttraction(UIViewController &from, const RZJSONDestinationAttraction &attraction);
// The server's main photo of the attraction; empty if there is none.
QUrl photoOfAttraction(const RZJSONDestinationAttraction &attraction);
