/*
 * A stack of two labels that picks its axis again for each trip: side by side if both texts fit,
 * otherwise one above the other.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZTripInfoView.h"

#include "Core/Localization/Dates/RZRDateIntervalFormatter.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZTripInfoView::RZTripInfoView()
    : cityLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor02())),
      datesLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor02()))
{
    // The dates keep their natural width: the city label takes up spare room and is the first to
    // give way.
    datesLabel_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    datesLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh + 1,
                                                         UILayoutConstraintAxis::Horizontal);
    addArrangedSubview(cityLabel_);
    addArrangedSubview(datesLabel_);
    setSpacing(ReviewSpacing::small);
}

void RZTripInfoView::setTrip(const RZRUserReview &review)
{
    cityLabel_->setText(review.hotelCity);
    datesLabel_->setText(RZRDateIntervalFormatter::stringFromDate(review.checkinDate, review.checkoutDate));

    constexpr double shareOfScreen = 0.7; // the photo and the margins take the rest
    // The texts must be set before this, since the sizes depend on them. On a screen 400 wide the
    // limit is 280, so texts of 180 and 110 are stacked. The screen's width is used, so the choice
    // doesn't wait for this view to be laid out.
    const double needed = cityLabel_->intrinsicContentSize().width() + datesLabel_->intrinsicContentSize().width();
    const bool fits = needed + spacing() <= shareOfScreen * UIScreen::main().bounds().width();
    setAxis(fits ? UILayoutConstraintAxis::Horizontal : UILayoutConstraintAxis::Vertical);
}
