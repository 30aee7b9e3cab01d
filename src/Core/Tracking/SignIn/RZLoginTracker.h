#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QDateTime>
#include <QStringList>
#include <list>

enum class EmailLoginResult { Success, AuthenticationFailed, UnknownError };
enum class FacebookLoginResult {
    Success,
    NoToken,
    CancelledAtPassword,
    RequestedPasswordReset,
    FirstCallFailed,
    WrongPassword,
    SecondCallFailed,
};
enum class ResetPasswordResult { Success, TooManyCalls, UnknownError };
enum class CreateAccountResult { Success, NoInternet, InvalidEmail, InvalidPassword, AlreadyExists, UnknownError };

// Reports the sign-in funnel: the result of each operation, and whether a password reset or a new account is followed
// by a sign-in within an hour, even across a restart. Main thread only.
class RZLoginTracker
{
public:
    static RZLoginTracker &tracker();

    void emailLoginOperationFinished(EmailLoginResult result);
    void facebookLoginOperationFinished(FacebookLoginResult result);
    void resetPasswordOperationFinished(ResetPasswordResult result);
    void createAccountOperationFinished(CreateAccountResult result);

private:
    struct Watch
    {
        QString event;
        QDateTime startTime;
        Subscription timer;
    };

    RZLoginTracker();
    RZLoginTracker(const RZLoginTracker &) = delete;

    void scheduleDropOff(const QString &event);
    void watch(const QString &event, const QDateTime &startTime);
    void processSuccessfulLogin();
    void save() const;

    std::list<Watch> dropoffs_; // a list, because each timer holds its element's iterator
};
