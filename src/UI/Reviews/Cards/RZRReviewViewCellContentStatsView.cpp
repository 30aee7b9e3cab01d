/*
 * Shows two counts, each behind its icon, in a row that is just as wide as its visible items.
 * setNumbers hides a count that isn't positive, and arrange closes the gap it would leave.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentStatsView.h"

#include "Core/Localization/NumberText.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

static std::shared_ptr<RZRCustomViewLabel> customViewLabelWithIcon(QChar glyph)
{
    const UIFont font = resvanaIconFontBeside(resvanaBodySmall());
    return std::make_shared<RZRCustomViewLabel>(labelWithCustomFont(font, glyph, resvanaGrayColor()));
}

RZRReviewViewCellContentStatsView::RZRReviewViewCellContentStatsView()
    : reviewsLabel_(customViewLabelWithIcon(IconGlyph::comment)),
      helpfulVotesLabel_(customViewLabelWithIcon(IconGlyph::outlinedThumbUp))
{
    addSubviews({reviewsLabel_, helpfulVotesLabel_});
    // The row is one accessibility element: setNumbers puts the reviews in its label and the votes
    // in its value.
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitStaticText);
}

void RZRReviewViewCellContentStatsView::setNumbers(qint64 reviews, qint64 helpfulVotes)
{
    reviewsLabel_->setText(numberText(reviews));
    reviewsLabel_->setHidden(reviews <= 0);
    helpfulVotesLabel_->setText(numberText(helpfulVotes));
    helpfulVotesLabel_->setHidden(helpfulVotes <= 0);
    setAccessibilityLabel(localizedNGuestReviews(reviews));
    setAccessibilityValue(pluralizedStringForTag("ios_review_area_scoreboard_helpful_phrase", helpfulVotes));
    setNeedsLayout();
}

QSizeF RZRReviewViewCellContentStatsView::arrange(const FrameLayout &layout) const
{
    // The height comes from the reviews label even when that is hidden, so it doesn't depend on
    // which counts are shown.
    const double height = FrameLayout::fittingSize(*reviewsLabel_).height();
    double end = 0;
    for (const auto &item : {reviewsLabel_, helpfulVotesLabel_}) {
        // An end above 0 means that an item was placed before, and only then is spacing added.
        // Votes alone start at 0.
        if (!item->isHidden())
            end = layout.placeCentered(*item, end > 0 ? end + ReviewSpacing::small : 0, height / 2).right();
    }
    return {end, height};
}
