/*
 * Turns taps in the room list into changes of the current stay, tracking events and navigation.
 * Paths that book end in proceed(), while both ways of adding a room meet in
 * addRoomInCurrentResvana(), which also closes a modal list. The selection lives in the shared
 * stay, so other holders of that stay see each change.
 */
#include "iPhoneUI/ViewControllers/Rooms/RoomListActions.h"

#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Rooms/ReservationHandOff.h"

static constexpr auto fromRoomList = RZReservationFlowTrackingContext::Origin::RoomList;

// Checks and tells the user in one step, so callers just stop when it returns false.
static bool isOnlineOrShowAlert()
{
    const bool isOnline = ApplicationServices::shared().online();
    if (!isOnline)
        showNoInternetMessage();
    return isOnline;
}

// The route's tracking context is reused if there is one, so that tracking continues across
// screens. Otherwise a new one is made, as the methods below use tracking_ without a null check.
RoomListActions::RoomListActions(UIViewController &list, const AvailabilityRoute &route)
    : list_(list), stay_(Resvana::currentResvana()), isModal_(route.asRoomsOnlyModal),
      modalDelegate_(route.modalRoomSelectionDelegate),
      tracking_(route.trackingContext ? route.trackingContext : std::make_shared<RZReservationFlowTrackingContext>())
{
}

void RoomListActions::roomCellPlusButtonTappedForRoom(const RZRoomBlock &room)
{
    stay_->incrementBookedCountForRoom(room);
    tracking_->markRoomSelected(room, fromRoomList);
    // The count is read after the increment, so the event is logged when a room goes from 0 to 1.
    // Three taps on plus log it once, but going back to 0 and adding the room again logs it again.
    if (stay_->bookedCountForRoom(room) == 1)
        EventLog::skrell("room_selection",
                         DeepLinkingAnalytic::dictionaryByAppendingParameters(
                             trackingParametersForBlock(*stay_, room, *stay_->hotel())));
    stay_->trackingParameters.roomSelectedVia = "+ button on availability screen";
}

void RoomListActions::roomCellMinusButtonTappedForRoom(const RZRoomBlock &room)
{
    stay_->decrementBookedCountForRoom(room);
}

// The order matters: when offline, selectOnly() isn't reached and the selection stays as it was.
void RoomListActions::roomCellSetRoomInCurrentResvana(const RZRoomBlock &room)
{
    if (isOnlineOrShowAlert() && selectOnly(*stay_, room))
        proceed();
}

// Differs from roomInfoViewControllerWantsToAddRoom() only in its goal, 4 here and 5 there, which
// tells rows and the room page apart. The goal is counted even if the room then can't be added.
void RoomListActions::roomCellAddRoomInCurrentResvana(const RZRoomBlock &room)
{
    trackCustomGoal(4, roomSelectionExperiment);
    addRoomInCurrentResvana(room);
}

void RoomListActions::roomInfoViewControllerWantsToAddRoom(const RZRoomBlock &room)
{
    trackCustomGoal(5, roomSelectionExperiment);
    addRoomInCurrentResvana(room);
}

// Both checks come before the increment, so a refused room leaves the stay and the screen
// unchanged.
void RoomListActions::addRoomInCurrentResvana(const RZRoomBlock &room)
{
    if (!isOnlineOrShowAlert())
        return;
    if (!canAddRoom(*stay_, room))
        return showMessage(translatedStringForTag("room_list_no_more_rooms", room.name),
                           translatedStringForTag("not_available"));
    stay_->incrementBookedCountForRoom(room);
    // The delegate is held weakly and may be gone. It hears of the room once the count is up to
    // date and before the list starts to close.
    if (modalDelegate_)
        modalDelegate_->roomSelectionControllerDidAddRoom();
    if (isModal_)
        list_.dismissViewController(true);
}

void RoomListActions::closeButtonTapped()
{
    if (modalDelegate_)
        modalDelegate_->roomSelectionControllerWillCancel();
    list_.dismissViewController(true);
}

// Moving on is left to confirmSelection() through the callback, and the goal is counted only when
// it returns true.
void RoomListActions::actionBook()
{
    if (confirmSelection(*stay_, guarded(this, [this] { proceed(); })))
        trackPredefinedGoal("mobile_resvana_from_rooms_list");
}

// If the recommended rooms can't be booked, this falls back to what the user has selected, as if
// the ordinary button had been tapped.
void RoomListActions::bookRecommended()
{
    if (bookRecommendedRooms(*stay_))
        proceed();
    else
        actionBook();
}

void RoomListActions::proceed()
{
    confirmActionBook(list_, stay_, tracking_, fromRoomList);
}

void RoomListActions::openRoomInfo(const std::shared_ptr<const RZRoomBlock> &room)
{
    trackBusinessFunnelStep("bbse_aa_room_details", *stay_->searchOptions());
    RZCrashlyticsWrapper::setSelector("openRoomInfo", list_);
    // The room page gets the same stay and tracking context, so what it selects or records belongs
    // to this reservation.
    RoomInfoRoute route{.stay = stay_, .room = room, .trackingContext = tracking_, .hotel = stay_->hotel()};
    // Only with the experiment is this object set as the page's delegate, to receive
    // roomInfoViewControllerWantsToAddRoom().
    if (modalRoomSelectionExperimentActive())
        route.resvanaActionsDelegate = this;
    open(list_, route);
    EventLog::skrell("open_room_info");
}
