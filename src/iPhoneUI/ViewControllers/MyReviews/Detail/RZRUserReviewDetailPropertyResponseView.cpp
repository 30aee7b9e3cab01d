/*
 * Stacks a header, the response and a row with the property's photo, name and date. setReview
 * fills in the texts, and the photo comes separately through setHotelImage; until then its grey
 * background shows as a disc. The view doesn't hide itself when there is no response, so whether
 * to show it is up to its owner.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailPropertyResponseView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRUserReviewDetailPropertyResponseView::RZRUserReviewDetailPropertyResponseView()
    : bodyLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      hotelNameLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      dateLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor01()))
{
    using namespace ReviewSpacing;
    constexpr double photoSide = 40;
    const auto titleLabel =
        styledLabel("ios_property_response_header"_tag, resvanaBodyMedium(), resvanaGrayColor01(), 0);
    // Lets VoiceOver users jump to this part by its heading.
    titleLabel->setAccessibilityTraits(TraitHeader);
    photoImageView_->setBackgroundColor(resvanaGrayColor05());
    photoImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    photoImageView_->setClipsToBounds(true);
    // A radius of 20 on a square of 40 makes a circle. That takes the clipping above and the fixed
    // width and height set below, so change the side through photoSide.
    photoImageView_->layer()->setCornerRadius(photoSide / 2);
    const auto hotelView =
        rowOf({photoImageView_, columnOf({hotelNameLabel_, dateLabel_}, 2)}, small, UIStackViewAlignment::Center);
    // The inner column keeps the header close to the response, with a wider gap before the
    // property.
    addFillingSubview(*this, columnOf({columnOf({titleLabel, bodyLabel_}, small), hotelView}, medium));
    activate({photoImageView_->width() == photoSide, photoImageView_->height() == photoSide});
}

void RZRUserReviewDetailPropertyResponseView::setReview(const RZRUserReview &review)
{
    bodyLabel_->setText(review.propertyResponse);
    hotelNameLabel_->setText(review.hotelName);
    dateLabel_->setText(weekdayDateText(review.propertyResponseDate));
}
