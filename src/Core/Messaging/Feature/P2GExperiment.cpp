/*
 * Keeps the user's messaging state, stores it and announces its changes. A recheck asks the server
 * and passes the two flags of the response to updateWithInVariant(), which chooses the state, and
 * setState() then stores and posts it. Rechecks follow a return to the foreground, a profile
 * change or a successful override, and the end of a session resets the state to Off.
 */
#include "Core/Messaging/Feature/P2GExperiment.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static const QString stateKey = QStringLiteral("state");

static int messagingVariant()
{
    return trackVariant(tagForDevice("pb_enable_p2g"));
}

P2GExperiment *P2GExperiment::sharedExperiment()
{
    // Created by the first call that finds a variant other than 0. After that the variant isn't
    // consulted here, so the instance stays even if the variant becomes 0.
    auto &shared = singleton<std::shared_ptr<P2GExperiment>>();
    if (!shared && messagingVariant() != 0)
        shared = std::make_shared<P2GExperiment>();
    return shared.get();
}

P2GExperiment::P2GExperiment()
    : foreground_(
          NotificationCenter::observe(UIApplicationWillEnterForegroundNotification, [this](auto) { recheck(); })),
      profileChange_(NotificationCenter::observe(UserProfileChangedNotification, [this](auto) { recheck(); })),
      sessionEnd_(AccountSession::onEnd([this](auto) {
          // Cancelled before the reset, so that a late response can't set a state for whoever
          // signs in next.
          check_.cancel();
          setState(State::Off);
      }))
{
    bool isNumber = false;
    // A missing value, one that isn't a number or one outside 0 to 2 leaves the state Off. The
    // member is set directly, so restoring it posts nothing.
    const int stored = KeyValueStorage::defaultStorage().objectForKey(stateKey, P2GExperimentDomain).toInt(&isNumber);
    if (isNumber && stored >= int(State::Off) && stored <= int(State::InVariant))
        state_ = State(stored);
}

void P2GExperiment::setState(State state)
{
    // The new state is in place before the notification, so observers that call state() already
    // see it. Setting the same state again neither stores nor posts.
    const State previous = std::exchange(state_, state);
    if (previous == state)
        return;
    KeyValueStorage::defaultStorage().storeObject(int(state), stateKey, P2GExperimentDomain);
    NotificationCenter::post(P2GExperimentChangedNotification, this,
                             {{P2GExperimentChangedNotificationPreviousStateKey, int(previous)}});
}

void P2GExperiment::updateWithInVariant(bool inVariant, bool wasInVariant)
{
    const bool isSignedIn = RequestIdentity::current().isSignedIn();
    // For a signed-in user, true and true give InVariant, false and true give WasInVariant, and
    // false and false give Off.
    setState(!isSignedIn ? State::Off : inVariant ? State::InVariant : wasInVariant ? State::WasInVariant : State::Off);
}

bool P2GExperiment::shouldShowEntryPointForResvana(const RZCompletedResvana &resvana) const
{
    // The variant must be exactly 1, while any value but 0 creates the instance: with 2, rechecks
    // run but no entry point shows.
    return resvana.hotelResponsive && RequestIdentity::current().isSignedIn() && messagingVariant() == 1
        && isInVariantOrWasInVariant();
}

void P2GExperiment::recheck()
{
    if (!RequestIdentity::current().isSignedIn())
        return setState(State::Off);
    if (isRechecking())
        return;
    check_ = P2GExperimentNetworkingService::getP2GFeatureStatus([this](const auto &status, const Error &error) {
        // After an error the last known state stays.
        if (!error)
            updateWithInVariant(status.isEnabled, status.wasEnabled);
    });
}

void P2GExperiment::overrideWithState(State state, const std::function<void(bool)> &completion)
{
    if (!RequestIdentity::current().isSignedIn())
        return completion(false);
    const auto finished = AccountSession::current().guard(guarded(this, [=, this](const Error &error) {
        if (!error) {
            check_.cancel(); // its response may be older than the change
            // This does nothing while a check is running, so the cancel has to come first.
            recheck();
        }
        completion(!error);
    }));
    // Off sends false, InVariant sends true without a date, and WasInVariant sends true with the
    // current time.
    P2GExperimentNetworkingService::overrideP2GFeatureStatus(
        state != State::Off, state == State::WasInVariant ? Calendar::now() : QDateTime(), finished)
        .detach();
}
