/*
 * Puts the property page and its toolbar in one column and keeps the two in step. Page callbacks
 * and changes of the selection lead to updateViews, which copies the hotel and the price to the
 * toolbar and then shows or removes the message above the book button. A tap on that button passes
 * two checks before the form opens. A failed load is remembered, so that it can be repeated when
 * the connection returns.
 */
#include "iPadUI/Property/Page/RZHotelContainerViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RetryAlert.h"
#include "UI/Presentation/Popovers/ProceedButtonCallToActionTextProvider.h"
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"
#include "UI/Rooms/ReservationHandOff.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"
#include "iPadUI/Property/Page/RZHotelToolbarViewController.h"
#include "iPadUI/Root/IPadViewController.h"

// The page receives this object as its delegate before the toolbar and the calendars exist, so it
// must not call back from its constructor.
RZHotelContainerViewController::RZHotelContainerViewController(const std::shared_ptr<Hotel> &hotel,
                                                               const std::shared_ptr<Resvana> &resvana,
                                                               std::function<void()> doneWithDatesChange)
    : hotelViewController_(std::make_shared<RZHotelViewController>(hotel, resvana, this)),
      toolbarViewController_(std::make_shared<RZHotelToolbarViewController>([this] { handleBookButtonAction(); })),
      calendars_(std::make_shared<KalViewControllerPresentationHelper>())
{
    // The day is stored first, so doneWithDatesChange already finds it in the Resvana. That
    // function must not be empty, since calling an empty std::function throws. Neither calendar
    // callback captures this.
    calendars_->onChangeDateCheckIn = [resvana, doneWithDatesChange](QDate day) {
        resvana->setCheckin(day);
        doneWithDatesChange();
    };
    calendars_->onChangeDateCheckOut = [resvana, doneWithDatesChange](QDate day) {
        resvana->setCheckout(day);
        doneWithDatesChange();
    };
}

void RZHotelContainerViewController::viewDidLoad()
{
    // Containment has a fixed order in UIKit: add the child controllers, place their views, then
    // tell the children that the move is done.
    addChildViewController(hotelViewController_);
    addChildViewController(toolbarViewController_);
    addFillingSubview(*view(), columnOf({hotelViewController_->view(), toolbarViewController_->view()}));
    // With the toolbar's height fixed, the page takes the rest of the column.
    activate({toolbarViewController_->view()->height() == RZHotelToolbarViewController::height});
    hotelViewController_->didMoveToParentViewController(this);
    toolbarViewController_->didMoveToParentViewController(this);

    selectionChanges_ = NotificationCenter::observe(RZResvanaObjectRoomsChangedNotification, [this](const auto &) {
        // Done even while another screen covers the page, so the toolbar is right when it shows
        // again. Only the message about lost rooms depends on the page being in front.
        updateViews();
        if (isVisible() && !presentedViewController()) // the form tells it itself
            showLostRooms(resvana());
    });
    // The notification's content is ignored; retryIfFailed asks for the current state itself.
    connectionChanges_ =
        NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { retryIfFailed(); });
}

void RZHotelContainerViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Closes an open calendar, which would otherwise be left without the page it belongs to.
    calendars_->dismiss();
}

void RZHotelContainerViewController::updateViews()
{
    toolbarViewController_->setHotel(hotelViewController_->hotel());
    // Without rooms the toolbar gets a null string, not a price of zero.
    toolbarViewController_->setTotalPrice(resvana().roomBlocks().empty() ? QString()
                                                                         : totalPriceInUserCurrencyString(resvana()));
    updateResvanaPopoverMessageVisibility();
}

void RZHotelContainerViewController::updateResvanaPopoverMessageVisibility()
{
    // A reference to the member, so the assignments below change the member itself.
    auto &message = bookButtonPopoverMessageView_;
    // The message is only wanted when rooms are selected and the page shows its real content. The
    // exchange empties the member at once, so a layout pass during the animation doesn't dismiss
    // the message a second time.
    if (resvana().roomBlocks().empty() || hotelViewController_->isPlaceholderVisible()) {
        if (message)
            std::exchange(message, nullptr)->dismissAnimated(true);
        return;
    }
    // True only in the call that creates the message. Later calls, such as those from layout
    // passes, reuse the view and just place it again above the button.
    const bool isNew = !message;
    if (isNew) {
        message = std::make_shared<RZPopoverMessageView>();
        message->setText(ProceedButtonCallToActionTextProvider::callToActionString2Minutes());
    }
    message->presentAbove(*toolbarViewController_->bookButton(), *view(), isNew);
}

