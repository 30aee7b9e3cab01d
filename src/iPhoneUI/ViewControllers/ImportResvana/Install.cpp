/*
 * Decides which import screen ImportResvanaRoute opens. openImport() presents the newer form in
 * its own navigation controller when the experiment is on and the route permits it, and otherwise
 * pushes the older one. Either way the caller gets the result of that presentation or push.
 */
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/ImportResvana/RKCImportTableViewController.h"
#include "iPhoneUI/ViewControllers/ImportResvana/ResvanaClouldImportViewController.h"

static std::shared_ptr<UIViewController> makeImportTable()
{
    using enum UIModalPresentationStyle;
    // The form is presented and not pushed, so it brings its own navigation controller.
    const auto screen = std::make_shared<ResvanaNavigationController>(std::make_shared<RKCImportTableViewController>());
    screen->setModalPresentationStyle(RZTabBarController::isTabControllerDisplay() ? FullScreen : CurrentContext);
    return screen;
}

static bool openImport(UIViewController &from, const ImportResvanaRoute &route)
{
    // alwaysPushes is tested first, so for such routes the experiment is not even queried.
    if (!route.alwaysPushes && RZOndrevoTracking::improvedResvanaImportScreenExperimentEnabled())
        return presentScreen(from, makeImportTable);
    RZCrashlyticsWrapper::setSelector("importResvanaAction", from);
    return pushScreen(from, [] { return std::make_shared<ResvanaClouldImportViewController>(); });
}

void installImportScreens(FeatureRegistry &app)
{
    app.route<ImportResvanaRoute>(openImport);
}
