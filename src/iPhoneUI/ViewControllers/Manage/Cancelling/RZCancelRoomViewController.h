#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Cancels one room of a reservation that has several.
class RZCancelRoomViewController : public ReservationChangeScreen
{
public:
    RZCancelRoomViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                               std::shared_ptr<const RZRoomReservation> room, std::function<void()> didCancelRoom);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    void askToConfirm();
    void cancelRoom();
    void showCancelled();

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::shared_ptr<const RZRoomReservation> room_;
    const std::function<void()> didCancelRoom_;
    bool changeHasBeenConfirmed_ = false;
};
