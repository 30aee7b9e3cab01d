/*
 * Loads the review scores of one property as soon as the object is made and keeps them in maps by
 * customer type. The reply passes through finishLoading to loadResults, which picks the property's
 * entry, and on to loadCustomerType for each group of scores. finishLoading then judges success by
 * what was stored and posts the matching notification. ofHotel keeps the object on the Hotel, so
 * callers share one load.
 */
#include "Core/Reviews/ReviewScoreBreakdown.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewScoresRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"

ReviewScoreBreakdown::ReviewScoreBreakdown(qint64 hotelId)
    : hotelId_(hotelId), language_(ResvanaI18N::currentLanguageCode())
{
    requestReviewScores();
}

std::shared_ptr<const ReviewScoreBreakdown> ReviewScoreBreakdown::ofHotel(Hotel &hotel)
{
    const auto &kept = hotel.reviewScoreBreakdown;
    // A breakdown that is still loading has not failed, so it is shared and no second request
    // starts.
    if (!kept || kept->loadFailed() || kept->language_ != ResvanaI18N::currentLanguageCode())
        hotel.reviewScoreBreakdown = std::make_shared<ReviewScoreBreakdown>(hotel.hotel_id);
    return hotel.reviewScoreBreakdown;
}

ReviewScoreBreakdown::CriteriaScores ReviewScoreBreakdown::criteriaScoresOrTotals(const QString &customerType) const
{
    // An unknown type and a type without named questions both give an empty map here, so both fall
    // back to the totals.
    const CriteriaScores scores = scoresByType_.value(customerType);
    return scores.isEmpty() ? scoresByType_.value(AllCustomersType) : scores;
}

void ReviewScoreBreakdown::requestReviewScores()
{
    const RZKGetHotelReviewScoresRequestConfig request({hotelId_});
    const auto finish = std::bind_front(&ReviewScoreBreakdown::finishLoading, this);
    reviewScoresCall_ = trackVariant("modern_get_hotel_review_scores") != 0 ? backend().send(request, finish)
                                                                            : RPCManager::sendRequest(request, finish);
}

void ReviewScoreBreakdown::finishLoading(const QVariant &response, const Error &error)
{
    if (!error && response.typeId() == QMetaType::QVariantList)
        loadResults(response.toList());
    // Judged by the stored maps, so an error, a reply that is no list and a list without this
    // property all fail. isLoaded_ may be true as well then, so isLoaded() alone does not mean
    // that there are scores.
    loadFailed_ = scoreDistribution_.isEmpty() || scoresByType_.isEmpty();
    NotificationCenter::post(loadFailed_ ? ReviewScoreLoadFailedNotification : ReviewScoreLoadedNotification, this);
}

void ReviewScoreBreakdown::loadResults(const QVariantList &properties)
{
    isLoaded_ = true;
    const auto own = std::ranges::find(
        properties, hotelId_, [](const QVariant &property) { return longLongForKey(property.toMap(), "hotel_id"); });
    if (own == properties.end())
        return;
    const QVariantMap property = own->toMap();
    for (const QVariantMap &scores :
         arrayOfDictsOrSingleDictForKey(property, "score_breakdown").value_or(QList<QVariantMap>()))
        loadCustomerType(scores);
    for (const QVariantMap &share : arrayOfDictsForKey(property, "score_distribution"))
        scoreDistribution_[intForKey(share, "score")] = floatForKey(share, "percent");
}

void ReviewScoreBreakdown::loadCustomerType(const QVariantMap &scores)
{
    CriteriaScores criteria;
    for (const QVariantMap &question : arrayOfDictsForKey(scores, "question")) {
        const QString name = stringForKey(question, "localized_question");
        if (!name.isEmpty() && stringForKey(question, "question") != u"total")
            criteria[name] = floatForKey(question, "score");
    }
    // Must run before the insertion below, so that only the first customer type sets the names.
    // The keys of a QMap are sorted, so the names come in alphabetical order, not in that of the
    // reply.
    if (scoresByType_.isEmpty())
        criteriaNames_ = criteria.keys();

    const QString type = objectForKey<QString>(scores, "customer_type").value_or(AllCustomersType);
    reviewCounts_[type] = intForKey(scores, "count");
    averageScores_[type] = floatForKey(scores, "average_score");
    scoresByType_[type] = criteria;
}
