/*
 * Offers fixed minimum scores, whatever was found. Any one selected choice is enough, so the
 * lowest decides: with 9 and 7 selected, a property with 7.4 stays.
 */
#pragma once

#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The lowest review score; each choice is a score of 10.
class HotelFilterReviewScore : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::ReviewScore; }
    QString title() const override { return translatedStringForTag("sort_review_score"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override
    {
        return withTitles({9, 8, 7, 6});
    }
    QString titleOf(qint64 score) const override { return localizedRatedScore(QString::number(score) + "+"); }
    // The limit itself is included: 8.0 passes the choice 8, 7.9 doesn't.
    bool hotelHasChoice(const Hotel &hotel, qint64 score) const override { return hotel.reviewScore >= float(score); }
};
