/*
 * Sends a vote that marks a review as helpful and completes with one Error. Without a transport
 * error, the response has to be a map whose message is "ok"; otherwise the completion gets an
 * error in this call's own domain.
 */
#include "Core/Networking/ReviewCalls/RZRReviewVoteCall.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Reviews/RZKReviewVoteRequestConfig.h"

static Error errorInVoteResponse(const QVariant &response)
{
    // Both errors have code 0, so the reason is what tells them apart.
    if (response.typeId() != QMetaType::QVariantMap)
        return {RZRReviewVoteCallErrorDomain, 0, {{"reason", "Expected result to be a dictionary"}}};
    if (response.toMap().value("message") != "ok")
        return {RZRReviewVoteCallErrorDomain, 0, {{"reason", "Expected 'ok' message"}}};
    return {};
}

RequestHandle submitHelpfulVoteForReview(const HotelReview &review, std::function<void(const Error &)> completion)
{
    // Both values are 1, so just the names show which argument is which.
    constexpr quint64 helpfulness = 1, yes = 1;
    return backend().send(RZKReviewVoteRequestConfig(review.reviewHash, helpfulness, yes),
                          [completion = std::move(completion)](const QVariant &response, const Error &error) {
                              // A transport error takes precedence, so its cause isn't hidden by a
                              // complaint about the response.
                              completion(error ? error : errorInVoteResponse(response));
                          });
}
