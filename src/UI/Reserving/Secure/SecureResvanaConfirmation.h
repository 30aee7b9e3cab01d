#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"

class UIAlertController;

// Asks for the fingerprint or the password before a reservation, if the user has turned that on.
class SecureResvanaConfirmation : public Object
{
public:
    using Completion = std::function<void(bool isConfirmed)>;

    // Closes the question, and drops the completion.
    ~SecureResvanaConfirmation() override;

    // Without protection, completes at once.
    void processSecureResvana(Completion completion);
    bool isAsking() const { return bool(completion_); }

private:
    void ask(const std::shared_ptr<UIAlertController> &question);
    void authenticateTouchIDIfAvailable();
    void authenticateTouchID();
    void touchIDDidFinish(bool isMatch);
    void authenticatePassword(const QString &prompt);
    void checkPassword(const QString &password, bool isCancelled);
    void finish(bool isConfirmed);

    Completion completion_;
    Subscription reader_;
    Weak<UIAlertController> question_;
};
