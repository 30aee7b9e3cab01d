#pragma once

#include "Core/Support/LanguageCode.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QMap>
#include <QStringList>

class Hotel;

// Posted for the breakdown, which receives exactly one of them.
inline const QString ReviewScoreLoadedNotification = QStringLiteral("ReviewScoreLoadedNotification");
inline const QString ReviewScoreLoadFailedNotification = QStringLiteral("ReviewScoreLoadFailedNotification");

// Customer types that have a meaning of their own.
inline const QString AllCustomersType = QStringLiteral("total");
inline const QString BusinessCustomersType = QStringLiteral("review_category_business_travellers");

// A property's review scores by customer type and by question. Loads once, starting at its creation. Main thread only.
class ReviewScoreBreakdown : public Object
{
public:
    using CriteriaScores = QMap<QString, float>; // by the question's localized name

    explicit ReviewScoreBreakdown(qint64 hotelId);
    // The breakdown that the property keeps. Starts a new one if it has none, or if the last one failed or has texts in
    // another language.
    static std::shared_ptr<const ReviewScoreBreakdown> ofHotel(Hotel &hotel);

    qint64 hotelId() const { return hotelId_; }
    bool isLoaded() const { return isLoaded_; }
    // Also true for a response without usable scores.
    bool loadFailed() const { return loadFailed_; }
    bool isLoading() const { return !isLoaded_ && !loadFailed_; }

    // By customer type.
    const QMap<QString, int> &reviewCounts() const { return reviewCounts_; }
    const QMap<QString, float> &averageScores() const { return averageScores_; }
    const QMap<QString, CriteriaScores> &scoreBreakdownByReviewerType() const { return scoresByType_; }
    // The scores of the type, or of all guests if there are none for it.
    CriteriaScores criteriaScoresOrTotals(const QString &customerType) const;
    // The order in which the questions are shown.
    const QStringList &criteriaNames() const { return criteriaNames_; }
    // The percentage of reviews for each whole score.
    const QMap<int, float> &scoreDistribution() const { return scoreDistribution_; }

private:
    void requestReviewScores();
    void finishLoading(const QVariant &response, const Error &error);
    void loadResults(const QVariantList &properties);
    void loadCustomerType(const QVariantMap &scores);

    qint64 hotelId_;
    const LanguageCode language_;
    bool isLoaded_ = false;
    bool loadFailed_ = false;
    QMap<QString, int> reviewCounts_;
    QMap<QString, float> averageScores_;
    QMap<QString, CriteriaScores> scoresByType_;
    QStringList criteriaNames_;
    QMap<int, float> scoreDistribution_;
    RequestHandle reviewScoresCall_;
};
