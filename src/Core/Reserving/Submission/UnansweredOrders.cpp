/*
 * Asks the server about the kept orders one by one, until one proves to be reserved and not
 * cancelled. The first of orders_ is always the one in question, so it is removed only right
 * before askNext() goes on. didAnswer() either drops that order, stops with an error, or has
 * checkReservation() download the reservation. Each search ends in finish(), after which another
 * may start.
 */
#include "Core/Reserving/Submission/UnansweredOrders.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"

// An overloaded or failing server refuses questions without looking at the order. Null for a real answer.
static Error errorUnlessAnswered(const Error &error)
{
    // A refusal says nothing about the order, so it becomes an error that ends the search and
    // leaves the ID on disk. Other errors that did come from the server count as answers and give
    // null.
    const bool isRefused = error.is(RPCErrorDomain, RPCErrorCodeTooManyRequests)
        || error.is(RPCErrorDomain, RPCErrorCodeTooManyParalellRequests)
        || ResvanaFailure(error, nullptr).kind() == ResvanaFailure::Kind::ServerError;
    if (isRefused)
        return badResponseError();
    return isUnanswered(error) ? error : Error();
}

std::optional<ReservedOrder> ReservedOrder::fromResponse(const QVariant &response)
{
    const QVariantMap values = response.toMap();
    const ReservedOrder reserved{.number = stringRepresentationForKey(values, "id"),
                                 .pin = stringRepresentationForKey(values, "pincode"),
                                 .response = values};
    return reserved.number.isEmpty() || reserved.pin.isEmpty() ? std::nullopt : std::optional(reserved);
}

// Run one search at a time, since a second one replaces the completion and the orders of the
// first.
void UnansweredOrders::findReserved(const IsMeant &isMeant, Completion completion)
{
    completion_ = std::move(completion);
    KeptIDs::instance().findOrders(guarded(this, [=, this](const QList<KeptChange> &orders) {
        orders_ = filtered(orders, isMeant);
        askNext();
    }));
}

// The server returns its first response for a request ID that it knows. Without the other arguments it refuses an
// unknown one, so this never makes a reservation.
void UnansweredOrders::askNext()
{
    if (orders_.isEmpty())
        return finish({}, {});
    request_ = RPCManager::call(
        "resvanas.processResvana", {}, {{"request_id", orders_.first().id}},
        [this](const QVariant &response) { didAnswer(response, {}); },
        [this](const Error &error) { didAnswer({}, error); });
}

void UnansweredOrders::didAnswer(const QVariant &response, const Error &error)
{
    constexpr qint64 longestProcessing = 10 * 60, longestWay = 24 * 60 * 60;
    const qint64 secondsSinceSent = orders_.first().sent.secsTo(Calendar::now());
    const auto reserved = ReservedOrder::fromResponse(response);
    const bool isPending = ResvanaFailure(error, nullptr).kind() == ResvanaFailure::Kind::AlreadyProcessed
        || (reserved && reserved->isPending());
    // A pending order is given ten minutes. With the number "0" after 5 minutes, the search ends
    // below with an error, so it can be asked again later; after 11 minutes the ID is forgotten.
    if (isPending && secondsSinceSent > longestProcessing)
        return forgetFirst();
    if (reserved && !isPending)
        return checkReservation(*reserved);
    if (const Error noAnswer = error ? errorUnlessAnswered(error) : badResponseError())
        return finish({}, noAnswer);
    // The order may still be on its way, so the traveller's next one takes its ID.
    if (secondsSinceSent > longestWay)
        return forgetFirst();
    orders_.removeFirst();
    askNext();
}

// The first response stays the same even if the reservation has been cancelled since, so its
// current record decides.
void UnansweredOrders::checkReservation(const ReservedOrder &reserved)
{
    const auto received = [=, this](const QVariant &response, const Error &error) {
        if (const Error noAnswer = errorUnlessAnswered(error))
            return finish({}, noAnswer);
        const QList<QVariantMap> records = resvanasFromGetMyResvanasCall(response);
        const auto resvana = records.isEmpty() ? nullptr : RZCompletedResvana::fromSavedDictionary(records.first());
        if (!resvana || resvana->cancelled)
            return forgetFirst();
        ReservedOrder found = reserved;
        // The ID isn't forgotten here: it stays on disk, and the caller learns which order it
        // belongs to.
        found.order = orders_.first();
        finish(found, {});
    };
    request_ = backend().send(requestForResvanas({reserved.number}, {reserved.pin}), received);
}

void UnansweredOrders::finish(const std::optional<ReservedOrder> &reserved, const Error &error)
{
    const Completion completion = std::move(completion_); // it may ask again
    completion(reserved, error);
}

void UnansweredOrders::forgetFirst()
{
    KeptIDs::instance().forget(orders_.takeFirst().id);
    askNext();
}
