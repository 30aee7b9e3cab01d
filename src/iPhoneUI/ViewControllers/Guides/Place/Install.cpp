/*
 * Connects the details of a place to the app: a route that pushes the screen, and a catalogue page
 * that shows its parts. The screen is built from the stored guide alone.
 */
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Place/RZCityGuideDetailViewController.h"

// Null if the guide isn't stored or has no such place.
static std::shared_ptr<UIViewController> makePlaceDetails(const GuidePlaceRoute &route)
{
    const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(route.cityUFI);
    // A guide can be stored without content, and there is no place to look up then.
    if (!guide || !guide->content)
        return nullptr;
    const auto place = guide->content->locationForRecord({route.kind, route.identifier});
    return place ? std::make_shared<RZCityGuideDetailViewController>(*guide, place) : nullptr;
}

void installGuidePlace(FeatureRegistry &app)
{
    app.route<GuidePlaceRoute>(pushing(makePlaceDetails));
    app.addCataloguePage({"City guide place", "Facts, opening hours, rating and tips", showGuidePlaceParts});
}
