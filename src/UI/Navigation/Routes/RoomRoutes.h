#pragma once

#include "Platform/Foundation/Weak.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/SharedScreen.h"

class Hotel;
class RZReservationFlowTrackingContext;
class RZRoomBlock;
class Resvana;

// Told by a modal room list why it closes.
class ModalRoomSelectionDelegate
{
public:
    virtual ~ModalRoomSelectionDelegate() = default;
    virtual void roomSelectionControllerWillCancel() = 0;
    virtual void roomSelectionControllerDidAddRoom() = 0;
};

// Takes over the reserve button of the room information screen.
class RoomInfoResvanaActionsDelegate
{
public:
    virtual ~RoomInfoResvanaActionsDelegate() = default;
    // The room is added to a reservation whose form is already open.
    virtual bool addingRooms() const = 0;
    virtual void roomInfoViewControllerWantsToAddRoom(const RZRoomBlock &room) = 0;
    // On tablets, after the room has been selected.
    virtual void roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &) {}
};

// The property's rooms that are available for the current stay.
struct AvailabilityRoute
{
    std::shared_ptr<Hotel> hotel;
    bool asRoomsOnlyModal = false; // presented in its own navigation controller instead of pushed
    std::vector<std::shared_ptr<const RZRoomBlock>> roomsToDisplay = {}; // all if empty
    Weak<ModalRoomSelectionDelegate> modalRoomSelectionDelegate = {};
    std::shared_ptr<RZReservationFlowTrackingContext> trackingContext = {};
};

// The details of one offer.
struct RoomInfoRoute
{
    std::shared_ptr<Resvana> stay;
    std::shared_ptr<const RZRoomBlock> room;
    std::shared_ptr<RZReservationFlowTrackingContext> trackingContext = {};
    Weak<RoomInfoResvanaActionsDelegate> resvanaActionsDelegate = {};
    std::shared_ptr<const Hotel> hotel = {}; // for the row of member benefits
};

// A base of the screens from which the form opens, by which it tracks where the user goes back to.
class RoomChoosingScreen : public SharedScreen
{
public:
    // Otherwise it shows one offer.
    virtual bool isRoomList() const = 0;
};

// A base of the reservation form's screens, by which other screens recognise them in a navigation stack.
class ReservationFormScreen
{
public:
    virtual ~ReservationFormScreen() = default;
};
