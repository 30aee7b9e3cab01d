#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Destinations/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/AlwaysLocationAccessAlert.h"

void installDestinations(FeatureRegistry &app)
{
    app.on(LaunchPhase::PlugIn, [] { LocationAccessPrompt::plugIn(std::make_shared<AlwaysLocationAccessAlert>()); });
    app.addCataloguePage({"Destinations", "Suggestions, recent searches", showDestinations});
    app.addCataloguePage({"Places", "The device's location, nearby places and search", showPlaces});
}
