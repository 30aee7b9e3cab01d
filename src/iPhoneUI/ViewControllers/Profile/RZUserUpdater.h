#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"

// A base of the views that show or edit the profile.
class RZUserUpdater
{
public:
    virtual ~RZUserUpdater() = default;

    const std::shared_ptr<RZUserProfileData> &user() const { return user_; }
    // Null while signed out. Does nothing for the same editor.
    void setUser(std::shared_ptr<RZUserProfileData> user);
    // Called for a new editor, after every change of its values, and after a change of language.
    virtual void userChanged() = 0;

protected:
    // With the pending changes. Empty without an editor.
    const RZUserProfile &profile() const { return user_ ? *user_->edited() : orEmpty<RZUserProfile>(nullptr); }

private:
    std::shared_ptr<RZUserProfileData> user_;
    Subscription valueChanges_;
};
