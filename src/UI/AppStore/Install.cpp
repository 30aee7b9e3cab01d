/*
 * Connects one shared rating controller to the application's launch phases and events, and adds a
 * catalogue page for the store sheet. The handlers hold the controller by shared pointer, which
 * keeps it alive. A session is counted at launch and at each return to the foreground.
 */
#include "Core/Tracking/LaunchReason.h"
#include "UI/AppStore/AppRatingController.h"
#include "UI/AppStore/RZAppStoreHelper.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"

static void showAppStore(CatalogueSheet &sheet)
{
    // The button keeps the helper alive, and the helper holds the sheet only weakly, so the two
    // don't keep each other alive.
    const auto helper =
        std::make_shared<RZAppStoreHelper>("305871226", "rides-example://", Weak<UIViewController>(&sheet));
    sheet.card("Another application");
    sheet.addButton("Offer to install it", [helper] { helper->launchAppStoreCompletion({}); });
}

void installUIAppStore(FeatureRegistry &app)
{
    const auto rating = std::make_shared<AppRatingController>();
    const auto countSession = [rating] { rating->userDidSignificantEvent(AppRatingController::Event::Session); };
    app.on(LaunchPhase::PlugIn, [rating] { PluggedIn<AppRating>::set(rating); });
    app.on(LaunchPhase::Stores, countSession);
    app.on(AppEvent::WillEnterForeground, countSession);
    app.on(AppEvent::DidBecomeActive, [rating] {
        if (launchReason() == LaunchReason::User)
            rating->showRatingPromptIfNeeded();
    });
    app.on(AppEvent::DidEnterBackground, [rating] { rating->dismissAlertView(); });
    app.addCataloguePage({"App store", "The store's page of another application", showAppStore});
}
