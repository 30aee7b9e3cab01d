/*
 * Places a coloured score box beside a column of texts: what the score is based on and, if known,
 * the top reason to go. fillFoursquareView frames the row and tracks its taps.
 */
#include "UI/Guides/Foursquare/RZFoursquareRatingView.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Guides/Places/RZGuideLocation.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Foursquare/FoursquareParts.h"

// Stacks the score above its "out of ten" caption. Both labels hold their natural width, while the
// box asks for a width of 0 at less than required priority. It can't get that, so it ends up just
// wide enough for the wider text and the margins.
static std::shared_ptr<UIView> scoreBox(float score)
{
    const auto number = styledLabel(shortScoreString(score), resvanaHeading1(), Qt::white);
    const auto total = styledLabel("ios_guides_marks_out_of_ten"_tag, resvanaBodySmall(), Qt::white);
    number->setTextAlignment(TextAlignment::Center);
    keepNaturalWidth(*number);
    keepNaturalWidth(*total);
    const auto box = withMargins(columnOf({number, total}, 0, UIStackViewAlignment::Center), {6, 8, 6, 8});
    box->setBackgroundColor(resvanaGreenColor());
    box->layer()->setCornerRadius(3);
    // As narrow as the texts allow.
    activate({(box->width() == 0).withPriority(UILayoutPriorityDefaultHigh)});
    return box;
}

RZFoursquareRatingView::RZFoursquareRatingView(const RZGuideFoursquareRestaurant &restaurant)
{
    // Zero votes have a text of their own, not a plural form; the score box is shown either way.
    const int votes = int(restaurant.ratingVotes);
    const QString basis = votes > 0 ? pluralizedStringForTag("ios_guides_foursquare_votes", votes)
                                    : translatedStringForTag("ios_guides_foursquare_no_votes");
    const auto texts = columnOf({styledLabel(basis, resvanaSubtitleLight(), resvanaGrayColor01(), 0)}, 2);
    if (!restaurant.topReasonString.isEmpty())
        texts->addArrangedSubview(
            styledLabel(restaurant.topReasonString, resvanaSubtitleLight(), resvanaGrayColor01(), 0));
    fillFoursquareView(*this, rowOf({scoreBox(restaurant.ratingScore), texts}, 16, UIStackViewAlignment::Center),
                       "foursquare_rating_tapped");
}
