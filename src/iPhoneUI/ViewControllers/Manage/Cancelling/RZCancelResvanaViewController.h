#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Posted when the user leaves a cancelled reservation. A popover that shows it closes.
inline const QString RZRemovePopOverNote = QStringLiteral("RZRemovePopOverNote");

// Shows each room's cancellation policy and fee, and afterwards that the reservation is cancelled.
class RZCancelResvanaViewController : public ReservationChangeScreen
{
public:
    RZCancelResvanaViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                  std::function<void()> didCancelResvana);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    void askToConfirm();
    void showCancelled();
    void popViewForCancellation();

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::function<void()> didCancelResvana_;
    std::vector<std::shared_ptr<RZRoomReservation>> rooms_; // those left to cancel
};
