/*
 * Lays out the main facts of a reservation: photo, name and address, dates, and prices. The
 * constructor creates the views, makeLayouts() prepares two sets of constraints, and setCompact()
 * activates one of them, so it must not run before makeLayouts(). The full layout sets the parts
 * side by side, while the compact one hides photo and name and puts the dates under the prices.
 */
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionMainView.h"

#include "Core/Confirmation/Summary/StayStatus.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/Info/CheckinOutDatesView.h"
#include "UI/Confirmation/Sections/Info/HotelNameRatingInfoView.h"
#include "UI/Confirmation/Sections/Info/RoomReservationPricesView.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/Images/URLImageView.h"

// For a stay that is cancelled, missed or past, a line that says so; otherwise the calendar button.
static std::shared_ptr<UIView> statusOrCalendarButton(const RZCompletedResvana &resvana,
                                                      const Weak<ResvanaConfirmationActionDelegate> &delegate)
{
    if (const QString status = stayStatusText(resvana); !status.isEmpty())
        return centeredConfirmationLabel(status, hotelLargeBoldFont(), Qt::red);

    auto button = sectionLink("ricon-calendar", translatedStringForTag("add_to_cal_ipad"));
    button->onTap(sectionAction(delegate, &ResvanaConfirmationActionDelegate::didTapOnSaveToCalendar));
    return button;
}

ResvanaConfirmationResvanaInfoSectionMainView::ResvanaConfirmationResvanaInfoSectionMainView(
    const RZCompletedResvana &resvana, const Weak<ResvanaConfirmationActionDelegate> &delegate)
    : imageView_(sectionPhoto(mainPicture150URL(*resvana.hotel).URL, 150)),
      hotelNameRatingInfoView_(
          std::make_shared<HotelNameRatingInfoView>(*resvana.hotel, HotelNameRatingInfoView::InfoFormat::Address))
{
    const auto tiles = std::make_shared<CheckinOutDatesView>();
    // The hotel's times are passed on as text, and an empty one leaves just the weekday in the
    // tile.
    tiles->setCheckinDate(resvana.checkin, resvana.hotel->checkInFrom.text());
    tiles->setCheckoutDate(resvana.checkout, resvana.hotel->checkOutUntil.text());
    const auto dates = columnOf({tiles, statusOrCalendarButton(resvana, delegate)}, 14);
    const auto prices = std::make_shared<RoomReservationPricesView>(resvana);

    addConstrainedSubviews(*this, {imageView_, hotelNameRatingInfoView_, dates, prices});
    makeLayouts(*dates, *prices);
    // Until this call neither layout is active, and the dates have no position.
    setCompact(false);
}

// Activates what both layouts share and only stores what differs. The dates and prices are passed
// in because no other method needs them.
void ResvanaConfirmationResvanaInfoSectionMainView::makeLayouts(UIView &dates, UIView &prices)
{
    constexpr double margin = 20;
    UIView &name = *hotelNameRatingInfoView_;
    // The section must reach 20 below the photo, the dates and the prices, and the weak wish for
    // no height pulls it down to the lowest of them. If the photo ends at 170, the dates at 200
    // and the prices at 260, it is 280 high.
    activate({
        imageView_->top() == top() + margin,
        imageView_->leading() == leading() + margin,
        name.top() == top() + margin,
        name.leading() == imageView_->trailing() + margin,
        prices.top() == top() + margin + 3,
        prices.trailing() == trailing() - margin,
        bottom() >= imageView_->bottom() + margin,
        bottom() >= dates.bottom() + margin,
        bottom() >= prices.bottom() + margin,
        (height() == 0).withPriority(UILayoutPriorityFittingSizeLevel),
    });
    // Below the required priority, because a narrow section switches layouts only after its first pass.
    constexpr float almostRequired = UILayoutPriorityRequired - 1;
    // In a section 700 wide the prices run from 415 to 680, the name ends at 395 and the dates at
    // 407 at most. When space runs short, the width of 265 gives way first, as it has the lowest
    // priority of the three.
    fullLayout_ = {
        (name.trailing() == prices.leading() - margin).withPriority(almostRequired),
        dates.top() == name.bottom() + 25,
        dates.leading() == name.leading(),
        (dates.trailing() <= prices.leading() - 8).withPriority(almostRequired),
        (prices.width() == 265).withPriority(800),
    };
    // With the shared trailing edge this stretches the prices from margin to margin, 360 in a
    // section 400 wide. The dates' top is tied to the prices here and to the name above, so the
    // two sets can't hold at once.
    compactLayout_ = {
        prices.leading() == leading() + margin,
        dates.top() == prices.bottom() + 25,
        dates.centerX() == centerX(),
    };
}

void ResvanaConfirmationResvanaInfoSectionMainView::setCompact(bool isCompact)
{
    imageView_->setHidden(isCompact);
    hotelNameRatingInfoView_->setHidden(isCompact);
    // Deactivating comes first, so that the two sets are never active together. The constraints
    // that makeLayouts() activated itself stay on in both layouts, those of the hidden photo and
    // name included.
    deactivate(isCompact ? fullLayout_ : compactLayout_);
    activate(isCompact ? compactLayout_ : fullLayout_);
}
