/*
 * Wraps a copy of one review and offers it to layouts as named fields, some plain and some already
 * formatted and styled. A layout reads a name from the table that fields() returns, and the table
 * leads to the getter, which computes its value from the stored review. The review is const, so a
 * changed review needs a new wrapper.
 */
#include "UI/ServerDrivenViews/HotelReviewValues.h"

#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const Fields &HotelReviewValues::fields() const
{
    // Built once and shared by the instances, so an entry must refer to a getter and not to one
    // review's data. It extends the base table, which keeps the inherited fields readable. The
    // strings are the names that layouts use, so renaming one breaks the layouts that bind it.
    static const Fields table = Object::fields().with({
        derived("title", &HotelReviewValues::title),
        derived("pros", &HotelReviewValues::pros),
        derived("cons", &HotelReviewValues::cons),
        derived("hasPositiveComment", &HotelReviewValues::hasPositiveComment),
        derived("hasNegativeComment", &HotelReviewValues::hasNegativeComment),
        derived("attributedScore", &HotelReviewValues::attributedScore),
        derived("attributedNameAndLocation", &HotelReviewValues::attributedNameAndLocation),
        derived("attributedFirstNameAndType", &HotelReviewValues::attributedFirstNameAndType),
        derived("attributedSourceAndDate", &HotelReviewValues::attributedSourceAndDate),
    });
    return table;
}

AttributedString HotelReviewValues::attributedScore() const
{
    return {formattedScore(review_), {.font = resvanaBodyMedium(), .color = QColor(Qt::white)}};
}

AttributedString HotelReviewValues::attributedNameAndLocation() const
{
    return {
        translatedStringForTag("ios_reviews_name_from_countrty", shownReviewerName(review_), review_.country.name()),
        {.font = resvanaSubtitleLight(), .color = resvanaNavyBlueColor()}};
}

AttributedString HotelReviewValues::attributedFirstNameAndType() const
{
    AttributedString text(firstNameAndType(review_),
                          {.font = UIFont::boldSystemFont(17), .color = resvanaNavyBlueColor()});
    // Business trips get a second run in a smaller font after the name; other purposes keep the
    // name and type alone.
    if (review_.travelPurpose == TravelPurpose::Business)
        text.append({" bb-briefcase ", {.font = resvanaFontWithSize(11), .color = resvanaNavyBlueColor()}});
    return text;
}

AttributedString HotelReviewValues::attributedSourceAndDate() const
{
    return {formattedDate(review_), {.font = resvanaBodyLight(), .color = resvanaGrayColor02()}};
}
