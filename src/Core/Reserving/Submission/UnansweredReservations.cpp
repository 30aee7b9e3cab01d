#include "Core/Reserving/Submission/UnansweredReservations.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/TypedValues.h"

static constexpr double secondsBetweenAttempts = 30;

UnansweredReservations::UnansweredReservations(Found found)
    : found_(std::move(found)),
      request_(secondsBetweenAttempts, [this](const auto &completion) { return send(completion); })
{
}

void UnansweredReservations::start()
{
    ChangeIDs::instance().findOfGuests(ResvanaSubmission::subject(), guarded(this, [this](const QStringList &ids) {
                                           requestIDs_ = ids;
                                           if (!ids.isEmpty())
                                               request_.start();
                                       }));
}

// The server returns its first response for a request ID that it knows. Without the other arguments it refuses an
// unknown one, so this never makes a reservation.
RequestHandle UnansweredReservations::send(const RepeatedRequest::Completion &completion)
{
    const auto answered = [=, this](const QVariant &response, const Error &error) {
        didAnswer(response, error, completion);
    };
    return RPCManager::call(
        "resvanas.processResvana", {}, {{"request_id", requestIDs_.first()}},
        [answered](const QVariant &response) { answered(response, {}); },
        [answered](const Error &error) { answered({}, error); });
}

void UnansweredReservations::didAnswer(const QVariant &response, const Error &error,
                                       const RepeatedRequest::Completion &completion)
{
    if (isUnanswered(error))
        return completion(error);
    const QVariantMap values = response.toMap();
    const QString number = stringRepresentationForKey(values, "id"),
                  pin = stringRepresentationForKey(values, "pincode");
    const auto &store = AggregateResvanaCloud::instance();
    // The guest may have added it with the number and PIN from the confirmation email.
    if (error || number.isEmpty() || pin.isEmpty() || store->storedResvanaWithIdentifier(number)) {
        // The user may just be sending the same order again, with the same ID.
        if (!ResvanaSubmission::instance().isSubmitting())
            ChangeIDs::instance().forget(requestIDs_.first());
        return finishFirst(completion);
    }
    store->addDeviceResvana(
        number, pin, guarded(this, [=, this](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &failure) {
            if (isUnanswered(failure))
                return completion(failure);
            // The ID stays until the next start, so that a guest who orders the same again now doesn't pay twice.
            finishFirst(completion);
            if (resvana && !resvana->cancelled)
                found_(resvana);
        }));
}

void UnansweredReservations::finishFirst(const RepeatedRequest::Completion &completion)
{
    requestIDs_.removeFirst();
    completion({});
    if (!requestIDs_.isEmpty())
        request_.start();
}
