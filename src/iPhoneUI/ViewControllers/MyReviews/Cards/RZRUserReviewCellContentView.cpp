/*
 * Puts the photo beside a column with the trip, a thin line and the review. setUserReview passes
 * the same review to both text views, while the thumbnail is set on its own.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZRUserReviewCellContentView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRUserReviewCellContentView::RZRUserReviewCellContentView()
{
    using namespace ReviewSpacing;
    setBackgroundColor(Qt::white);
    photoImageView_->setBackgroundColor(resvanaGrayColor05());
    photoImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    photoImageView_->setClipsToBounds(true);
    // With both vertical priorities at 1, the image's own height hardly counts, so a tall photo is
    // cropped instead of stretching the card.
    photoImageView_->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Vertical);
    photoImageView_->setContentHuggingPriority(1, UILayoutConstraintAxis::Vertical);

    const auto texts =
        withMargins(columnOf({tripInfoView_, horizontalLine(resvanaGrayColor04(), 0.5), infoView_}, small),
                    {small, small, small, small});
    addFillingSubview(*this, rowOf({photoImageView_, texts}));
    // A card 320 wide gives the photo 64 and leaves 256 for the texts with their margins.
    activate({photoImageView_->width() == width() * 0.2});
}

void RZRUserReviewCellContentView::setUserReview(const RZRUserReview &review, UserReviewDetails details)
{
    tripInfoView_->setTrip(review);
    infoView_->setUserReview(review, details);
}
