#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"

// Follows the reservation that was made last, and asks the server what can be changed about it.
class RZHelpCenterLatestResvanaDataSource : public Object
{
public:
    // `changed` also runs when the server has answered.
    explicit RZHelpCenterLatestResvanaDataSource(std::function<void()> changed);

    // Null without a reservation.
    const std::shared_ptr<RZRemoteResvanaManager> &manager() const { return manager_; }
    std::shared_ptr<RZCompletedResvana> resvana() const { return manager_ ? manager_->resvana() : nullptr; }
    bool areOptionsBeingLoaded() const { return optionsBeingLoaded_; }

    // Asks again if the last request failed.
    void retry();

private:
    void storeChanged();
    void updateReservationChangeInfo();

    const std::function<void()> changed_;
    std::shared_ptr<RZRemoteResvanaManager> manager_;
    bool optionsBeingLoaded_ = false;
    bool didFail_ = false;
    Subscription storeChanges_, dayChanges_, connectionChanges_;
};
