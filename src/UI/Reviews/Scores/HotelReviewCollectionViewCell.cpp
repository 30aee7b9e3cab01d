/*
 * Draws a title with a rounded track below it and a bar over the track. setReviewScore stores the
 * score and asks for a layout, and layoutSubviews turns the score into the bar's width.
 */
#include "UI/Reviews/Scores/HotelReviewCollectionViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

static constexpr double scoreBarHeight = 6;

HotelReviewCollectionViewCell::HotelReviewCollectionViewCell()
    : titleLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor()))
{
    contentView()->addSubview(titleLabel_);
    scoreBackgroundView_->setBackgroundColor(resvanaGrayColor04());
    // The score bar is added second, so that it lies over the track.
    for (const auto &bar : {scoreBackgroundView_, scoreView_}) {
        bar->layer()->setCornerRadius(scoreBarHeight / 2);
        contentView()->addSubview(bar);
    }
}

void HotelReviewCollectionViewCell::setReviewScore(double score)
{
    // The colour changes at exactly 7: 6.9 is still grey, 7.0 is navy.
    scoreView_->setBackgroundColor(score < 7 ? resvanaGrayColor02() : resvanaNavyBlueColor02());
    // Keeps the bar within its track even for a score out of range.
    score_ = std::clamp(score, 0.0, 10.0);
    setNeedsLayout();
    // The new width takes effect in the layout, so running that inside the animation makes the bar
    // slide. Outside a window it just waits for the next layout.
    if (window())
        UIView::animate(0.3, [this] { layoutIfNeeded(); });
}

void HotelReviewCollectionViewCell::layoutSubviews()
{
    UICollectionViewCell::layoutSubviews();
    const FrameLayout layout(*this, bounds().width(), FrameLayout::Purpose::Place);
    const double barTop = layout.stack(*titleLabel_, 0, 0) + 3;
    layout.place(*scoreBackgroundView_, {0, barTop, layout.width(), scoreBarHeight});
    // For a score of 8.5 in a width of 200, the bar is 200 * 8.5 / 10 = 170 wide.
    layout.place(*scoreView_, {0, barTop, layout.width() * score_ / 10, scoreBarHeight});
}
