/*
 * Asks the user to confirm a reservation by fingerprint or password and reports a single yes or
 * no. processSecureResvana() stores the completion and picks the method, and the paths meet again
 * in finish(). Without a usable reader the password is asked instead, and a wrong password is
 * asked for again until it's right or the user cancels. reader_ holds the current reader request,
 * and question_ points to the alert shown last.
 */
#include "UI/Reserving/Secure/SecureResvanaConfirmation.h"

#include "Core/Account/SecureResvanas.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Biometrics/FingerprintReader.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Reserving/Secure/SecureResvanaEvents.h"

static QString confirmationPrompt()
{
    return translatedStringForTag("ios_secure_resvanas_confirm_title");
}

static QString confirmationCaption()
{
    return translatedStringForTag("ios_secure_resvanas_confirm_password_message");
}

SecureResvanaConfirmation::~SecureResvanaConfirmation()
{
    if (question_)
        question_->dismissViewController(false);
}

void SecureResvanaConfirmation::ask(const std::shared_ptr<UIAlertController> &question)
{
    question_ = question;
    show(question);
}

void SecureResvanaConfirmation::processSecureResvana(Completion completion)
{
    using enum SecureResvanas::Method;
    completion_ = std::move(completion);
    // When protection can't be used, a stored method is ignored and the reservation counts as
    // confirmed.
    switch (SecureResvanas::canUseSecureResvanas() ? SecureResvanas::method() : None) {
    case None: return finish(true);
    case TouchID: return authenticateTouchIDIfAvailable();
    case Password:
        trackSecureResvanaEvent("secure_resvanas_attempt_verify_password");
        return authenticatePassword(confirmationPrompt());
    }
}

void SecureResvanaConfirmation::authenticateTouchIDIfAvailable()
{
    // The callback captures plain this, so it relies on reader_ ending the request together with
    // this object.
    reader_ = FingerprintReader::shared().checkAvailability([this](bool isAvailable) {
        if (isAvailable)
            return authenticateTouchID();
        trackSecureResvanaEvent("secure_resvanas_attempt_verify_touchid_fallback");
        authenticatePassword(confirmationPrompt());
    });
}

void SecureResvanaConfirmation::authenticateTouchID()
{
    trackSecureResvanaEvent("secure_resvanas_attempt_verify_touchid");
    // The alert's only button cancels, which counts as a failed match.
    const auto prompt =
        alertWithMessage(confirmationCaption(), translatedStringForTag("touch_fingerprint_reader"),
                         translatedStringForTag("cancel"), {}, guarded(this, [this](int) { touchIDDidFinish(false); }));
    ask(prompt);
    reader_ = FingerprintReader::shared().verify([this, prompt](bool isMatch) {
        prompt->dismissViewController(true);
        touchIDDidFinish(isMatch);
    });
}

void SecureResvanaConfirmation::touchIDDidFinish(bool isMatch)
{
    // Lets go of the reader before the completion runs, also when the user cancelled while it was
    // still waiting for a finger.
    reader_ = {};
    // The setting is read again here, so a match doesn't count if Touch ID has been turned off
    // since the question opened.
    const bool isConfirmed = isMatch && SecureResvanas::isTouchIDEnabled();
    trackSecureResvanaEvent("secure_resvanas_verify_touchid", isConfirmed);
    finish(isConfirmed);
}

void SecureResvanaConfirmation::authenticatePassword(const QString &prompt)
{
    ask(passwordInputWithMessage(
        confirmationCaption(), prompt, translatedStringForTag("confirm"),
        guarded(this, [this](const QString &text, bool isCancelled) { checkPassword(text, isCancelled); })));
}

void SecureResvanaConfirmation::checkPassword(const QString &password, bool isCancelled)
{
    // Cancelling is tested first, so text typed before it is never checked. The event's value is 1
    // for a correct password and 0 for a cancellation.
    if (isCancelled || SecureResvanas::isPasswordCorrect(password)) {
        trackSecureResvanaEvent("secure_resvanas_verify_password", !isCancelled);
        return finish(!isCancelled);
    }
    // The value tells a wrong password (1) from an empty one (0).
    trackSecureResvanaEvent("secure_resvanas_verify_password_incorrect", !password.isEmpty());
    authenticatePassword(translatedStringForTag("ios_secure_resvanas_incorrect_password_title"));
}

void SecureResvanaConfirmation::finish(bool isConfirmed)
{
    // The member is emptied before the call, so isAsking() is already false inside the completion.
    // SubmissionFlow depends on that: it would otherwise find itself busy and send nothing. A
    // second finish() does nothing.
    if (const Completion completion = std::exchange(completion_, nullptr))
        completion(isConfirmed);
}
