/*
 * Shows the number and its caption in a single label, told apart by the tag around the caption,
 * and reads out the same text for accessibility.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsMenuItemView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"

RZMyReviewsMenuItemView::RZMyReviewsMenuItemView()
    : titleLabel_(centeredLabel({}, resvanaTitle(), resvanaGrayColor01()))
{
    titleLabel_->setNumberOfLines(2); // a long word would be broken in two
    titleLabel_->setMinimumScaleFactor(0.6);
    // Touches have to reach the control, and a screen reader should find one element here, not a
    // button with a label inside.
    titleLabel_->setUserInteractionEnabled(false);
    titleLabel_->setIsAccessibilityElement(false);
    addFillingSubview(*this, titleLabel_);
}

void RZMyReviewsMenuItemView::setTitle(const QString &title)
{
    // The style without a tag covers the text outside the tags: in "12 <b>reviews</b>" the number
    // gets the title font and the word the body font.
    titleLabel_->setAttributedText(
        attributedStringWithString(title,
                                   {{{}, {.font = resvanaTitle(), .color = resvanaGrayColor01()}},
                                    {"b", {.font = resvanaBody(), .color = resvanaGrayColor()}}}));
}

QString RZMyReviewsMenuItemView::defaultAccessibilityLabel() const
{
    // Turns line breaks and runs of spaces into single spaces, so "12\nreviews" is read as "12
    // reviews".
    return titleLabel_->text().simplified();
}
