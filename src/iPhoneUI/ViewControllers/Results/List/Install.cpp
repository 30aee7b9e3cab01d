/*
 * Hooks the results list into the app: the search results route pushes a newly made controller,
 * and two catalogue pages show what stands between properties and the list's various states.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPhoneUI/ViewControllers/Results/List/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

void installResultsList(FeatureRegistry &app)
{
    app.route<HotelResultsRoute>(
        pushing([](const HotelResultsRoute &) { return std::make_shared<HotelResultsPresentationController>(); }));
    app.addCataloguePage({"Results", "What stands between properties", showResults});
    app.addCataloguePage({"Results list", "Filter by name, waiting, failures", showResultsList});
}
