/*
 * Remembers the last user's ID and calls forget_ when a session ends other than by expiry, or when
 * update() finds a different user.
 */
#include "Core/Support/Identity/LastUser.h"

#include "Core/Support/Identity/RequestIdentity.h"

LastUser::LastUser(std::function<void()> forget)
    : forget_(std::move(forget)), userID_(RequestIdentity::current().userID),
      sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) {
          if (reason == AccountSession::End::TokenExpired)
              return;
          userID_ = 0;
          forget_();
      }))
{
}

void LastUser::update()
{
    const qint64 current = RequestIdentity::current().userID;
    if (current == 0 || current == userID_)
        return;
    // After user 7's session expires, 7 stays stored, so only another ID calls forget_.
    if (std::exchange(userID_, current) != 0)
        forget_();
}
