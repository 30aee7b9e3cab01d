/*
 * Registers the networking layer's handlers for launch phases, app events and the start-up
 * response. Installing does no networking work itself; the handlers later choose how server URLs
 * are built, empty caches and check for roaming.
 */
#include "Core/Networking/RZRequestCache.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/URLCache.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/DamagedFiles.h"
#include "Platform/URLLoading/CookieStorage.h"
#include "Platform/URLLoading/URLResponseCache.h"

static void chooseURLConstruction()
{
    ServerURLFunctions::switchToVariant(trackVariant("ios_url_construction_api") != 0);
}

// What the servers sent for the user, and the sessions that the user has on web pages.
static void forgetUser()
{
    RZRequestCache::sharedCache()->removeAllContents();
    URLCache::sharedCache().removeAll();
    // Cookies that identify the device rather than the user are kept.
    CookieStorage::shared()->removeAllExcept(&RZDeviceUniqueIdentifierProvider::isCookieOfDevice);
    // This part runs later on a background queue, so it may not be finished when forgetUser()
    // returns.
    DispatchQueue::background().async([responses = URLResponseCache::shared()] {
        responses->removeAll();
        removeAllDamaged();
    });
}

void installCoreNetworking(Lifecycle &app)
{
    app.on(LaunchPhase::Services, chooseURLConstruction);
    // Chooses again after a refresh, so that a changed variant takes effect without a restart.
    app.on(AppEvent::ExperimentsRefreshed, chooseURLConstruction);
    app.on(AppEvent::DidEnterBackground, [] { RZRequestCache::sharedCache()->removeAllContents(); });
    // The handler holds app by reference, so app must outlive it. Both subscriptions are handed to
    // app.keep().
    app.on(LaunchPhase::Services, [&app] {
        app.keep(AccountSession::onEnd([](auto) { forgetUser(); }));
        app.keep(NotificationCenter::observe(UserProfileChangedNotification, [](const Notification &change) {
            // Other profile changes leave the cached responses in place.
            if (UserProfileChange(change.info).changesPrices())
                RZRequestCache::sharedCache()->removeAllContents();
        }));
    });
    app.onStartUpResponse([](const RZJSONGetAppUpdate &) {
        const ApplicationServices &services = ApplicationServices::shared();
        RoamingProtection::shared()->detect(services.ipCountryCode(), services.operatorCountryCode());
    });
}
