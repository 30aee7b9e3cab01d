/*
 * Puts the avatar with its flag at the left, the score at the right, and the name above the info
 * line between them. The setters change the subviews and request a layout where the size may
 * change. arrange measures the score first, because its width limits the room for the texts.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentHeaderView.h"

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRReviewViewCellContentHeaderView::RZRReviewViewCellContentHeaderView(bool minimalStyle)
    : minimalStyle_(minimalStyle), nameLabel_(styledLabel(resvanaTitle(), resvanaGrayColor01(), 0)),
      infoLabel_(minimalStyle ? styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)
                              : styledLabel(resvanaBody(), resvanaGrayColor02(), 0)),
      ratingView_(
          std::make_shared<RZRRatingView>(minimalStyle ? RZRRatingViewStyle::Medium : RZRRatingViewStyle::Large))
{
    flagImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    addSubviews({avatarView_, flagImageView_, nameLabel_, infoLabel_, ratingView_});
}

void RZRReviewViewCellContentHeaderView::setReviewer(const QString &name, const QString &info)
{
    avatarView_->setName(name);
    showOrHide(*nameLabel_, name);
    showOrHide(*infoLabel_, info);
    setNeedsLayout();
}

void RZRReviewViewCellContentHeaderView::setScore(const QString &score)
{
    ratingView_->setRating(score);
    setNeedsLayout();
}

void RZRReviewViewCellContentHeaderView::setShowsScore(bool shows)
{
    ratingView_->setHidden(!shows);
    setNeedsLayout();
}

QSizeF RZRReviewViewCellContentHeaderView::arrange(const FrameLayout &layout) const
{
    const double margin = minimalStyle_ ? 0 : ReviewSpacing::small;
    const double gap = minimalStyle_ ? ReviewSpacing::medium : ReviewSpacing::small;
    // A hidden label counts as no line, so a name without info is centred alone.
    const auto lineHeight = [](const UILabel &label) { return label.isHidden() ? 0 : label.font().lineHeight(); };
    // The avatar is centred on the unwrapped lines, so a long name grows downwards.
    const double textHeight = std::ceil(lineHeight(*nameLabel_) + lineHeight(*infoLabel_));
    const double rowHeight = std::max(avatarSize, textHeight);
    // With an avatar of 40 and unwrapped lines of 30, the centre is 20 below the margin and the
    // text starts at 5. With lines of 50 the centre is at 25 and the text starts at 0.
    const double centerY = margin + std::round(rowHeight / 2);

    const QRectF avatar(margin, centerY - avatarSize / 2, avatarSize, avatarSize);
    layout.place(*avatarView_, avatar);
    // The flag overlaps the lower right of the avatar and reaches 2 points below it.
    layout.place(*flagImageView_, {avatar.center().x() + 2, avatar.bottom() - 12, 18, 14});

    const double scoreWidth = ratingView_->isHidden() ? 0 : FrameLayout::fittingSize(*ratingView_).width();
    layout.placeCentered(*ratingView_, layout.width() - margin - scoreWidth, centerY);

    // A hidden score takes no width, but the gap to the right edge stays.
    const double leading = avatar.right() + gap, trailing = margin + scoreWidth + gap;
    double y = layout.stack(*nameLabel_, centerY - std::round(textHeight / 2), 0, leading, trailing);
    y = layout.stack(*infoLabel_, y, 0, leading, trailing);
    // Wrapped lines can end below the avatar's row, so the lower of the two ends decides the
    // height.
    return {layout.width(), std::max(y, margin + rowHeight) + margin};
}
