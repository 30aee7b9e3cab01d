/*
 * Turns review scores into localized words and numbers. A word sent by the server is preferred,
 * and judgementStringForScore() derives one from the score when there is none. The combined texts
 * join that word with the score at one decimal. The last functions tell whether a hotel has enough
 * reviews for its score to count.
 */
#include "Core/DataModel/Reviews/HotelReviewTexts.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/UnitText.h"

#include <QLocale>

#include <cmath>

// As displayed. Scores are stored as float, and 5.6f is less than 5.6.
static double roundedToTenths(double score)
{
    // 5.6f is about 5.5999999; times 10 it rounds to 56, and 56 / 10 is the same double as the
    // literal 5.6. That makes the >= tests against the table's bounds reliable.
    return std::round(score * 10) / 10;
}

QString judgementStringForScore(double score)
{
    // Must stay sorted from high to low, because the first bound that the score reaches wins.
    static constexpr struct
    {
        double least;
        TranslationTag judgement;
    } scoreLabels[] = {
        {9.5, "score_exceptional"_tag},
        {9, "score_superb"_tag},
        {8.6, "score_fabulous"_tag},
        {8, "score_very_good"_tag},
        {7, "score_good"_tag},
        {6, "score_pleasant"_tag},
        {5.6, "score_above_average"_tag},
        {5, "score_average"_tag},
        {4, "score_disappointing"_tag},
        {3, "score_poor"_tag},
    };
    // Rounding comes first so that word and number agree: 8.96 is shown as 9.0 and gets the word
    // for 9, while 8.94 becomes 8.9 and gets the one for 8.6.
    const double shown = roundedToTenths(score);
    for (const auto &[least, judgement] : scoreLabels) {
        if (shown >= least)
            return translatedStringForTag(judgement);
    }
    return translatedStringForTag("very_poor");
}

QString judgementString(const Hotel &hotel)
{
    return hotel.reviewScoreWord.isEmpty() ? judgementStringForScore(hotel.reviewScore) : hotel.reviewScoreWord;
}

QString businessJudgementString(const Hotel &hotel)
{
    const QString &word = hotel.businessReviewScoreWord;
    return word.isEmpty() ? judgementStringForScore(hotel.businessReviewScore) : word;
}

void translateJudgements(Hotel &hotel)
{
    hotel.reviewScoreWord = judgementStringForScore(hotel.reviewScore);
    // An empty word makes businessJudgementString() derive it from the score when asked.
    hotel.businessReviewScoreWord.clear();
    // A hotel without a location word stays without one.
    if (!hotel.locationReviewWord.isEmpty())
        hotel.locationReviewWord = judgementStringForScore(hotel.locationReviewScore);
}

QString reviewString(const Hotel &hotel)
{
    return judgementString(hotel) + listSeparator() + withOneDecimal(hotel.reviewScore);
}

QString businessReviewString(const Hotel &hotel)
{
    return businessJudgementString(hotel) + listSeparator() + withOneDecimal(hotel.businessReviewScore);
}

QString shortScoreString(double score)
{
    // The shortest format drops a trailing zero, so 8.0 gives 8. Without the rounding it would
    // print the stray digits of a widened float, such as 8.300000190734863 for 8.3f.
    return QLocale(currentNumberLocale()).toString(roundedToTenths(score), 'f', QLocale::FloatingPointShortest);
}

QString reviewScoreString(const Hotel &hotel)
{
    return shortScoreString(hotel.reviewScore);
}

QString ratedScoreString(const Hotel &hotel)
{
    return localizedRatedScore(withOneDecimal(hotel.reviewScore));
}

QString ratedScoreOrJudgementString(const Hotel &hotel)
{
    // A score of exactly 7 already gets the word; 6.2 gets the rated number.
    return hotel.reviewScore >= 7 ? reviewString(hotel) : ratedScoreString(hotel);
}

QString seeAllXReviewsString(const Hotel &hotel)
{
    return localizedSeeAllReviews(hotel.reviewCount);
}

static bool hasEnoughReviews(int reviews, float score)
{
    // Both conditions must hold: five reviews with a score of 0 are not enough, nor are four with
    // a score of 9.
    return reviews >= 5 && score > 0;
}

bool hasEnoughReviews(const Hotel &hotel)
{
    return hasEnoughReviews(hotel.reviewCount, hotel.reviewScore);
}

bool hasEnoughBusinessReviews(const Hotel &hotel)
{
    return hasEnoughReviews(hotel.businessReviewCount, hotel.businessReviewScore);
}
