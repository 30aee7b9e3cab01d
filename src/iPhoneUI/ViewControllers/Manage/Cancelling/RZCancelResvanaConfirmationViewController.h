#pragma once

#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationScreen.h"

// Lists the fees once more and cancels the reservation. With one room there is nothing to add up, so it cancels as
// soon as it appears.
class RZCancelResvanaConfirmationViewController : public CancellationScreen
{
public:
    RZCancelResvanaConfirmationViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                              std::function<void()> didCancelResvana);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    std::vector<Section> makeSections() override;
    bool showsFees() const override { return showsFees_; }
    void showFees();
    void cancelResvana();
    void showCancelled() override;
    void handleFailure(const Error &error);

    const std::function<void()> didCancelResvana_;
    bool showsFees_ = false;
    bool hasStarted_ = false; // to cancel as soon as it appeared
};
