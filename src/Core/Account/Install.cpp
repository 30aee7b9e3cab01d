#include "Core/Account/ProfilePicture.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/RememberedFormValues.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"

void installCoreAccount(Lifecycle &app)
{
    app.on(LaunchPhase::Services, [&app] {
        RZUserProfileService::instance();
        ProfilePicture::shared(); // clears an earlier run's upload when its account signs out
        app.keep(AccountSession::onEnd([](AccountSession::End) {
            forgetFormValues();
            KeyValueStorage::defaultStorage().removeAllObjects(KeyValueStorageUserDomain);
        }));
    });
    const auto update = [] { RZUserProfileService::instance().performInitialUserUpdate(); };
    app.on(LaunchPhase::Refresh, update);
    app.on(AppEvent::ConnectionChanged, update);
    app.on(AppEvent::WillEnterForeground, update);
}
