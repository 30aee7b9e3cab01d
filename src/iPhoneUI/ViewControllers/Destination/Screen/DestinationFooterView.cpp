/*
 * Lays out a framed photo of the stay's hotel with a white line of text over its lower edge. The
 * constructor builds the views and sends taps to one callback, which tells the frame from the
 * photo by the entry point it receives. showResvana() fills in the photo afterwards and can be
 * called again when the stay changes.
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationFooterView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Trips/StayPhoto.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/ShadedPhotoView.h"

// The frame takes 12 on each side, so the photo is 300 - 2 * 12 = 276 high.
static constexpr double footerHeight = 300, frameWidth = 12;

DestinationFooterView::DestinationFooterView(std::function<void(const QString &entryPoint)> tapped)
    : UIView({0, 0, 0, footerHeight}), hotelPhoto_(std::make_shared<ShadedPhotoView>())
{
    setBackgroundColor(resvanaGrayColor05());
    const auto enjoyYourStay = centeredLabel("ios_pb_myres_enjoy_your_stay"_tag, resvanaHeading4Thin(), Qt::white);
    enjoyYourStay->setUserInteractionEnabled(true); // otherwise the photo behind it takes the touches
    addFillingSubview(*this, hotelPhoto_, {frameWidth, frameWidth, frameWidth, frameWidth});
    addConstrainedSubviews(*hotelPhoto_, {enjoyYourStay});
    activate({enjoyYourStay->leading() == hotelPhoto_->leading() + 20,
              enjoyYourStay->trailing() == hotelPhoto_->trailing() - 20,
              enjoyYourStay->bottom() == hotelPhoto_->bottom() - 24});
    // Each recognizer keeps its own copy of the callback, so the constructor's parameter may go
    // away.
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([=] { tapped("footer_view"); }));
    hotelPhoto_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([=] { tapped("hotel_image"); }));
}

void DestinationFooterView::showResvana(const RZCompletedResvana &resvana)
{
    showStayPhoto(*hotelPhoto_->photo(), mainPicture500URL(orEmpty(resvana.hotel)).URL);
}
