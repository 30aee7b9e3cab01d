#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <optional>

struct HotelReviewQuestionScoreObject
{
    QString question; // an identifier, such as "hotel_location"
    QString questionLocalized;
    double score = 0;
    qint64 total = 0; // how many guests answered
};

// Fetches the score that all guests together gave a property for one question. Main thread only.
class HotelReviewScoreLoader
{
public:
    // Without an error, nullopt means that the question has no score.
    using Completion = std::function<void(const std::optional<HotelReviewQuestionScoreObject> &, const Error &)>;

    // Cancels the previous load, as does destroying the loader.
    void loadReviewScoreForHotelId(qint64 hotelId, const QString &question, Completion completion);
    static std::optional<HotelReviewQuestionScoreObject> convertResult(const QVariant &response,
                                                                       const QString &question);

private:
    RequestHandle reviewScoresCall_;
};
