/*
 * Shows the city's photo with the trip's title and a countdown over its lower part. showResvana()
 * fills the views, while scrollTo() and layoutSubviews() together stretch the photo as the list is
 * pulled down. coveredBy() only measures how far a bar overlaps the texts; the owner decides from
 * that how to fade them with setTextsAlpha().
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationHeaderView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Trips/Trips.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Trips/StayPhoto.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/ShadedPhotoView.h"

// The recognizer copies the callback but keeps only the pointer to the entry point, so pass a
// string that outlives the view, such as a literal.
static void observeTaps(UIView &view, const char *entryPoint, const DestinationHeaderView::Tapped &tapped)
{
    view.setUserInteractionEnabled(true);
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([=] { tapped(entryPoint); }));
}

// The column is built from the two labels, so texts_ must stay declared after them in the class.
DestinationHeaderView::DestinationHeaderView(Tapped tapped)
    : UIView({0, 0, 0, cityImageHeight()}), cityPhoto_(std::make_shared<ShadedPhotoView>()),
      yourTripLabel_(styledLabel(resvanaHeading4Thin(), Qt::white, 0)),
      daysToGoLabel_(styledLabel(resvanaHeading1Medium(), Qt::white, 0)),
      texts_(columnOf({yourTripLabel_, daysToGoLabel_}, 4))
{
    yourTripLabel_->setAccessibilityTraits(TraitHeader);
    for (const auto &label : {yourTripLabel_, daysToGoLabel_}) {
        label->setShadowColor(Qt::black); // a bright photo shines through the shade
        label->setShadowOffset({1, 1});
    }
    addSubview(cityPhoto_);
    addConstrainedSubviews(*this, {texts_});
    activate({texts_->leading() == leading() + 20, texts_->trailing() == trailing() - 20,
              texts_->bottom() == bottom() - 20});
    observeTaps(*this, "header_view", tapped);
    observeTaps(*yourTripLabel_, "your_trip_label", tapped);
    observeTaps(*daysToGoLabel_, "days_to_go_label", tapped);
}

double DestinationHeaderView::cityImageHeight()
{
    return std::round(UIScreen::main().bounds().height() / 2);
}

void DestinationHeaderView::showResvana(const RZCompletedResvana &resvana)
{
    // A check-in tomorrow gives 1 and one in 30 days gives 30, and both are shown. Today (0), past
    // days and 31 or more hide the label.
    constexpr int firstCountedDay = 30;
    yourTripLabel_->setText(translatedStringForTag("ios_pb_myres_postcard_header", resvana.hotelCity));
    showStayPhoto(*cityPhoto_->photo(), destinationPhotoOfStay(resvana));
    const auto daysToGo = Calendar::today().daysTo(resvana.checkin);
    daysToGoLabel_->setHidden(daysToGo < 1 || daysToGo > firstCountedDay);
    daysToGoLabel_->setText(pluralizedStringForTag("ios_pb_myres_postcard_subheader", daysToGo));
}

void DestinationHeaderView::scrollTo(double offset)
{
    offset_ = offset;
    setNeedsLayout();
}

double DestinationHeaderView::coveredBy(double barBottom) const
{
    // With a height of 400 and texts that start at 300, a bar that ends at 350 gives 50 / 100 =
    // 0.5.
    const double textTop = yourTripLabel_->convertPointTo({0, 0}, this).y();
    return std::clamp((barBottom - textTop) / (bounds().height() - textTop), 0.0, 1.0);
}

void DestinationHeaderView::layoutSubviews()
{
    UIView::layoutSubviews();
    // Pulled down by 50, the offset is -50: the photo starts at -50 and is 50 taller, so its lower
    // edge stays in place. Positive offsets leave it at its normal size.
    const double above = std::max(-offset_, 0.0);
    cityPhoto_->setFrame({0, -above, bounds().width(), bounds().height() + above});
}
