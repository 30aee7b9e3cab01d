/*
 * Shows one reservation with the changes it allows, and opens the screens that make them. Each
 * appearance loads the change options through the manager; showChangeInfo then reveals the
 * permitted buttons, looks up the rooms' special requests and reloads the rows. Store
 * notifications bring in changes made elsewhere, which are copied into the manager's reservation
 * only if the stored details really differ. The resvanaCancelled_ flag ties the cancellation paths
 * together: it stops further loading, prevents a second message and makes the screen leave when it
 * is next shown.
 */
#include "iPhoneUI/ViewControllers/Manage/RZManageResvanaViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/Managing/ChangeEvents.h"
#include "Core/Managing/RoomRequests/RoomRequests.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Card/RZManageResvanaHeaderView.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeDatesViewController.h"

static std::shared_ptr<RZFlatButton> headerButton(QChar glyph, const QColor &color)
{
    // The glyph is drawn by a label and turned into an image, so the label needs its final size
    // first.
    const auto icon = labelWithCustomFont(resvanaFontWithSize(18), glyph, Qt::white);
    icon->sizeToFit();
    auto button = std::make_shared<RZFlatButton>();
    button->setIcon(imageFromIcon(*icon));
    button->setBackgroundColor(color);
    // Stays hidden until showChangeInfo knows whether the reservation allows the action.
    button->setHidden(true);
    activate({button->height() == 45});
    return button;
}

RZManageResvanaViewController::Details::Details(const RZCompletedResvana &resvana)
    : checkin(resvana.checkin), checkout(resvana.checkout)
{
    // Keyed by the room's id, so a different order of the rooms doesn't count as a change.
    for (const Room &room : resvana.roomReservations)
        rooms[room->remoteId] = {room->guestName, room->numberOfGuests, room->price};
}

void RZManageResvanaViewController::Details::applyTo(RZCompletedResvana &resvana) const
{
    resvana.checkin = checkin;
    resvana.checkout = checkout;
    for (const Room &room : resvana.roomReservations) {
        // Matches by id and leaves a room without stored details as it is. With details for rooms
        // A and B, a reservation holding B and C gets new values for B only. The fields are tied
        // in the order in which the constructor stored them, and the existing room objects are
        // updated in place.
        if (const auto found = rooms.find(room->remoteId); found != rooms.end())
            std::tie(room->guestName, room->numberOfGuests, room->price) = found->second;
    }
}

static void trackSelfHelpExperiment(const RZCompletedResvana &resvana)
{
    const std::string experiment = tagForDevice("bbse_aa_resvana_self_help");
    const auto &profile = RZUserProfileService::instance().userProfile();
    const bool isBusinessTrip = resvana.travelPurpose == TravelPurpose::Business;
    // A missing profile counts as not using the tool.
    const bool usesBusinessTool = profile && profile->isBusinessToolUser;
    trackExposure(experiment);
    if (isBusinessTrip)
        trackStage(1, experiment);
    if (usesBusinessTool)
        trackStage(2, experiment);
    // Tracked in addition to the two stages above: a business trip by a user of the tool reaches
    // 1, 2 and 3, a business trip alone only 1.
    if (isBusinessTrip && usesBusinessTool)
        trackStage(3, experiment);
    trackCustomGoal(1, experiment);
}

static bool offersCallToProperty(const ReservationChangeInfo &info)
{
    constexpr const char *experiment = "cs_add_call_property_to_manage_resvana_ios";
    // Checked before any tracking, so reservations without a phone number stay out of the
    // experiment.
    if (info.hotelPhoneNumber.isEmpty())
        return false;
    const int variant = trackVariant(experiment);
    // Splits the exposed users by whether they can cancel: stage 1 if they can, stage 2 if not.
    // Variant 0 keeps the call option off.
    trackStage(info.canCancel ? 1 : 2, experiment);
    return variant > 0;
}

RZManageResvanaViewController::RZManageResvanaViewController(std::shared_ptr<RZCompletedResvana> resvana)
    : ReservationChangeScreen({}, "Manage resvana entry"),
      manager_(std::make_shared<RZRemoteResvanaManager>(std::move(resvana))),
      headerView_(std::make_shared<RZManageResvanaHeaderView>()),
      changeDatesButton_(headerButton(IconGlyph::editCalendar, resvanaBrightBlueColor())),
      cancelResvanaButton_(headerButton(IconGlyph::outlinedCross, resvanaRedColor()))
{
}

