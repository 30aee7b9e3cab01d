/*
 * Declares a change screen for one room, whose rows come from the overridden makeSections and
 * whose screenFor turns a RoomRequestType into a view controller.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestSelectionViewController.h"

// Lists the kinds of request that the property takes for one room.
class RZSpecialRequestsForRoomViewController : public ReservationChangeScreen
{
public:
    RZSpecialRequestsForRoomViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                           std::shared_ptr<const RZRoomReservation> room, RZSpecialRequestsInfo info,
                                           ReservationChangeInfo changeInfo);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

private:
    std::vector<Section> makeSections() override;
    std::shared_ptr<UIViewController> screenFor(RoomRequestType type) const;

    // The three fields are const, so the screen keeps what it was constructed with; another room
    // needs a new screen.
    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const RZSpecialRequestSelectionViewController::Context context_;
    const ReservationChangeInfo changeInfo_;
};
