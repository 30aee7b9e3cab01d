/*
 * Stores ratings in a database and submits the unsent ones in passes. A pass reads them on the
 * context's queue, returns to the main queue with copies and submits those whose reservation has
 * an invitation. Passes are started by start(), a new rating, updated reservations and a timer.
 * The submissions under way are kept on the main queue, where the stored objects serve only as
 * keys, and a rating leaves them once it is marked as sent or has failed.
 */
#include "Core/Guides/Ratings/RZRRatePOIService.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/RZKSubmitDestinationReviewRequestConfig.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"

const std::shared_ptr<RZRRatePOIService> &RZRRatePOIService::service()
{
    return singleton([] { return std::make_shared<RZRRatePOIService>(); });
}

RZRRatePOIService::RZRRatePOIService()
    : context_(
          ObjectStore::at(AppFolders::applicationSupport() + "/POIRatings.sqlite", {entity<RZPOIRating>("POIRating")})
              ->context())
{
    // A reservation may have received the invitation that its ratings need.
    resvanaChanges_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                  [this](const Notification &) { handleServiceEvent(); });
}

void RZRRatePOIService::start()
{
    handleServiceEvent();
}

void RZRRatePOIService::ratePOI(const RZPlainPOIRating &rating)
{
    // The pass starts only after the save, or its fetch might not find the new rating.
    context_->async([rating, done = guarded(this, [this] { handleServiceEvent(); })](ObjectContext &context) {
        context.make<RZPOIRating>()->setPlain(rating);
        logIfFailed("Storing the rating of a place", context.save());
        DispatchQueue::main().async(done);
    });
}

void RZRRatePOIService::checkPOIRated(const RZPlainPOIRating &rating, std::function<void(bool)> completion)
{
    // The user is part of the match: a rating made when signed out has user 0 and doesn't count
    // for someone who signs in later.
    context_->async([rating, completion = std::move(completion)](ObjectContext &context) {
        const bool isRated =
            context.first<RZPOIRating>(where("poiType") == guidePlaceKindName(rating.place.type)
                                       && where("poiId") == rating.place.identifier && where("userId") == rating.userId)
            != nullptr;
        DispatchQueue::main().async([completion, isRated] { completion(isRated); });
    });
}

void RZRRatePOIService::handleServiceEvent()
{
    context_->async(
        [done = guarded(this, [this](const std::vector<Unsent> &unsent) { send(unsent); })](ObjectContext &context) {
            std::vector<Unsent> unsent;
            // The fields are copied here because the stored objects may only be read on this
            // queue.
            for (const auto &stored : context.fetch<RZPOIRating>(where("sent") == false))
                unsent.push_back({stored, stored->plain()});
            DispatchQueue::main().async([done, unsent] { done(unsent); });
        });
}

void RZRRatePOIService::send(const std::vector<Unsent> &ratings)
{
    constexpr double pause = 10; // seconds
    bool isWaiting = false;
    for (const Unsent &unsent : ratings) {
        // A rating without its reservation or invitation doesn't keep the timer going. It waits
        // for the notification about updated reservations, or for a pass with another cause.
        const auto resvana = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(unsent.rating.resvanaId);
        if (!resvana || resvana->reviewInvitationID.isEmpty())
            continue;
        // This includes ratings whose submission is still running, so that a later pass picks them
        // up if it fails.
        isWaiting = true;
        if (!submissions_.contains(unsent.stored))
            send(unsent, resvana->reviewInvitationID);
    }
    // Of two unsent ratings, one without an invitation, the other alone sets the timer. If neither
    // has one, the timer is dropped.
    timer_ = isWaiting ? Clock::after(pause, [this] { handleServiceEvent(); }) : Subscription();
}

void RZRRatePOIService::send(const Unsent &unsent, const QString &invitation)
{
    const auto &[stored, rating] = unsent;
    RZKSubmitDestinationReviewRequestConfig request(guidePlaceKindName(rating.place.type), quint64(rating.rating),
                                                    invitation);
    request.poiId = rating.place.identifier;
    request.isAnonymous = rating.isAnonymous ? 1 : 0;
    request.tip = rating.tip;
    // Someone else may be signed in by now, and their token must not go with this user's rating.
    if (RequestIdentity::current().userID != rating.userId)
        request.authToken = {};
    submissions_[stored] = backend().send(request, [this, stored = stored](const QVariant &, const Error &error) {
        // While the entry exists, passes skip the rating. After an error it goes at once, and
        // after a success only when the mark has been saved.
        const auto forget = guarded(this, [this, stored] { submissions_.erase(stored); });
        if (error)
            return forget(); // the next pass sends it again
        // Only once it is marked: a pass that has already read the ratings would send it again.
        context_->async([stored, forget](ObjectContext &context) {
            stored->sent = true;
            logIfFailed("Marking a rating as sent", context.save());
            DispatchQueue::main().async(forget);
        });
    });
}
