/*
 * Requests the review scores of a single property and picks from the nested response the entry
 * that matches one question. The call handle is a member, so a new load replaces the previous one.
 * A failed request reaches the completion as nullopt with its error, and its response isn't
 * converted.
 */
#include "Core/Reviews/HotelReviewScoreLoader.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewScoresRequestConfig.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Core/Support/TypedValues.h"

void HotelReviewScoreLoader::loadReviewScoreForHotelId(qint64 hotelId, const QString &question, Completion completion)
{
    reviewScoresCall_ = RPCManager::sendRequest(
        RZKGetHotelReviewScoresRequestConfig({hotelId}), [=](const QVariant &response, const Error &error) {
            completion(error ? std::nullopt : convertResult(response, question), error);
        });
}

std::optional<HotelReviewQuestionScoreObject> HotelReviewScoreLoader::convertResult(const QVariant &response,
                                                                                    const QString &question)
{
    // An empty list gives an empty map here, so the loop has nothing to visit and the result is
    // nullopt.
    const QVariantMap property = response.toList().value(0).toMap();
    for (const QVariantMap &scores :
         arrayOfDictsOrSingleDictForKey(property, "score_breakdown").value_or(QList<QVariantMap>())) {
        // A score for the same question in another customer group is passed over.
        if (stringForKey(scores, "customer_type") != AllCustomersType)
            continue;
        for (const QVariantMap &entry : arrayOfDictsForKey(scores, "question")) {
            if (stringForKey(entry, "question") == question) {
                return HotelReviewQuestionScoreObject{question, stringForKey(entry, "localized_question"),
                                                      doubleForKey(entry, "score"), longLongForKey(entry, "count")};
            }
        }
    }
    return std::nullopt;
}
