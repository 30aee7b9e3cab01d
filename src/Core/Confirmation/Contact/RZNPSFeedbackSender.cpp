/*
 * Sends a score or a comment about a stay to the server and records an analytics event once that
 * succeeds. The reservation is read just once, on construction. The callbacks hold their own
 * copies of the category and the completion, so they don't need the sender when the answer
 * arrives.
 */
#include "Core/Confirmation/Contact/RZNPSFeedbackSender.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

RZNPSFeedbackSender::RZNPSFeedbackSender(const RZCompletedResvana &resvana, QString trackingCategoryName)
    : credentials_{resvana.resvana_id, resvana.resvana_pincode}, cityUFI_(int(resvana.hotel->city_id)),
      trackingCategoryName_(std::move(trackingCategoryName))
{
}

void RZNPSFeedbackSender::sendNPSFeedback(int score, ResvanaUpdateCompletion completion) const
{
    const auto finish = [score, category = trackingCategoryName_,
                         completion = std::move(completion)](const Error &error) {
        // Only a success is tracked, but the completion gets the result either way.
        if (!error)
            GoogleAnalyticsHelper::trackEvent("NPS feedback", category, "Value", score);
        completion(error);
    };
    // Nothing here keeps the returned object, so the request is detached from it.
    submitNetPromoterScore(credentials_, score, finish, eventDataOfResvana(credentials_.number, cityUFI_)).detach();
}

void RZNPSFeedbackSender::sendNPSFreeText(const QString &text, ResvanaUpdateCompletion completion) const
{
    const auto finish = [category = trackingCategoryName_, completion = std::move(completion)](const Error &error) {
        // The event records just that a comment was sent, without its text.
        if (!error)
            GoogleAnalyticsHelper::trackEvent("NPS feedback free-text entered", category);
        completion(error);
    };
    submitNetPromoterComment(credentials_, text, finish, eventDataOfResvana(credentials_.number, cityUFI_)).detach();
}
