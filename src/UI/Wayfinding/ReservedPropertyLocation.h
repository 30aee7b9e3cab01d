#pragma once

#include "UI/Navigation/Routes/TravelRoutes.h"

class UIViewController;

// Asks whether to show the offline or an online map, and opens it. `willOpen` is called before that.
void openMapOfChoice(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana,
                     const PlanRouteRoute &online, std::function<void(bool isOffline)> willOpen = {});

// Asks on which map the user wants to see the property, and opens that.
void showReservedPropertyLocation(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana);