void RZManageResvanaViewController::addDoneButton()
{
    addDoneNavbarButton([this] { leave(); });
    // Closing the popover from outside has to leave the screen just as the button does.
    popoverRemoval_ =
        NotificationCenter::observe(IPadPopoverViewControllerActionClose, [this](const auto &...) { leave(); });
}

void RZManageResvanaViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    addHeader();
    showTitles();
    // The starting point for storeChanged, taken before observing begins. Without it the first
    // notification would look like a change.
    storedDetails_ = Details(*manager_->latestResvana());
    storeUpdates_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                [this](const auto &...) { storeChanged(); });
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &...) {
        // Retries only if no options have arrived yet and this screen is the one in view. Options
        // that are already shown aren't loaded again just because the connection changes.
        if (!changeInfo_ && isOnTop() && ApplicationServices::shared().online())
            loadOptions();
    });
}

void RZManageResvanaViewController::languageDidChange()
{
    ReservationChangeScreen::languageDidChange();
    showTitles();
}

void RZManageResvanaViewController::showTitles()
{
    showTranslation(*this, "pb_ios_change_dates_card");
    changeDatesButton_->setTitle(translatedStringForTag("pb_ios_change_dates_button"));
    cancelResvanaButton_->setTitle(translatedStringForTag("pb_ios_change_dates_cancel_button"));
    // The icon's side depends on the reading direction, which can change with the language, so it
    // is set again together with the titles.
    for (const auto &button : {changeDatesButton_, cancelResvanaButton_})
        button->setLayoutDirection(button->isRightToLeft());
    headerView_->configureWithResvana(*manager_->latestResvana());
}

void RZManageResvanaViewController::addHeader()
{
    changeDatesButton_->onTap(guarded(this, [this] {
        // The dates screen gets the same manager, so both screens work on one reservation.
        openTracked(std::make_shared<RZChangeDatesViewController>(manager_), "native_manage_resvana_view_change_dates",
                    "tap on change dates");
    }));
    cancelResvanaButton_->onTap(guarded(this, [this] { openCancellation(); }));

    const auto header = std::make_shared<RZResizableTableHeaderView>();
    addFillingSubview(*header->contentView(), columnOf({headerView_, changeDatesButton_, cancelResvanaButton_}, 10),
                      {15, 15, 15, 15});
    tableView()->setTableHeaderView(header);
}

void RZManageResvanaViewController::viewWillAppear(bool animated)
{
    ReservationChangeScreen::viewWillAppear(animated);
    // Runs on each appearance, also on return from a screen above, because a change made there can
    // alter what is still allowed. A cancelled reservation has no options left to load.
    if (!resvanaCancelled_)
        loadOptions();
}

void RZManageResvanaViewController::loadOptions()
{
    loadChangeInfo(*manager_, [this](const ReservationChangeInfo &info, const Error &error) {
        if (error)
            handleHotelReservationUpdateError(error);
        else
            showChangeInfo(info);
    });
}

void RZManageResvanaViewController::viewDidAppear(bool animated)
{
    ReservationChangeScreen::viewDidAppear(animated);
    // Reached when the cancellation screen closes after a successful cancellation. Leaving is put
    // off to a later turn of the main queue, so that it doesn't start inside this appearance
    // callback. The work is kept in a member so that viewWillDisappear can end it.
    if (resvanaCancelled_)
        delayedWork_ = DispatchQueue::main().after(0, [this, animated] { leave(animated); });
    trackSelfHelpExperiment(*manager_->resvana());
}

// A slow response must not block the screen that the user has opened in the meantime.
void RZManageResvanaViewController::viewWillDisappear(bool animated)
{
    ReservationChangeScreen::viewWillDisappear(animated);
    delayedWork_.end();
    hideLoading();
}

void RZManageResvanaViewController::showChangeInfo(const ReservationChangeInfo &info)
{
    // Having a value here also tells the connection observer that no retry is needed.
    changeInfo_ = info;
    offersCall_ = offersCallToProperty(info);
    changeDatesButton_->setHidden(!info.canChangeDates);
    cancelResvanaButton_->setHidden(!info.canCancel);
    headerView_->configureWithResvana(*manager_->latestResvana());
    manager_->refreshStoredResvana();
    lookUpRoomRequests();
    // Comes after the options and the call offer are stored, so the rows are rebuilt with the new
    // values.
    reloadRows();
}

