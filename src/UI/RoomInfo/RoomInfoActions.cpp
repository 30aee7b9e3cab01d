/*
 * Carries out the room screen's commands: reserving the offer, opening its photos and showing the
 * best price page. Reserving splits by device and by selection. A tablet hands over to the
 * delegate or opens the form. A phone's reserve row first makes this offer the whole selection and
 * tries an instant reservation, then falls back on the same path as the footer button. The
 * reservation and tracking context come from the route and are shared with the screens opened
 * here, so selection and tracking are set before those screens open.
 */
#include "UI/RoomInfo/RoomInfoActions.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/Presentation/Web/WebPages.h"
#include "UI/RoomInfo/RoomInfoPresentation.h"
#include "UI/Rooms/ReservationHandOff.h"
#include "UI/Rooms/RoomImages.h"

static constexpr auto roomPageOrigin = RZReservationFlowTrackingContext::Origin::RoomPage;
static constexpr std::string_view reservedFromRoomPageGoal = "mobile_resvana_from_room_page";

bool RoomInfoActions::addingRooms() const
{
    return subject_.resvanaActionsDelegate && subject_.resvanaActionsDelegate->addingRooms();
}

bool RoomInfoActions::canReserve() const
{
    const Resvana &stay = *subject_.stay;
    const RZRoomBlock &room = *subject_.room;
    // The offer is looked up by its block id in the reservation's current hotel, since the room
    // held by the screen may no longer be on offer.
    if (!roomBlockWithId(orEmpty(stay.hotel()), room.blockId))
        return false;
    if (addingRooms())
        return canAddRoom(stay, room);
    // An offer already selected can be reserved even if no further room can be added.
    if (Device::isTablet())
        return stay.bookedCountForRoom(room) > 0 || canAddRoom(stay, room);
    return !room.incrementalPrice.empty();
}

// Reserving

void RoomInfoActions::actionBook()
{
    trackPredefinedGoal(reservedFromRoomPageGoal);
    trackRoomInfoGoal(RoomInfoGoal::Reserved);
    if (Device::isTablet())
        return proceedOnTablet();

    const bool isSelected = subject_.stay->bookedCountForRoom(*subject_.room) > 0;
    // Counts the selected offers apart from this one. With two selected including this, 2 > 1
    // holds and the user is sent back to review them; with just this one, 1 > 1 fails and the form
    // opens.
    const bool hasOtherOffers = subject_.stay->roomBlocks().size() > (isSelected ? 1 : 0);
    if (hasOtherOffers) {
        showMessage(translatedStringForTag("review_rooms_message"), translatedStringForTag("review_rooms_title"));
        navigationController(screen_)->popViewController(true);
    } else if (isSelected) {
        startForm();
    } else {
        askToBookThisRoom();
    }
}

void RoomInfoActions::directBookButtonTapped()
{
    if (Device::isTablet())
        return actionBook();
    // A reservation with an open form gets the room through the delegate, so its selection must
    // not be replaced below. The delegate is known to exist here, because addingRooms() is false
    // without one.
    if (addingRooms())
        return subject_.resvanaActionsDelegate->roomInfoViewControllerWantsToAddRoom(*subject_.room);
    // A second tap must not reset the selection under the screen that the first one opened.
    if (!canPushViewController(screen_) || !selectOnly(*subject_.stay, *subject_.room))
        return;
    // The goal is tracked here for an instant reservation alone, because actionBook tracks it
    // itself. After selectOnly, actionBook finds this offer as the sole selection and goes on to
    // the form.
    if (openInstantReservation())
        trackPredefinedGoal(reservedFromRoomPageGoal);
    else
        actionBook();
}

bool RoomInfoActions::openInstantReservation()
{
    // Captures the stay and tracking context instead of this, so the form can be opened later from
    // whichever controller is then on top, without relying on this object.
    const auto openForm = [stay = subject_.stay, tracking = subject_.trackingContext](UIViewController &top) {
        trackCustomGoal(3, bookInstantlyExperiment);
        showRegularBookProcess(top, stay, tracking, roomPageOrigin);
    };
    subject_.trackingContext->setReservedFrom(roomPageOrigin);
    return open(screen_, InstantReservationRoute{subject_.stay, subject_.trackingContext, openForm});
}

void RoomInfoActions::proceedOnTablet()
{
    const auto room = subject_.room; // the delegate may close this screen
    // Adds a room just when none is selected, so a count of 2 chosen earlier stays 2.
    if (subject_.stay->bookedCountForRoom(*room) == 0)
        addRoom();
    if (subject_.resvanaActionsDelegate)
        subject_.resvanaActionsDelegate->roomInfoViewControllerWantsProceedToResvana(*room);
    else
        startForm();
}

void RoomInfoActions::askToBookThisRoom()
{
    const auto answered = [this](int button) {
        // The question may stay open for a while, so the offer is checked again before it is
        // added.
        if (button != 1 || !canReserve())
            return;
        addRoom();
        // Must follow addRoom, which writes its own value for a tap on plus. The actionBook call
        // then finds the offer selected and can move on to the form.
        subject_.stay->trackingParameters.roomSelectedVia = "book now button on room page";
        actionBook();
    };
    // The handler holds a bare this, hence the guard: the screen may close before the answer
    // comes.
    showMessage(translatedStringForTag("book_this_room_message"), translatedStringForTag("book_this_room_title"),
                translatedStringForTag("no"), {translatedStringForTag("yes_proceed")}, guarded(this, answered));
}

void RoomInfoActions::addRoom()
{
    subject_.stay->incrementBookedCountForRoom(*subject_.room);
    subject_.trackingContext->markRoomSelected(*subject_.room, roomPageOrigin);
    subject_.stay->trackingParameters.roomSelectedVia = "+ button on room screen";
}

void RoomInfoActions::startForm()
{
    showRegularBookProcess(screen_, subject_.stay, subject_.trackingContext, roomPageOrigin);
}

// Other screens

void RoomInfoActions::actionPicturesFromIndex(int index)
{
    GalleryRoute gallery{.images = imagesForRoomBlock(*subject_.room), .fullScreen = true};
    if (gallery.images.empty()) {
        // No images while offline gets an explanation; online, the tap does nothing.
        if (!ApplicationServices::shared().online())
            showNoInternetMessage();
        return;
    }
    // An index out of range still opens the gallery, just without a chosen image. With 4 images, 3
    // is accepted, while 4 and -1 are not. The sign is tested first because the cast would turn -1
    // into a huge number.
    if (index >= 0 && size_t(index) < gallery.images.size())
        gallery.selectedImage = gallery.images[size_t(index)];
    trackRoomInfoGoal(RoomInfoGoal::OpenedGallery);

    if (!RZModalPresentationViewController::isViewControllerContainedInModalPresentation(screen_)) {
        open(screen_, gallery);
        return;
    }
    // Inside a modal panel the gallery has to open from the screen below, after the panel is gone.
    // The route is captured by value because this object may disappear with the panel; with no
    // screen below, nothing opens.
    RZModalPresentationViewController::dismissViewController(screen_, false, [gallery](const auto &below) {
        if (below)
            open(*below->topViewController(), gallery);
    });
}

void RoomInfoActions::actionBestPrice()
{
    pushWebPage(screen_, RZBestPriceGuarantee::bestPriceUrl(), "actionBestPrice");
}
