/*
 * Builds the display and accessibility texts about a review's author, date, score and comments.
 * Each function reads the review and returns a new string without keeping state, and the texts
 * with several parts are built from the simpler functions here.
 */
#include "Core/DataModel/Reviews/ReviewerTexts.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "FoundationExtensions/StringUtilities.h"

QString shownReviewerName(const HotelReview &review)
{
    return review.reviewerName.isEmpty() ? translatedStringForTag("anonymous") : review.reviewerName;
}

// An Arabic name would otherwise reverse the rest of the line in a left-to-right language.
static QString isolated(const QString &name)
{
    // The first mark starts a run that takes its direction from the name's first strongly
    // directional letter, and the second ends it. Without the second, the text after the name
    // would belong to the run too.
    constexpr QChar firstStrongIsolate(0x2068), popDirectionalIsolate(0x2069);
    return name.isRightToLeft() ? firstStrongIsolate + name + popDirectionalIsolate : name;
}

QString firstNameAndType(const HotelReview &review)
{
    QString firstName = shownReviewerName(review).section(u' ', 0, 0);
    // Nothing follows the name in this case, so it needs no isolation.
    if (review.reviewerType.isEmpty())
        return firstName;
    return localizedReviewerNameReviewerType(isolated(firstName),
                                             ResvanaI18N::instance()->translationForTag(review.reviewerType));
}

QString formattedDate(const HotelReview &review)
{
    return dayMonthYearText(review.date);
}

QString countryAndDate(const HotelReview &review)
{
    return joinedNonEmpty({review.country.name(), formattedDate(review)}, listSeparator());
}

QString formattedScore(const HotelReview &review)
{
    return shortScoreString(review.scoreOutOf10());
}

QString commentPlaceholder(const HotelReview &review)
{
    // Moderation is tested first, so a moderated review gets its placeholder even if it has text.
    if (review.moderated)
        return translatedStringForTag("ios_hidden_review_copy_tab");
    return review.hasText() ? QString() : translatedStringForTag("no_comments");
}

QString spokenPositiveComment(const QString &comment)
{
    return labelled(translatedStringForTag("review_liked"), comment);
}

QString spokenNegativeComment(const QString &comment)
{
    return labelled(translatedStringForTag("review_disliked"), comment);
}
