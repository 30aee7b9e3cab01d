/*
 * Declares the first of the two screens for cancelling a whole reservation; one flag,
 * isCancelled_, moves it from listing fees per room to reporting the outcome.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationScreen.h"

// Shows each room's cancellation policy and fee, and afterwards that the reservation is cancelled.
class RZCancelResvanaViewController : public CancellationScreen
{
public:
    RZCancelResvanaViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                  std::function<void()> didCancelResvana);

    void viewDidLoad() override;
    bool accessibilityPerformEscape() override;

private:
    std::vector<Section> makeSections() override;
    bool showsFees() const override { return !isCancelled_; }
    void didLoadFees() override;
    void showExplanation();
    void askToConfirm();
    void showCancelled() override;
    void popViewForCancellation();

    // May be empty; called at the end of showCancelled.
    const std::function<void()> didCancelResvana_;
    // Set in showCancelled and not reset.
    bool isCancelled_ = false;
};
