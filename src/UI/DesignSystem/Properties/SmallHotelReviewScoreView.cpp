/*
 * Puts a score at the trailing edge of the first row, a judgement in front of it and the number of
 * reviews below. setHotel() fills the labels and requests a layout, which measures them again.
 * Colours are separate: setTextColor() and invertColors() each store their value, and showColors()
 * combines the two.
 */
#include "UI/DesignSystem/Properties/SmallHotelReviewScoreView.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

SmallHotelReviewScoreView::SmallHotelReviewScoreView() : textColor_(resvanaNavyBlueColor())
{
    scoreLabel_->setFont(UIFont::boldSystemFont(16));
    judgementLabel_->setFont(UIFont::boldSystemFont(14));
    judgementLabel_->setMinimumScaleFactor(0.6);
    guestReviewsLabel_->setFont(resvanaBodySmall());
    guestReviewsLabel_->setNumberOfLines(0);
    for (const auto &label : {scoreLabel_, judgementLabel_, guestReviewsLabel_})
        addSubview(label);
    showColors();
}

void SmallHotelReviewScoreView::setHotel(const Hotel &hotel)
{
    judgementLabel_->setText(judgementString(hotel));
    scoreLabel_->setText(withOneDecimal(hotel.reviewScore));
    guestReviewsLabel_->setText(localizedNGuestReviews(hotel.reviewCount));
    setNeedsLayout();
}

void SmallHotelReviewScoreView::setTextColor(const QColor &color)
{
    // While the colours are inverted, the labels stay white; this colour shows once the inversion
    // ends.
    textColor_ = color;
    showColors();
}

void SmallHotelReviewScoreView::invertColors(bool inverted)
{
    colorsInverted_ = inverted;
    showColors();
}

void SmallHotelReviewScoreView::showColors()
{
    for (const auto &label : {scoreLabel_, judgementLabel_, guestReviewsLabel_})
        label->setTextColor(colorsInverted_ ? QColor(Qt::white) : textColor_);
}

double SmallHotelReviewScoreView::estimatedHeight() const
{
    // Wraps the reviews text to the current bounds, so set the width first. The 1 is the same gap
    // that layoutSubviews() leaves.
    return scoreLabel_->sizeThatFits({}).height() + 1 + guestReviewsLabel_->sizeThatFits(bounds().size()).height();
}

void SmallHotelReviewScoreView::layoutSubviews()
{
    constexpr double gap = 5;
    const double width = bounds().width();
    const QSizeF score = scoreLabel_->sizeThatFits({});
    // The word ends where the score begins.
    const double available = std::max(0.0, width - score.width() - gap);
    // In a width of 120 with a score 25 wide, 120 - 25 - 5 = 90 is left. A word 110 wide gets 90,
    // and its label may shrink the text, down to 0.6 of its size.
    const double word = std::min(available, judgementLabel_->sizeThatFits({}).width());
    const QSizeF reviews = guestReviewsLabel_->sizeThatFits({width, 0});

    const auto place = [](UILabel &label, double trailing, double y, const QSizeF &size) {
        setSize(label, size);
        setTop(label, y);
        setTrailing(label, trailing);
    };
    place(*scoreLabel_, 0, 0, score);
    place(*judgementLabel_, score.width() + gap, 0, {word, score.height()});
    place(*guestReviewsLabel_, 0, score.height() + 1, reviews);
}
