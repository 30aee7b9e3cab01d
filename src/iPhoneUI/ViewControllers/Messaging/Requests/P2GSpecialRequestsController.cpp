/*
 * Runs a menu of requests, from the list of what can be asked for to the finished request that the
 * delegate receives. A notification reloads the reservation info and rebuilds the rows. A tapped
 * row goes through choose(), which may have the delegate ask about an earlier request, and then to
 * a flow on the shared navigation controller. The flow's handlers lead back to the list, or to a
 * loading screen if the list is empty. The info may be null or replaced between these steps, so
 * those that run later check it again.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsController.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"
#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GDashboardLoadingViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestListDashboardViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestBedFlowCoordinator.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestCheckInOutTimeFlowCoordinator.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestParkingFlowCoordinator.h"

// The free and the charged variant of a status look the same in the list. DeclinedByGuest ends up
// as Neutral.
static P2GRequestDashboardItemStatus dashboardItemStatus(SubmittedRequestStatus status)
{
    using enum SubmittedRequestStatus;
    // Without a default label, a compiler can warn when a new status isn't handled here.
    switch (status) {
    case ApprovedFree:
    case ApprovedCharge: return P2GRequestDashboardItemStatus::Approved;
    case DeclinedByHotel: return P2GRequestDashboardItemStatus::Declined;
    case OpenAnswer: return P2GRequestDashboardItemStatus::OpenAnswer;
    case SubjectOfAvailabilityFree:
    case SubjectOfAvailabilityCharge: return P2GRequestDashboardItemStatus::SubjectToAvailability;
    case WaitingForGuestResponse:
    case InProgress: return P2GRequestDashboardItemStatus::Pending;
    case StoppedByGuest: return P2GRequestDashboardItemStatus::Stopped;
    case DeclinedByGuest: break;
    }
    return P2GRequestDashboardItemStatus::Neutral;
}

// Only the two bed types depend on a room. Any other type gives an empty list, which tells
// choose() that there is no room to name.
static std::vector<P2GRoomReservationInfo> roomsToChooseFrom(const P2GReservationRequestsInfo &info,
                                                             const QString &type)
{
    if (type == ExtraBedRequestType)
        return info.roomsWithExtraBedAvailable();
    return type == BedPreferenceRequestType ? info.roomsWithBedConfigurationOptionsAvailable()
                                            : std::vector<P2GRoomReservationInfo>();
}

// The navigation controller is built from the list's view controller, so that member must stay
// declared before it in the class.
P2GSpecialRequestsController::P2GSpecialRequestsController(
    const std::shared_ptr<P2GMessageThreadViewModel> &threadViewModel,
    Weak<P2GSpecialRequestsControllerDelegate> delegate)
    : threadViewModel_(threadViewModel), requestsViewModel_(threadViewModel->requestsViewModel()),
      delegate_(std::move(delegate)),
      dashboardListViewController_(std::make_shared<P2GRequestListDashboardViewController>()),
      loadingViewController_(std::make_shared<P2GDashboardLoadingViewController>()),
      navigationController_(std::make_shared<UINavigationController>(dashboardListViewController_))
{
    // Without the bar there is no standard back button, so a step returns through its cancel
    // handler.
    navigationController_->setNavigationBarHidden(true);
    navigationController_->setDelegate(this);
    // Both notifications lead to the same reload. The one about refreshing matters even if the
    // info stays the same, because the loading screen's message depends on it.
    const auto follow = [this](const QString &notification) {
        return NotificationCenter::observe(notification, requestsViewModel_.get(),
                                           [this](const auto &) { requestsChanged(); });
    };
    infoObserver_ = follow(P2GMessageThreadRequestsViewModelReservationRequestsInfoChanged);
    refreshObserver_ = follow(P2GMessageThreadRequestsViewModelRefreshingReservationRequestsInfoChanged);
    // The notifications only report later changes, so the present state has to be loaded once
    // here.
    requestsChanged();
}

P2GSpecialRequestsController::~P2GSpecialRequestsController() = default;

// Screens

bool P2GSpecialRequestsController::isRootViewControllerVisible() const
{
    // The loading screen lies above the list in the stack, but it stands in for an empty list and
    // so counts as root too.
    const auto top = navigationController_->topViewController();
    return top == dashboardListViewController_ || top == loadingViewController_;
}

void P2GSpecialRequestsController::navigationControllerWillShowViewController(UINavigationController &,
                                                                              UIViewController &, bool)
{
    // The exchange comes first in the condition, so the state is recorded even while no block is
    // set. Going from the list to the loading screen gives true both times and doesn't run the
    // block, and neither does going from one step to the next.
    const bool isVisible = isRootViewControllerVisible();
    if (std::exchange(wasRootVisible_, isVisible) != isVisible && visibleChanged_)
        visibleChanged_();
}

void P2GSpecialRequestsController::requestsChanged()
{
    // This may release the previous info, so references into it must not be kept across this call.
    reservationRequestsInfo_ = requestsViewModel_->reservationRequestsInfo();
    // Has to come before returnToDashboard(), which goes by whether the list has items.
    recreateDashboardItems();
    // A running flow keeps its own copy of the options.
    if (isRootViewControllerVisible())
        returnToDashboard(false);
}

void P2GSpecialRequestsController::returnToDashboard(bool animated)
{
    // Popping to the root removes the loading screen as well as the steps of a flow.
    if (!dashboardListViewController_->items().empty()) {
        navigationController_->popToRootViewController(animated);
        return;
    }
    // When a refresh ends without bringing any items, the progress message gives way to the static
    // one.
    if (requestsViewModel_->isRefreshingReservationRequestsInfo())
        loadingViewController_->showProgressWithMessage(translatedStringForTag("ios_p2g_special_requests_fetching"));
    else
        loadingViewController_->showStaticMessage(translatedStringForTag("ios_p2g_special_requests_fetching_error"));
    // Replacing the whole stack drops the steps of a flow and keeps the list at the bottom, where
    // a later pop to the root finds it. If the loading screen is on top already, only its message
    // changes.
    if (navigationController_->topViewController() != loadingViewController_)
        navigationController_->setViewControllers({dashboardListViewController_, loadingViewController_}, animated);
}

// List

void P2GSpecialRequestsController::recreateDashboardItems()
{
    // An empty list makes returnToDashboard() show the loading screen.
    if (!reservationRequestsInfo_)
        return dashboardListViewController_->setItems({});
    const Info &info = *reservationRequestsInfo_;
    std::vector<P2GRequestDashboardItem> items;
    // Leaves out an item without a title, which would be a row with no name. The action gets its
    // own copy of the type, because the item itself is moved into the list.
    const auto add = [&](P2GRequestDashboardItem item) {
        item.actionBlock = guarded(this, [this, type = item.type] { choose(type); });
        if (!item.title.isEmpty())
            items.push_back(std::move(item));
    };
    // One row stands for all rooms that offer a choice and takes its title from the first of them.
    // The order of these blocks is the order of the rows.
    if (const auto rooms = info.roomsWithBedConfigurationOptionsAvailable(); !rooms.empty())
        add(itemOfType(BedPreferenceRequestType, rooms.front().bedConfigurationOptions->localizedName));
    if (const auto rooms = info.roomsWithExtraBedAvailable(); !rooms.empty())
        add(itemOfType(ExtraBedRequestType, rooms.front().extraBedOptions->localizedName));
    if (const auto &parking = info.parkingRequestOptions) {
        P2GRequestDashboardItem item = itemOfType(ParkingPlaceRequestType, parking->localizedName);
        // Replaces the subtitle and the status that itemOfType() took from an earlier request. If
        // no reservation is needed, the row counts as approved from the start.
        if (!parking->reservationNeeded) {
            item.subtitle = parking->localizedComments;
            item.status = P2GRequestDashboardItemStatus::Approved;
        }
        add(item);
    }
    if (info.checkinOptions)
        add(itemOfType(CheckinTimeRequestType, info.checkinOptions->localizedName));
    if (info.checkoutOptions)
        add(itemOfType(CheckoutTimeRequestType, info.checkoutOptions->localizedName));
    dashboardListViewController_->setItems(std::move(items));
}

// Needs the reservation info to be set, which recreateDashboardItems() checks before it calls
// this.
P2GRequestDashboardItem P2GSpecialRequestsController::itemOfType(const QString &type, const QString &title) const
{
    P2GRequestDashboardItem item{.type = type, .title = title};
    // Counts rooms, not requests. Two requests for the same room give a size of 1, and the row
    // shows the status of the latest. Requests for two different rooms give 2, and as no single
    // status would fit, the row shows a general note.
    QSet<QString> rooms;
    for (const P2GSubmittedRequestInfo &request : reservationRequestsInfo_->infosForSubmittedRequestsOfType(type))
        rooms += request.roomReservationIdentifiers;
    if ((type == ExtraBedRequestType || type == BedPreferenceRequestType) && rooms.size() > 1) {
        item.subtitle = translatedStringForTag("ios_p2g_ui_multiple_requests_note");
        item.status = P2GRequestDashboardItemStatus::MultipleRequests;
    } else if (const auto *latest = reservationRequestsInfo_->infoForMostRecentSubmittedRequestOfType(type)) {
        item.subtitle = latest->localizedShortStatusDescription;
        item.status = dashboardItemStatus(latest->status);
    }
    return item;
}

// Repeated requests

void P2GSpecialRequestsController::choose(const QString &type)
{
    if (!reservationRequestsInfo_)
        return;
    // The guest sees these requests, and wants another one even if their responses were lost.
    for (const P2GSubmittedRequestInfo &request : reservationRequestsInfo_->infosForSubmittedRequestsOfType(type))
        KeptIDs::instance().forget(request.uuid.toString(QUuid::WithoutBraces).toUpper());
    // With several rooms, the flow asks when the guest has chosen one.
    const auto *request = reservationRequestsInfo_->infoForMostRecentSubmittedRequestOfType(type);
    const auto rooms = roomsToChooseFrom(*reservationRequestsInfo_, type);
    // A request that the guest stopped counts as none, here as in chooseRoom(). One that the
    // property declined still leads to the question.
    if (rooms.size() > 1 || !request || request->status == SubmittedRequestStatus::StoppedByGuest)
        return initiateFlowOfType(type, true);
    const QString loggedType = type == ExtraBedRequestType ? "extra bed"
        : type == BedPreferenceRequestType                 ? "bed config"
                                                           : "other";
    EventLog::skrell("p2g_request_tapped_with_exisiting", {{"type", loggedType}});
    // Searches all rooms of the reservation, since the room of the earlier request may no longer
    // be among those that offer a choice.
    const auto room = std::ranges::find_if(reservationRequestsInfo_->roomReservationInfos, [&](const auto &each) {
        return request->roomReservationIdentifiers.contains(each.identifier);
    });
    // For parking and times `rooms` is empty, so no room is named and the question has no title.
    // The same happens if the earlier request's room isn't part of the reservation any more.
    const bool namesRoom = !rooms.empty() && room != reservationRequestsInfo_->roomReservationInfos.end();
    // The flow appears together with the keyboard.
    askBeforeRepeating(*request, namesRoom ? &*room : nullptr,
                       guarded(this, [=, this] { initiateFlowOfType(type, false); }));
}

// Looks only at requests for the room that the guest picked. After a request for one room, picking
// another room goes ahead without a question.
void P2GSpecialRequestsController::chooseRoom(const QString &type, const P2GRoomReservationInfo &room,
                                              const std::function<void()> &proceed)
{
    // Without the info there is no earlier request to find, so the flow goes on with its own
    // options.
    const auto *request = reservationRequestsInfo_
        ? reservationRequestsInfo_->infoForMostRecentSubmittedRequestOfType(type, room.identifier)
        : nullptr;
    if (!request || request->status == SubmittedRequestStatus::StoppedByGuest)
        proceed();
    else
        askBeforeRepeating(*request, &room, proceed);
}

// Leaves it to the delegate whether and when `proceed` runs. If the delegate is gone, nothing
// happens and no second request is made. The room is only read during this call, so the pointer
// needn't stay valid after it.
void P2GSpecialRequestsController::askBeforeRepeating(const P2GSubmittedRequestInfo &request,
                                                      const P2GRoomReservationInfo *room,
                                                      const std::function<void()> &proceed)
{
    QString title;
    // Joins the room and the status of its earlier request, as in "Twin Room - Pending". Without a
    // room the title stays empty.
    if (room) {
        const QString last = room->localizedName + " - " + request.localizedShortStatusDescription;
        title = request.type == ExtraBedRequestType ? localizedIosP2gRerequestDisclaimer(last)
                                                    : localizedIosP2gRerequestDisclaimerSameBedConfiguration(last);
    }
    // The request is part of the stored info, which may be replaced before the guest answers. A
    // delegate that needs it later has to copy it.
    if (delegate_)
        delegate_->specialRequestsControllerSpecialRequestAlreadySubmitted(request, title, proceed);
}

// Flows

void P2GSpecialRequestsController::initiateFlowOfType(const QString &type, bool animated)
{
    // The options may have changed while the guest was asked.
    if (!reservationRequestsInfo_ || !isRootViewControllerVisible())
        return;
    const auto &parking = reservationRequestsInfo_->parkingRequestOptions;
    // Ends with a notice instead of a flow, so no request is created.
    if (type == ParkingPlaceRequestType && parking && !parking->reservationNeeded) {
        if (delegate_)
            delegate_->specialRequestsControllerDidChooseRequestWithoutReservationNeeded(
                translatedStringForTag("ios_p2g_no_reservation_needed"));
        return;
    }
    const auto flow = flowOfType(type);
    if (!flow)
        return;
    // Keeps the flow alive after this method returns, as its steps refer to it without owning it.
    // The handlers don't reset this member when a flow ends, because they belong to the flow and
    // are still running at that moment. The next flow replaces it.
    currentFlowCoordinator_ = flow;
    flow->start(animated);
}

std::shared_ptr<P2GRequestFlowCoordinator> P2GSpecialRequestsController::flowOfType(const QString &type)
{
    using TimeFlow = P2GRequestCheckInOutTimeFlowCoordinator;
    const Info &info = *reservationRequestsInfo_;
    // The reservation is looked up by the identifier of the thread. If it isn't stored, the time
    // flows get a default policy and can still run.
    const auto resvana =
        AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(threadViewModel_->threadIdentifier());
    if (type == CheckinTimeRequestType && info.checkinOptions)
        return std::make_shared<TimeFlow>(TimeFlow::Mode::CheckIn, *info.checkinOptions,
                                          resvana ? checkinTimePolicy(*resvana) : P2GHotelTimePolicy(),
                                          navigationController_, handlersForType(type));
    if (type == CheckoutTimeRequestType && info.checkoutOptions)
        return std::make_shared<TimeFlow>(TimeFlow::Mode::CheckOut, *info.checkoutOptions,
                                          resvana ? checkoutTimePolicy(*resvana) : P2GHotelTimePolicy(),
                                          navigationController_, handlersForType(type));
    if (type == ParkingPlaceRequestType && info.parkingRequestOptions)
        return std::make_shared<P2GRequestParkingFlowCoordinator>(*info.parkingRequestOptions, navigationController_,
                                                                  handlersForType(type));
    // The bed flows get the whole info, because their options belong to the rooms and not to the
    // reservation.
    if (type == BedPreferenceRequestType)
        return std::make_shared<P2GRequestBedConfigurationFlowCoordinator>(info, navigationController_,
                                                                           handlersForType(type));
    if (type == ExtraBedRequestType)
        return std::make_shared<P2GRequestExtraBedFlowCoordinator>(info, navigationController_, handlersForType(type));
    return nullptr;
}

P2GRequestFlowHandlers P2GSpecialRequestsController::handlersForType(const QString &type)
{
    // Copies the type, since the handlers outlive the reference passed in.
    const auto finish = [this, type](const QVariantMap &arguments, const QString &roomReservationIdentifier) {
        // Comes before the call to the delegate. If that call changes the requests,
        // requestsChanged() can update the screen, which it leaves alone while a step is showing.
        returnToDashboard(true);
        if (delegate_)
            delegate_->specialRequestsControllerCreatedSpecialRequest(
                std::make_shared<P2GLocalSpecialRequest>(type, arguments), roomReservationIdentifier);
    };
    return {.cancel = guarded(this, [this] { returnToDashboard(true); }),
            .finish = guarded(this, finish),
            .shouldChooseRoom = guarded(
                this, [this, type](const auto &room, const auto &proceed) { chooseRoom(type, room, proceed); })};
}
