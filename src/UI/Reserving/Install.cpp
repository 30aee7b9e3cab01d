#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Reserving/Secure/SecureResvanaOffer.h"

void installUIReserving(FeatureRegistry &app)
{
    app.on(LaunchPhase::Services, [&app] { app.keep(offerSecureResvanasAfterLogin()); });
}
