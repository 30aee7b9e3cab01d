#pragma once

class Error;

// How the email screen reports to the first sign-in screen.
class RKCSignInRouterDelegate
{
public:
    virtual ~RKCSignInRouterDelegate() = default;
    virtual void loginSucceeded() = 0;
    virtual void loginFailed(const Error &error) = 0;
    virtual void callCallbackOnDismiss() = 0;
};
