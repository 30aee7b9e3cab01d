/*
 * Sends travel purpose changes one at a time for each reservation and writes an accepted one to
 * the object in memory and to the stored record. A call queues a closure under the reservation's
 * number. The closure at the front is the one in flight, and its answer removes it and starts the
 * next.
 */
#include "Core/Confirmation/Contact/TravelPurposeUpdate.h"

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Singletons.h"

using Updates = std::deque<std::function<void()>>;

// The unanswered ones of each reservation. Only the first is sent, because it may be sent again, and would then replace
// a later choice.
static std::map<QString, Updates> &unansweredUpdates()
{
    return singleton([] { return std::map<QString, Updates>(); });
}

static void sendNextUpdate(const QString &number)
{
    Updates &updates = unansweredUpdates()[number];
    // The front entry is the one just answered, so this must run exactly once per answer.
    updates.pop_front();
    if (updates.empty()) {
        unansweredUpdates().erase(number);
        return;
    }
    const auto next = updates.front(); // a copy, because it can end, and be removed, at once
    next();
}

void markTravelPurpose(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                       ResvanaUpdateCompletion completion)
{
    const auto finish = [resvana, purpose, completion = std::move(completion)](const Error &error) {
        if (!error) {
            resvana->updateTravelPurpose(purpose);
            AggregateResvanaCloud::instance()->changeRecord(resvana->resvana_id, [purpose](QVariantMap &record) {
                record["travel_purpose"] = travelPurposeToString(purpose);
            });
        }
        // Runs before the completion, so a completion that marks the purpose again finds its
        // predecessor already gone from the queue.
        sendNextUpdate(resvana->resvana_id);
        completion(error);
    };
    const auto answered = [=](TravelPurpose, const Error &error) {
        if (!isUnanswered(error))
            return finish(error);
        // It may have been marked all the same.
        AggregateResvanaCloud::instance()->refreshResvana(
            *resvana, [=](const std::shared_ptr<RZCompletedResvana> &refreshed, const Error &) {
                // Without a refreshed reservation, or with another purpose in it, the original
                // error is reported.
                finish(refreshed && refreshed->travelPurpose == purpose ? Error() : error);
            });
    };
    // The session is captured when the choice is made, so a choice that waited in the queue past a
    // sign-out ends with an error instead of being sent.
    const auto send = [=, session = AccountSession::current()] {
        if (!session.isCurrent())
            return finish(resvanaCloudError(ResvanaCloudSignedOut));
        updateTravelPurpose({resvana->resvana_id, resvana->resvana_pincode}, purpose, answered).detach();
    };
    Updates &updates = unansweredUpdates()[resvana->resvana_id];
    updates.push_back(send);
    // A size of 1 means that nothing is in flight. Otherwise the answer to the earlier update
    // starts this one.
    if (updates.size() == 1)
        send();
}
