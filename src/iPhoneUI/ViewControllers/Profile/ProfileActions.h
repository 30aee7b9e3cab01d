#pragma once

#include "UI/Navigation/Routes/AccountRoutes.h"

class UINavigationController;

// What both the phone's and the tablet's profile screen let the user do with the account.
class ProfileActions : public Object
{
public:
    ProfileActions(UIViewController &screen, Weak<RZUserProfileSignoutDelegate> delegate);

    void setDisableSearchFromLumaroIntroduction(bool disable) { disableSearchFromLumaroIntroduction_ = disable; }

    // Asks first.
    void signOut();
    // Does nothing unless the user is a member.
    void showLumaroInformation();
    void connectFacebook();
    // Asks first, and then for a password if the account has none.
    void disconnectFacebook();

private:
    void doDisconnectFacebook();
    void doDisconnectFacebookWithPassword(const QString &password);
    void showDisconnectFinishedWithEmail(UINavigationController &navigation, const QString &email);

    UIViewController &screen_;
    const Weak<RZUserProfileSignoutDelegate> delegate_;
    bool disableSearchFromLumaroIntroduction_ = false;
};
