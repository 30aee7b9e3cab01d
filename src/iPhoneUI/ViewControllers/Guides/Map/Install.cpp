/*
 * Connects the guide map to the rest of the app: two routes, a preview for the guide's sections
 * and a catalogue page. Both routes go through openMap, which finds the stored guide, gets the
 * shared map for it and brings that map to the front. The preview builds a map of its own instead.
 */
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Map/RZGuideMapViewController.h"

// Returns to the map if the user came from there; otherwise, selects the place. Null if the guide isn't stored.
static std::shared_ptr<RZGuideMapViewController> openMap(UIViewController &from, qint64 city,
                                                         const std::optional<RZLocationRecord> &place = {})
{
    const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city);
    if (!guide || !guide->content)
        return nullptr;
    const auto map = RZGuideMapViewController::sharedInstanceForGuide(*guide, from);
    UINavigationController *const navigation = navigationController(from);
    // The test for null matters: a map that was never shown has no parent, so without a navigation
    // controller the two null pointers would compare equal.
    if (navigation && map->parentViewController() == navigation)
        navigation->popToViewController(map, true);
    else if (!pushScreen(from, [&] { return map; }))
        return nullptr;
    else if (place)
        map->selectAnnotationWithIdentifier(*place);
    return map;
}

static bool openGuideMap(UIViewController &from, const GuideMapRoute &route)
{
    const auto map = openMap(from, route.cityUFI);
    // Applies to a map that was already open as well, which would otherwise keep the position
    // where the user left it.
    if (map && route.isFocusedOnHotel)
        map->focusMapOnHotelLocation();
    return map != nullptr;
}

static bool openPlaceOnMap(UIViewController &from, const GuidePlaceOnMapRoute &route)
{
    return openMap(from, route.cityUFI, RZLocationRecord{route.kind, route.identifier}) != nullptr;
}

static std::shared_ptr<UIViewController> makePreview(const CityGuide &guide)
{
    // Not the shared map, which may already belong to a navigation controller.
    const auto map = std::make_shared<RZGuideMapViewController>(guide);
    map->setShowsFocusButton(false);
    // The constructor prefers the user's position if it is in the city; the preview shows the
    // property regardless.
    map->focusMapOnHotelLocation();
    return map;
}

void installGuideMap(FeatureRegistry &app)
{
    app.route<GuideMapRoute>(openGuideMap);
    app.route<GuidePlaceOnMapRoute>(openPlaceOnMap);
    app.keep(provideGuideSection(GuideSection::MapPreview, makePreview));
    app.addCataloguePage({"City guide map", "Distances, markers and the offline map", showGuideMapParts});
}
