#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscription.h"

// Asks for the fingerprint or the password before a reservation, if the user has turned that on.
class SecureResvanaConfirmation : public Object
{
public:
    using Completion = std::function<void(bool isConfirmed)>;

    // Without protection, completes at once. Destroying the object drops the completion.
    void processSecureResvana(Completion completion);
    bool isAsking() const { return bool(completion_); }

private:
    void authenticateTouchIDIfAvailable();
    void authenticateTouchID();
    void touchIDDidFinish(bool isMatch);
    void authenticatePassword(const QString &prompt);
    void checkPassword(const QString &password, bool isCancelled);
    void finish(bool isConfirmed);

    Completion completion_;
    Subscription reader_;
};
