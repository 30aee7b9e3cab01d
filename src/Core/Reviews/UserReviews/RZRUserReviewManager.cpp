/*
 * Fetches and submits the user's reviews and turns each reply into a typed value or an Error for
 * the caller's completion. The requests go to one of two network clients, chosen by an experiment,
 * except in fetchReviewWithReviewID, which uses the newer one. Both fetches of a single review
 * share reviewReceiver, which checks the reply and passes its review to a reader made by readerOf.
 * The methods here use no members; the feedback flag lives in UserDefaults.
 */
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"

#include "Core/DataModel/Responses/Reviews/RZJSONHotelReservationReview.h"
#include "Core/DataModel/Responses/Reviews/RZJSONUserReview.h"
#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Reviews/RZKGetUserReviewsRequestConfig.h"
#include "Core/Networking/Requests/Reviews/RZKUserFeedbackToHotelRequestConfig.h"
#include "Core/Networking/ReviewCalls/ReviewRequests.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Storage/UserDefaults.h"

// One key for the whole device, so the answer is not kept per reservation. With another text,
// answers that are already stored would no longer be found.
static const QString feedbackSubmittedKey = QStringLiteral("RZRUserReviewManagerCheckinRatingFeedbackSubmittedKey");

namespace {

// Errors made here share the code 0, so only the text under "reason" tells them apart.
Error reviewError(const QString &reason)
{
    return {"RZRUserReviewManagerErrorDomain", 0, {{"reason", reason}}};
}

bool usesNewerClient()
{
    return trackVariant("ugc_kill_rpcmanager") != 0;
}

RequestHandle sendWithEitherClient(const RZKXMLRequestConfig &request, RPCManager::Either completion)
{
    return usesNewerClient() ? backend().send(request, std::move(completion))
                             : RPCManager::sendRequest(request, std::move(completion));
}

using ReviewReader = std::function<std::optional<RZRUserReview>(const QVariant &)>;

// Wraps a conversion such as RZRUserReview::withJSON. Response is deduced from the conversion's
// parameter, so both reply formats fit behind one ReviewReader. JSON that cannot be read as
// Response gives no review.
template <class Response>
ReviewReader readerOf(RZRUserReview (*convert)(const Response &))
{
    return [=](const QVariant &json) {
        const auto review = RZJSONWrapper::fromJSON<Response>(json);
        return review ? std::optional(convert(*review)) : std::nullopt;
    };
}

// Checks the reply in steps: first the transport error, then "success", which must be above 0,
// then the review itself. A reply with success 0 and the error "expired" completes without a
// review and with the reason "expired".
RPCManager::Either reviewReceiver(const ReviewReader &read, RZRUserReviewManager::ReviewCompletion completion)
{
    // The capture copies the reader although read is a reference. This is needed because the
    // callers pass a temporary, which is gone when the reply arrives.
    return [=, completion = std::move(completion)](const QVariant &response, const Error &error) {
        if (error)
            return completion({}, error);
        const QVariantMap content = response.toMap();
        if (intForKey(content, "success") <= 0) {
            const QString reason = stringRepresentationForKey(content, "error");
            return completion({}, reviewError(reason.isEmpty() ? "API call failed without error message" : reason));
        }
        const auto review = read(content["review"]);
        completion(review, review ? Error() : reviewError("Expected 'review' key to contain a dictionary"));
    };
}

// From 1 for a bad stay to 5.
int goalOfScore(double score)
{
    // Halves the score and rounds up, so 7.5 gives 3.75 and then 4. The clamp lifts a score of 0
    // to 1.
    return std::clamp(int(std::ceil(score / 2)), 1, 5);
}

} // namespace