// Loading

void RZHotelContainerViewController::hotelViewControllerWillLoadContent()
{
    // Cleared at the start, so a connection notification during the load doesn't set off another
    // one.
    hasFailed_ = false;
    // The connection is back, and the page loads by itself.
    if (const auto presenter = failureAlert_ ? failureAlert_->presentingViewController() : nullptr)
        presenter->dismissViewController(true);
    updateViews();
}

void RZHotelContainerViewController::hotelViewControllerDidLoadContent(const Error &error)
{
    // Recorded before the early return below: a failure that shows no alert still has to be known
    // to retryIfFailed. A successful load clears it.
    hasFailed_ = bool(error);
    updateViews();
    // An alert would seem to be about the screen above, and the page says itself that its rooms are missing.
    const bool isCovered = enclosingTabletScreen(*this) != RZUI::shared().visibleScreen().get();
    // A page that is still appearing counts as well, so a load that fails during the transition is
    // reported.
    if (!error || !isVisibleOrAppearing() || isCovered)
        return;
    const auto alert = retryAlert(error, guarded(this, [this] { hotelViewController_->reloadContent(); }));
    // Remembered so that hotelViewControllerWillLoadContent can close the alert if a load starts
    // without the user's answer.
    failureAlert_ = alert;
    show(alert);
}

void RZHotelContainerViewController::retryIfFailed()
{
    // Both tests matter: the status can change with no failed load behind it, and a reload while
    // offline has no prospect of success.
    if (hasFailed_ && ApplicationServices::shared().online())
        hotelViewController_->reloadContent();
}

// Reserving

void RZHotelContainerViewController::handleBookButtonAction()
{
    using Origin = RZReservationFlowTrackingContext::Origin;
    // Set here and not in actionBook, which the page can also call as its delegate; such calls
    // leave the origin as it is.
    hotelViewController_->reservationFlowTrackingContext().setReservedFrom(Origin::HotelPage);
    actionBook();
}

// The empty selection is tested first, so the capacity is only compared when there are rooms. Room
// for 4 with 5 adults brings up the warning, while 4 adults go straight to the form. Only adults
// are counted.
void RZHotelContainerViewController::actionBook()
{
    if (resvana().roomBlocks().empty()) {
        // The message has a single button, so the callback ignores its number and scrolls in any
        // case.
        const auto showRooms = guarded(this, [this](int) { hotelViewController_->scrollToRoom(nullptr, true, {}); });
        showMessage({}, translatedStringForTag("no_room_selected_title_shorter"), translatedStringForTag("OK"), {},
                    showRooms);
        GoogleAnalyticsHelper::trackEvent("tap", "hotel_view", "book_now_tapped_with_no_rooms");
    } else if (maximumGuestCapacity(resvana()) < resvana().adultsCount()) {
        showOccupancyWarning();
    } else {
        hotelViewController_->confirmActionBook();
    }
}

// Warns without refusing: the user may still go on to the form with too few places.
void RZHotelContainerViewController::showOccupancyWarning()
{
    const auto answered = guarded(this, [this](int button) {
        // Button 1 is the first one after cancel, here OK. Any other answer leaves the page as it
        // was.
        if (button == 1)
            hotelViewController_->confirmActionBook();
    });
    showMessage(localizedGuestsPerRoomWarning3(resvana().adultsCount()), translatedStringForTag("info_view_title"),
                translatedStringForTag("cancel"), {translatedStringForTag("OK")}, answered);
}

// Dates

KalViewControllerPresentationHelper &RZHotelContainerViewController::kalViewControllerPresentationHelper()
{
    // The helper has its own copies of the dates, so they are refreshed before each use; otherwise
    // a calendar could open with dates that have since changed.
    calendars_->checkIn = resvana().checkin();
    calendars_->checkOut = resvana().checkout();
    return *calendars_;
}

void RZHotelContainerViewController::actionChangeCheckInDate(const std::shared_ptr<UIView> &source)
{
    // Goes through the accessor instead of calendars_ to get the refreshed dates.
    kalViewControllerPresentationHelper().presentCheckInDateKalInPooverFromView(source);
}

void RZHotelContainerViewController::actionChangeCheckOutDate(const std::shared_ptr<UIView> &source)
{
    kalViewControllerPresentationHelper().presentCheckOutDateKalInPooverFromView(source);
}
