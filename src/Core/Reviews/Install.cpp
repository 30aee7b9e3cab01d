/*
 * Ties the review stores to the application's lifecycle: the end of an account session erases the
 * remembered helpful votes, and unsent ratings get another try at the refresh phase of a launch
 * and whenever the experiments were refreshed.
 */
#include "Core/Reviews/HotelReviewHelpfulVotesStore.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"

void installCoreReviews(Lifecycle &app)
{
    app.on(LaunchPhase::Stores, [&app] {
        app.keep(AccountSession::onEnd(
            [](auto) { KeyValueStorage::defaultStorage().removeAllObjects(HotelReviewHelpfulVotesStoreDomain); }));
    });
    const auto send = [] { RZReviewOnTheGoManager::sharedInstance().tryEmptyReviewQueue(); };
    app.on(LaunchPhase::Refresh, send);
    app.on(AppEvent::ExperimentsRefreshed, send);
}
