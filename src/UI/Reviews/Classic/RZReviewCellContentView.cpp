/*
 * Shows a review as a column of texts with the score in the top trailing corner. setReview() fills
 * the labels and decides which of them are hidden, then requests a layout. arrange() reads that
 * hidden state while it places the views from top to bottom, and the height it returns follows
 * from the texts that remain.
 */
#include "UI/Reviews/Classic/RZReviewCellContentView.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/ServerDrivenViews/HotelReviewValues.h"
#include "UI/ViewUtilities/ImageDrawing.h"

static std::shared_ptr<UILabel> classicBodyLabel()
{
    return styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0);
}

RZReviewCellContentView::RZReviewCellContentView(bool showsTitle)
    : showsTitle_(showsTitle), titleLabel_(styledLabel(resvanaTitle(), resvanaNavyBlueColor(), 0)),
      reviewerLabel_(classicBodyLabel()), scoreLabel_(styledLabel(resvanaTitleMedium(), resvanaYellowColor01())),
      reviewerLocationLabel_(classicBodyLabel()), negativeCommentLabel_(classicBodyLabel()),
      positiveCommentLabel_(classicBodyLabel()), commentPlaceholderLabel_(classicBodyLabel()),
      flagView_(std::make_shared<UIImageView>()),
      negativeIconView_(std::make_shared<UIImageView>(UIImage::named("SGN_minus"))),
      positiveIconView_(std::make_shared<UIImageView>(UIImage::named("SGN_plus")))
{
    flagView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    addSubviews({titleLabel_, reviewerLabel_, scoreLabel_, flagView_, reviewerLocationLabel_, commentPlaceholderLabel_,
                 negativeIconView_, negativeCommentLabel_, positiveIconView_, positiveCommentLabel_});
}

void RZReviewCellContentView::setReview(const HotelReview &review)
{
    // Both conditions must hold: the view was created to show titles, and the review isn't
    // moderated. A moderated review loses its title, cons and pros alike.
    showOrHide(*titleLabel_, showsTitle_ && !review.moderated ? review.title : QString());
    reviewerLabel_->setAttributedText(HotelReviewValues(review).attributedFirstNameAndType());
    // The label shows styled text, while the spoken text comes from the plain form.
    reviewerLabel_->setAccessibilityLabel(firstNameAndType(review));
    scoreLabel_->setText(withOneDecimal(review.scoreOutOf10()));
    flagView_->setImage(flagForCountry(review.country.code()));
    reviewerLocationLabel_->setText(countryAndDate(review));

    showOrHide(*commentPlaceholderLabel_, commentPlaceholder(review));
    showOrHide(*negativeCommentLabel_, review.moderated ? QString() : review.cons);
    showOrHide(*positiveCommentLabel_, review.moderated ? QString() : review.pros);
    negativeCommentLabel_->setAccessibilityLabel(spokenNegativeComment(review.cons));
    positiveCommentLabel_->setAccessibilityLabel(spokenPositiveComment(review.pros));
    // Each icon follows its label, so this must come after showOrHide() has settled the label's
    // state.
    negativeIconView_->setHidden(negativeCommentLabel_->isHidden());
    positiveIconView_->setHidden(positiveCommentLabel_->isHidden());
    // New texts can change the height of each row, so the old frames no longer fit.
    setNeedsLayout();
}

QSizeF RZReviewCellContentView::arrange(const FrameLayout &layout) const
{
    using namespace ReviewSpacing;
    constexpr double margin = 20, iconSide = 16, widestText = 520;
    // The score is measured first because the title and the reviewer must leave room for it.
    const QSizeF score = FrameLayout::fittingSize(*scoreLabel_);
    layout.place(*scoreLabel_, {{layout.width() - margin - score.width(), medium}, score});

    // The trailing inset of the texts beside the score. A score 30 wide gives 20 + 30 + 16 = 66.
    const double besideScore = margin + score.width() + medium;
    double y = layout.stack(*titleLabel_, medium, 0, margin, besideScore);
    // Without a title there is nothing to keep a distance from, so the extra 4 points are dropped.
    y = layout.stack(*reviewerLabel_, y, titleLabel_->isHidden() ? 0 : tiny, margin, besideScore);

    const double leading = margin + iconSide + 12;
    // Keeps lines readable on wide screens. The leading inset is 20 + 16 + 12 = 48, so a width of
    // 768 leaves 768 - 48 - 520 = 200 on the trailing side; at 375 the result is negative and the
    // margin of 20 applies.
    const double trailing = std::max(margin, layout.width() - leading - widestText);
    // Places the icon before the label moves y on, so both start 8 points below the previous row.
    // The lambda changes the shared y, which makes the order of the calls the order on screen.
    const auto stackWithIcon = [&](UIView &icon, UILabel &label) {
        layout.place(icon, {margin, y + small, iconSide, iconSide});
        y = layout.stack(label, y, small, leading, trailing);
    };
    stackWithIcon(*flagView_, *reviewerLocationLabel_);
    // Has no icon but keeps the same insets, so it lines up with the comments.
    y = layout.stack(*commentPlaceholderLabel_, y, small, leading, trailing);
    stackWithIcon(*negativeIconView_, *negativeCommentLabel_);
    stackWithIcon(*positiveIconView_, *positiveCommentLabel_);
    return {layout.width(), y + medium};
}
