#include "Core/Support/Identity/UserChange.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"

UserChange::UserChange(std::function<void()> forget)
    : forget_(std::move(forget)), userID_(RequestIdentity::current().userID),
      sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) {
          if (reason == AccountSession::End::TokenExpired)
              return;
          userID_ = 0;
          forget_();
      })),
      profileChanges_(
          NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { profileChanged(); }))
{
}

void UserChange::profileChanged()
{
    const qint64 current = RequestIdentity::current().userID;
    if (current == 0 || current == userID_)
        return;
    if (std::exchange(userID_, current) != 0)
        forget_();
}
