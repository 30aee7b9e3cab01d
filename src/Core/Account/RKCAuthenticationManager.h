#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>

enum class AuthenticationMethod { Email, Facebook, Google, WeChat };

// Chooses the sign-in methods for the user's market and runs them. Main thread only.
class RKCAuthenticationManager
{
public:
    // Runs once. LoginError::Cancelled needs no message.
    using Completion = std::function<void(const Error &)>;
    // Runs when the other service has returned a token, before the request to our server.
    using TokenAcquired = std::function<void()>;
    struct Credentials
    {
        QString email;
        QString password;
    };

    static bool isMainlandChinaDetected();
    static QList<AuthenticationMethod> availableAuthenticationMethods();
    static bool isMethodAvailable(AuthenticationMethod method);

    // Google is run by the sign-in screen, and fails here with LoginError::MethodUnavailable.
    static void authenticateWithMethod(AuthenticationMethod method, const Credentials &credentials,
                                       TokenAcquired tokenAcquired, Completion completion);
    static void authenticateWithEmail(const QString &email, const QString &password, Completion completion);

private:
    static void authenticateWithFacebook(TokenAcquired tokenAcquired, Completion completion);
    static void authenticateWithWeChat(TokenAcquired tokenAcquired, Completion completion);
};
