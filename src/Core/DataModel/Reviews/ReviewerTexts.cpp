#include "Core/DataModel/Reviews/ReviewerTexts.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/PropertyStrings.h"

QString firstNameAndType(const HotelReview &review)
{
    QString firstName = review.reviewerName.section(u' ', 0, 0);
    if (review.reviewerType.isEmpty())
        return firstName;
    return localizedReviewerNameReviewerType(firstName,
                                             ResvanaI18N::instance()->translationForTag(review.reviewerType));
}

QString formattedDate(const HotelReview &review)
{
    return inDisplayFormat(review.date, DisplayFormat::dMMMy, dateStyleDayMonthYear);
}
