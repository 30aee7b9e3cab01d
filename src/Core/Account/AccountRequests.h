#pragma once

#include "Core/Account/AccountError.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

// An experiment chooses between the request configurations and the legacy client.
enum class AccountClient { Configuration, Legacy };
AccountClient clientForCreateAccount();
AccountClient clientForResetPassword();

struct CreateAccountResponse
{
    enum Outcome { Created, AlreadyExists, Failed };

    Outcome outcome = Failed;
    Error error = {};               // set unless Created
    bool hasCodeInResponse = false; // the server refused in an otherwise successful response
    // The analytics action for an attempt of the legacy client whose loading sheet was closed.
    QString cancellationAction = {};
};

// Doesn't sign in. On success the address becomes the profile service's default.
RequestHandle createAccount(const QString &email, const QString &password, AccountClient client,
                            std::function<void(const CreateAccountResponse &)> completion);

struct ResetPasswordResponse
{
    // Refused: the response has an "error". Failed and TooManyCalls: the call failed.
    enum Outcome { Requested, Refused, TooManyCalls, Failed };

    Outcome outcome = Failed;
    Error error = {};
    // A translation tag. Empty on success.
    QString reason = {};
};

RequestHandle resetPassword(const QString &email, AccountClient client,
                            std::function<void(const ResetPasswordResponse &)> completion);
