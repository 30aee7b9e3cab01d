/*
 * Gathers what the room list's buttons do behind one delegate interface for rows and one for the
 * room page, plus direct calls for the list's own controls. It keeps no selection itself but
 * changes the current stay.
 */
#pragma once

#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Rooms/Row/RZRoomCellDelegate.h"

#include "Platform/Foundation/Object.h"

class UIViewController;

// Changes the selection for the room list, and opens the screens that follow it.
class RoomListActions : public Object, public RZRoomCellDelegate, public RoomInfoResvanaActionsDelegate
{
public:
    RoomListActions(UIViewController &list, const AvailabilityRoute &route);

    void actionBook();
    void bookRecommended();
    void openRoomInfo(const std::shared_ptr<const RZRoomBlock> &room);
    void closeButtonTapped();

    void roomCellPlusButtonTappedForRoom(const RZRoomBlock &room) override;
    void roomCellMinusButtonTappedForRoom(const RZRoomBlock &room) override;
    void roomCellSetRoomInCurrentResvana(const RZRoomBlock &room) override;
    void roomCellAddRoomInCurrentResvana(const RZRoomBlock &room) override;

    // The modal flag doubles as the mode of the rows. RoomListDataSource also uses it to leave out
    // headers and the recommendation.
    bool addingRooms() const override { return isModal_; }
    void roomInfoViewControllerWantsToAddRoom(const RZRoomBlock &room) override;

private:
    void addRoomInCurrentResvana(const RZRoomBlock &room);
    void proceed();

    // A plain reference, since the list owns these actions and a shared pointer back would form a
    // cycle. The list must outlive every call made here.
    UIViewController &list_;
    const std::shared_ptr<Resvana> stay_;
    const bool isModal_;
    const Weak<ModalRoomSelectionDelegate> modalDelegate_;
    const std::shared_ptr<RZReservationFlowTrackingContext> tracking_;
};
