#include "Core/Loyalty/LumaroOnboardingPhotos.h"
#include "Core/Loyalty/RZAspiringLumaroController.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"

void installCoreLoyalty(Lifecycle &app)
{
    // Both keep an account's photos on disk, and must notice its end even if no screen uses them.
    app.on(LaunchPhase::Stores, [&app] {
        RZAspiringLumaroController::sharedAspiringLumaroController();
        app.keep(AccountSession::onEnd([](auto) { LumaroOnboardingPhotos::removeStored(); }));
    });
}