void RZManageResvanaViewController::storeChanged()
{
    const auto latest = manager_->latestResvana();
    headerView_->configureWithResvana(*latest);
    // The exchange stores the new details and compares the previous ones in a single step. If a
    // price goes from 100 to 120, the first notification copies 120 into the manager's reservation
    // and reloads the rows; a second one with 120 does neither. Comparing store with store, and
    // not with the manager's copy, keeps unrelated notifications from overwriting that copy.
    if (const Details details(*latest); std::exchange(storedDetails_, details) != details) {
        details.applyTo(*manager_->resvana());
        reloadRows();
    }
    // The screens above this one report what the user does there.
    if (latest->cancelled && isOnTop())
        leaveCancelledResvana();
}

bool RZManageResvanaViewController::isOnTop()
{
    const UINavigationController *const navigation = navigationController(*this);
    // Without a navigation controller the answer is false, so neither the retry nor the
    // cancellation message happens then.
    return navigation && navigation->topViewController().get() == this;
}

void RZManageResvanaViewController::lookUpRoomRequests()
{
    const RZCompletedResvana &resvana = *manager_->resvana();
    // Lookups from an earlier load are dropped first, also when none follow, so the list holds
    // only those of the latest load.
    lookups_.clear();
    if (resvana.isHotelVeltrano)
        return;
    for (const Room &room : nonCancelledRoomReservations(resvana)) {
        // One lookup for each room that isn't cancelled. The replies can come in any order, so
        // each is stored under its room's id, copied into the callback, and shown as it arrives.
        lookups_.push_back(fetchSpecialRequestAvailability(
            *room, resvana, [this, id = room->remoteId](const RZSpecialRequestsInfo &info) {
                roomSpecialRequestsInfoMap_[id] = info;
                showAppendedRows();
            }));
    }
}

void RZManageResvanaViewController::handleHotelReservationUpdateError(const Error &error)
{
    constexpr const char *action = "PB - Hotel reservation update error";
    EventLog::skrell("hotel_reservation_error", error);
    GoogleAnalyticsHelper::trackEvent("present failure", "Manage resvana update reservation",
                                      englishDescription(error));
    // A reservation that is already cancelled isn't presented as a failure: the user is told about
    // the cancellation and leaves. Other errors show a general message and keep the screen open.
    if (!isAlreadyCancelledError(error)) {
        showMessage(translatedStringForTag("data_error_message"), translatedStringForTag("data_error"));
        return trackPostResvanaError(action, error);
    }
    // Sets the cancelled flag before the stored reservation is refreshed, so a store notification
    // that follows doesn't bring up a second message.
    leaveCancelledResvana();
    manager_->refreshStoredResvana();
    trackPostResvanaError(action, "Resvana is already canceled");
}

// For a reservation that was cancelled elsewhere.
void RZManageResvanaViewController::leaveCancelledResvana()
{
    // Both a store notification and a failed load can lead here. The exchange sets the flag and
    // returns its old value, so only the first call shows the message. The flag is also set after
    // a cancellation made from this screen, which therefore needs no message.
    if (std::exchange(resvanaCancelled_, true))
        return;
    showMessage(translatedStringForTag("resvana_cancellation_notification", manager_->resvana()->hotelCity),
                translatedStringForTag("ios_new_mn_cancelled_header"), translatedStringForTag("OK"), {},
                guarded(this, [this](int) { leave(); }));
}

void RZManageResvanaViewController::openTracked(const std::shared_ptr<UIViewController> &screen, const QString &event,
                                                const QString &action)
{
    // Logged before the push, so the event is recorded for the tap itself, whatever the user does
    // on the next screen.
    logReservationEvent(event, *manager_->resvana());
    GoogleAnalyticsHelper::trackEvent(action, "Manage resvana action");
    push(screen, action);
}

void RZManageResvanaViewController::openCancellation()
{
    const auto cancelled = [this, reportChange = reportingChange()] {
        // Set before the callers are told, because their reaction may update the store, and
        // storeChanged would otherwise announce the cancellation as one made elsewhere. This
        // screen isn't left here but in viewDidAppear, once it is visible again.
        resvanaCancelled_ = true;
        cancelResvanaButton_->setEnabled(false);
        reportChange();
        // A cancellation is reported as a change first and then as a cancellation, so a caller
        // that set both callbacks gets both calls.
        if (didCancelResvana)
            didCancelResvana();
    };
    openTracked(std::make_shared<RZCancelResvanaViewController>(manager_, guarded(this, cancelled)),
                "native_manage_resvana_view_cancel_resvana", "tap on cancel");
}

std::function<void()> RZManageResvanaViewController::reportingChange()
{
    return guarded(this, [this] {
        // Read when the change happens and not when the function is made, so a callback assigned
        // in between is used. An unset one is skipped.
        if (didChangeResvana)
            didChangeResvana();
    });
}
