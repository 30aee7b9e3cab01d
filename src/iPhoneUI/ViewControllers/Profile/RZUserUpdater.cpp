/*
 * Moves the subscription from the old editor to the new one and refreshes the view.
 */
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

void RZUserUpdater::setUser(std::shared_ptr<RZUserProfileData> user)
{
    if (user == user_)
        return;
    user_ = std::move(user);
    valueChanges_ = user_ ? user_->observe("edited", [this] { userChanged(); }) : Subscription();
    userChanged();
}
