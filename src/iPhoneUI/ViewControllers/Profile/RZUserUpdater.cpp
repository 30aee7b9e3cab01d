#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"

RZUserUpdater::RZUserUpdater()
    : languageChanges_(NotificationCenter::observe(RZLanguageChange, [this](const auto &) { userChanged(); }))
{
}

void RZUserUpdater::setUser(std::shared_ptr<RZUserProfileData> user)
{
    if (user == user_)
        return;
    user_ = std::move(user);
    valueChanges_ = user_ ? user_->observe("edited", [this] { userChanged(); }) : Subscription();
    userChanged();
}
