#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZTripInfoView.h"

#include "Core/Localization/Dates/RZRDateIntervalFormatter.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZTripInfoView::RZTripInfoView()
    : cityLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor02())),
      datesLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor02()))
{
    datesLabel_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    datesLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh + 1,
                                                         UILayoutConstraintAxis::Horizontal);
    addArrangedSubview(cityLabel_);
    addArrangedSubview(datesLabel_);
    setAlignment(UIStackViewAlignment::Center);
    setSpacing(ReviewSpacing::small);
}

void RZTripInfoView::setTrip(const RZRUserReview &review)
{
    cityLabel_->setText(review.hotelCity);
    datesLabel_->setText(RZRDateIntervalFormatter::stringFromDate(review.checkinDate, review.checkoutDate));
}
