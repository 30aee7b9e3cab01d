#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Support/Lifecycle.h"

void installCoreReviews(Lifecycle &app)
{
    const auto send = [] { RZReviewOnTheGoManager::sharedInstance().tryEmptyReviewQueue(); };
    app.on(LaunchPhase::Refresh, send);
    app.on(AppEvent::ExperimentsRefreshed, send);
}
