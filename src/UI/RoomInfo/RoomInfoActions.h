#pragma once

#include "Platform/Foundation/Object.h"
#include "UI/Navigation/Routes/RoomRoutes.h"

// What the controls of the room information screen do.
class RoomInfoActions : public Object
{
public:
    // The screen owns this object and `subject`, whose room it keeps up to date.
    RoomInfoActions(UIViewController &screen, const RoomInfoRoute &subject) : screen_(screen), subject_(subject) {}

    // The room is added to a reservation whose form is already open.
    bool addingRooms() const;
    // False for an offer that is withdrawn or has no room left.
    bool canReserve() const;

    // The footer's button, which keeps the selection.
    void actionBook();
    // The reserve row's button. On a phone it replaces the selection by one room.
    void directBookButtonTapped();
    void actionPicturesFromIndex(int index);
    void actionBestPrice();

private:
    void addRoom();
    bool openInstantReservation();
    void proceedOnTablet();
    void askToBookThisRoom();
    void startForm();

    UIViewController &screen_;
    const RoomInfoRoute &subject_;
};
