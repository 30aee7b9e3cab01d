/*
 * Ties reservations to two launch phases: the offer of protection is kept by the app, and earlier
 * orders are reported to SubmissionFlow.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Reserving/Secure/SecureResvanaOffer.h"
#include "UI/Reserving/SubmissionFlow.h"

void installUIReserving(FeatureRegistry &app)
{
    app.on(LaunchPhase::Services, [&app] { app.keep(offerSecureResvanasAfterLogin()); });
    app.on(LaunchPhase::Refresh, [] { ResvanaSubmission::instance().start(SubmissionFlow::showEarlierOrder); });
}
