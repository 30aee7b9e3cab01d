#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Lists the fees once more and cancels the reservation. With one room there is nothing to add up, so it cancels as
// soon as it appears.
class RZCancelResvanaConfirmationViewController : public ReservationChangeScreen
{
public:
    RZCancelResvanaConfirmationViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                              std::function<void()> didCancelResvana);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    std::vector<Section> makeSections() override;
    void showFees();
    void cancelResvana();
    void handleFailure(const Error &error);

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::function<void()> didCancelResvana_;
    const std::vector<std::shared_ptr<RZRoomReservation>> rooms_;
    bool showsFees_ = false;
};
