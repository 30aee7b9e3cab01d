/*
 * Registers the three routes of the attraction pass, each with a factory that builds the screen to
 * push.
 */
#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateIntroViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassInstructionViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassViewController.h"

void installAttractionPassScreens(FeatureRegistry &app)
{
    // The pass is read from the reservation when the route is opened, so the route's pointer must
    // not be null. The activation route below passes the pointer itself on to its screen.
    app.route<AttractionPassRoute>(pushing([](const AttractionPassRoute &route) {
        return std::make_shared<RZAttractionPassViewController>(attractionPassInfo(*route.resvana));
    }));
    app.route<ActivateAttractionPassRoute>(pushing([](const ActivateAttractionPassRoute &route) {
        return std::make_shared<RZAttractionPassActivateIntroViewController>(route.resvana);
    }));
    app.route<AttractionPassInstructionsRoute>(
        pushing([](const auto &) { return std::make_shared<RZAttractionPassInstructionViewController>(); }));
}
