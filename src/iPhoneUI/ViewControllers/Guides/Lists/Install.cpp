/*
 * Registers the lists of guides with the application: a route and a menu entry for the list of
 * guides, a screen for each of five guide sections, and a catalogue page. What the registry
 * receives are functions that make the screens, so each opening gets a new one.
 */
#include "UI/Guides/GuideSections.h"
#include "UI/Guides/GuidesMenuTitle.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideDistrictsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideLandmarksListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideSecretsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Saved/RZGuideSavedPlacesViewController.h"

static bool openGuidesList(UIViewController &from, const CityGuidesListRoute &route)
{
    const auto makeList = [&] { return std::make_shared<CityGuidesListViewController>(route.scrollToUfi); };
    // A pushed list relies on the navigation it is pushed onto. A modal one has none, so below it
    // gets its own navigation controller and a button to dismiss it.
    if (!route.isModal)
        return pushScreen(from, makeList);
    return presentScreen(from, [&] {
        const auto list = makeList();
        addDismissButton(*list);
        return std::make_shared<ResvanaNavigationController>(list);
    });
}

template <class Screen>
static void provideSection(FeatureRegistry &app, GuideSection section)
{
    // The lambda captures nothing: the screen's class is fixed by the template argument, which
    // therefore needs a constructor that takes just the guide.
    app.keep(provideGuideSection(section, [](const CityGuide &guide) { return std::make_shared<Screen>(guide); }));
}

void installGuideLists(FeatureRegistry &app)
{
    app.route<CityGuidesListRoute>(openGuidesList);
    // The list is made without a city, so scrollToUfi is 0 and it does not scroll when it appears.
    // currentTitle is the same guidesMenuTitle that CityGuidesMenuItem shows, which keeps both
    // titles alike.
    app.addMenuEntry({.order = 600,
                      .identifier = "travel-guides",
                      .title = "ios_drawer_your_travel_guides"_tag,
                      .icon = "ricon-guide",
                      .make = [] { return std::make_shared<CityGuidesListViewController>(); },
                      .hasOwnMenuItem = true,
                      .currentTitle = guidesMenuTitle});
    provideSection<GuideLandmarksListViewController>(app, GuideSection::Landmarks);
    provideSection<RZGuideSecretsListViewController>(app, GuideSection::CitySecrets);
    provideSection<GuideRestaurantsListViewController>(app, GuideSection::Restaurants);
    provideSection<GuideDistrictsListViewController>(app, GuideSection::Districts);
    provideSection<RZGuideSavedPlacesViewController>(app, GuideSection::SavedPlaces);
    app.addCataloguePage({"City guides", "Lists of guides and places, and restaurants of Foursquare", showGuideLists});
}
