/*
 * Lays out a card with the thumbnail on one side and the texts on the other, then fills in the
 * review's city, dates and details. The constructor builds the views and their constraints once,
 * so that setUserReview() only replaces contents when the cell is reused. The thumbnail arrives
 * separately through setThumbnail().
 */
#include "UI/Reviews/UserReviews/RZUserReviewTableViewCell.h"

#include "Core/Localization/RZRDateIntervalFormatter.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZUserReviewTableViewCell::RZUserReviewTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), cityLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor01())),
      datesLabel_(styledLabel(resvanaBody(), resvanaGrayColor()))
{
    using namespace ReviewSpacing;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaGrayColor04());
    thumbnailView_->setBackgroundColor(resvanaGrayColor05());
    thumbnailView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An image scaled to fill can be larger than its view, and would otherwise be drawn over the
    // texts.
    thumbnailView_->setClipsToBounds(true);
    // The texts determine the height.
    thumbnailView_->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Vertical);
    // With both vertical priorities at 1, the image's own height neither stretches nor limits the
    // row.
    thumbnailView_->setContentHuggingPriority(1, UILayoutConstraintAxis::Vertical);

    const auto card = rowOf({thumbnailView_, makeTexts()});
    addFillingSubview(*contentView(), card, {tiny, small, tiny, small});
    // A share of the card, not a fixed width: a card 300 wide gives a thumbnail of 60.
    activate({thumbnailView_->width() == card->width() * 0.2});
}

std::shared_ptr<UIView> RZUserReviewTableViewCell::makeTexts() const
{
    using namespace ReviewSpacing;
    // The dates keep their natural width, and the city takes up what is left of the row.
    datesLabel_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // One step above the usual priority of a label, so in a narrow row the city is shortened
    // before the dates.
    datesLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh + 1,
                                                         UILayoutConstraintAxis::Horizontal);
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor04());

    auto texts = std::make_shared<UIView>();
    texts->setBackgroundColor(Qt::white);
    addFillingSubview(*texts, columnOf({rowOf({cityLabel_, datesLabel_}, small), separator, infoView_}, small),
                      {small, small, small, small});
    // A plain view has no height of its own, so the line needs this constraint to have a definite
    // one.
    activate({separator->height() == 0.5});
    return texts;
}

void RZUserReviewTableViewCell::setUserReview(const RZRUserReview &review)
{
    cityLabel_->setText(review.hotelCity);
    datesLabel_->setText(RZRDateIntervalFormatter::stringFromDate(review.checkinDate, review.checkoutDate));
    infoView_->setUserReview(review);
}
