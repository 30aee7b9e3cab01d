/*
 * Declares the screen that cancels one room, with the fee confirmed in its question kept for the
 * rows shown afterwards.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationScreen.h"

class RKActionSheet;

// Cancels one room of a reservation that has several.
class RZCancelRoomViewController : public CancellationScreen
{
public:
    RZCancelRoomViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                               std::shared_ptr<const RZRoomReservation> room, std::function<void()> didCancelRoom);

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;

private:
    std::vector<Section> makeSections() override;
    bool showsFees() const override { return !changeHasBeenConfirmed_; }
    void didLoadFees() override;
    void askToConfirm();
    void cancelRoom(double confirmedFee);
    void showCancelled() override;

    const std::shared_ptr<const RZRoomReservation> room_;
    // Called without a test for empty, so it has to be given.
    const std::function<void()> didCancelRoom_;
    // The fee agreed to in the question; 0 until cancelRoom runs.
    double chargedFee_ = 0;
    bool changeHasBeenConfirmed_ = false;
    // Empty until askToConfirm; expires with the sheet.
    std::weak_ptr<RKActionSheet> question_;
};