RequestHandle RZRUserReviewManager::fetchReviewWithInvitationID(const QString &invitationID, const QString &resvanaID,
                                                                ReviewCompletion completion)
{
    // The request needs both IDs. Without them the completion runs before this function returns,
    // so the caller must not expect to hold the handle by then.
    if (invitationID.isEmpty() || resvanaID.isEmpty()) {
        completion({}, reviewError("No review to fetch"));
        return {};
    }
    const auto request = reservationReviewRequest(resvanaID, invitationID);
    // On this path the review comes back without IDs, so a caller that needs them must keep the
    // ones it passed in.
    if (usesNewerClient())
        return backend().send(
            request, reviewReceiver(readerOf(&RZRUserReview::withHotelReservationJSON), std::move(completion)));
    // The older client's callers expect the fields of the list.
    return RPCManager::sendRequest(request, reviewReceiver(readerOf(&RZRUserReview::withJSON), std::move(completion)));
}

RequestHandle RZRUserReviewManager::fetchReviewWithReviewID(const QString &reviewID, ReviewCompletion completion)
{
    if (reviewID.isEmpty()) {
        completion({}, reviewError("No review to fetch"));
        return {};
    }
    return backend().send(reservationReviewRequest(reviewID),
                          reviewReceiver(readerOf(&RZRUserReview::withHotelReservationJSON), std::move(completion)));
}

RequestHandle RZRUserReviewManager::fetchReviews(ReviewsCompletion completion)
{
    return sendWithEitherClient(
        RZKGetUserReviewsRequestConfig(),
        [completion = std::move(completion)](const QVariant &response, const Error &error) {
            if (error)
                return completion({}, error);
            const auto reviews = RZJSONWrapper::fromJSONArray<RZJSONUserReview>(response);
            // This error lets the caller tell an unusable reply from a user without reviews.
            if (!reviews)
                return completion({}, reviewError("Expected response result to be an array"));
            completion(mapped(*reviews, [](const auto &each) { return RZRUserReview::withJSON(*each); }), {});
        });
}

RequestHandle RZRUserReviewManager::submitReviewDraft(const RZRUserReviewDraft &draft,
                                                      std::function<void(const Error &)> completion)
{
    // Recorded before sending, so an attempt counts even if the request fails, and each retry
    // counts again.
    trackCustomGoal(goalOfScore(draft.averageScore()), "revc_send_checkin_rating_to_hotel_iphone");
    return sendWithEitherClient(submitReviewRequest(draft),
                                [completion = std::move(completion)](const QVariant &response, const Error &error) {
                                    // With an "ok" message and no error, the Error passed on is
                                    // unset, which means success to the caller.
                                    if (error || stringRepresentationForKey(response.toMap(), "message") == "ok")
                                        return completion(error);
                                    completion(reviewError("Did not receive an 'ok' message"));
                                });
}

RequestHandle RZRUserReviewManager::fetchCheckinRatingFeedbackStatusWithResvanaID(
    const QString &resvanaID, std::function<void(bool hasFeedback, const Error &)> completion)
{
    return sendWithEitherClient(RZKUserFeedbackToHotelRequestConfig(resvanaID.toULongLong()),
                                [=, completion = std::move(completion)](const QVariant &response, const Error &error) {
                                    const QVariant status = response.toMap().value(resvanaID);
                                    // Also catches a reply without this reservation, since value()
                                    // then gives an invalid variant. When an error is passed,
                                    // false means that the state is unknown, not that the property
                                    // did not react.
                                    if (error || status.typeId() != QMetaType::QVariantMap)
                                        return completion(
                                            false, error ? error : reviewError("Expected result to be a dictionary"));
                                    completion(boolForKey(status.toMap(), "checkin"), {});
                                });
}

bool RZRUserReviewManager::checkinRatingFeedbackSubmitted()
{
    return UserDefaults::standard()->boolean(feedbackSubmittedKey);
}

void RZRUserReviewManager::setCheckinRatingFeedbackSubmitted(bool submitted)
{
    UserDefaults::standard()->set(feedbackSubmittedKey, submitted);
}
