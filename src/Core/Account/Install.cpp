#include "Core/Account/RZUserProfileService.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"

// The guest details that the reservation forms remember.
static void wipeResvanaDetails(AccountSession::End)
{
    for (const QString name :
         {"first_name", "last_name", "email_address", "street", "zipcode", "city", "country", "telephone"})
        KeyValueStorage::defaultStorage().storeObject(QString(""), "ResvanaDetails_" + name);
}

void installCoreAccount(Lifecycle &app)
{
    app.on(LaunchPhase::Services, [&app] {
        RZUserProfileService::instance();
        app.keep(AccountSession::onEnd(wipeResvanaDetails));
    });
    const auto update = [] { RZUserProfileService::instance().performInitialUserUpdate(); };
    app.on(LaunchPhase::Refresh, update);
    app.on(AppEvent::ConnectionChanged, update);
    app.on(AppEvent::WillEnterForeground, update);
}
