/*
 * Sends the form's three requests and turns the answers into alerts, focus changes and tracking
 * events. Each perform method shows a loading sheet and passes on a callback that hides it before
 * dealing with the answer. They differ in what happens once the user has left the form: a sign-in
 * still reports to the router, account creation keeps the screen alive, and the answer to a reset
 * is dropped. For the first two, a CancellationTracker records what became of a request whose
 * sheet was closed.
 */
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInViewController.h"

#include "Core/Account/RKCAuthenticationManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/SignIn/RZLoginTracker.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Clock.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/PaddedTextField.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"

namespace {

const QString postErrorCategory = "Post Resvana Error", createAccountCategory = "Native create account";

// Reports how a request ends after the user has closed its loading sheet, which doesn't stop it.
class CancellationTracker
{
public:
    explicit CancellationTracker(QString category) : category_(std::move(category)) {}

    void cancel()
    {
        // Must be set first, because report() sends nothing without it.
        isCancelled_ = true;
        report("Cancelled");
    }
    // Callers can report each result without asking whether the sheet was closed, as nothing is
    // sent if it wasn't. With start_ at 100, a sheet closed at 102 and a success at 105 give
    // "Cancelled" with 2 and "Succeeded" with 5.
    void report(const QString &action) const
    {
        if (isCancelled_)
            GoogleAnalyticsHelper::trackEvent(action, category_, "time", Clock::now() - start_);
    }

private:
    const QString category_;
    const double start_ = Clock::now();
    bool isCancelled_ = false;
};

void trackCreateAccountError(const QString &label)
{
    GoogleAnalyticsHelper::trackEvent("PR - Create account error", postErrorCategory, label);
}

void showAlert(const QString &message, TranslationTag title, const std::function<void()> &closed)
{
    // The callback holds its own copy of closed, since the reference may no longer be valid when
    // the alert closes.
    showMessage(message, translatedStringForTag(title), translatedStringForTag("OK"), {}, [closed](int) { closed(); });
}

} // namespace

void RKCSignInViewController::performSignIn()
{
    EventLog::skrell("native_signin_account_clicked");
    // Shared by the sheet's callback and the request's, so that the second sees the flag which the
    // first has set.
    const auto cancellation = std::make_shared<CancellationTracker>("Login cancellation");
    const auto sheet = showLoadingSheet({}, [cancellation] { cancellation->cancel(); });
    // Guarded separately from the callback below: the fields may be touched only while the screen
    // exists, but the router has to be told in either case.
    const auto clearPassword = guarded(this, [this](const Error &error) {
        fieldPassword_->setText({});
        if (error)
            fieldPassword_->becomeFirstResponder(); // again when the alert closes
    });
    // The router is told even if this screen has been closed in the meantime.
    const auto finished = [=, weakRouter = signInRouterDelegate_](const Error &error) {
        sheet->hide();
        // Returns before the password is cleared, so after cancelling the user can try again with
        // what they typed.
        if (isLoginError(error, LoginError::Cancelled))
            return;
        cancellation->report(error ? "Failed" : "Succeeded");
        // Comes before the router is told, because on success the router's callback closes the
        // screens.
        clearPassword(error);
        if (const auto router = weakRouter.lock())
            error ? router->loginFailed(error) : router->loginSucceeded();
    };
    RKCAuthenticationManager::authenticateWithEmail(fieldEmail_->text(), fieldPassword_->text(), finished);
}

void RKCSignInViewController::performCreateAccount()
{
    // Chosen once and passed along, so the request, the cancellation report and the alert's title
    // agree on the client.
    const AccountClient client = clientForCreateAccount();
    EventLog::skrell("native_create_account_clicked");
    GoogleAnalyticsHelper::trackEvent("native_create_account_clicked", "Create account");
    // Ends before there is a sheet or a request. The password stays in its field, as only
    // handleAccountCreation() clears it.
    if (!ApplicationServices::shared().online()) {
        RZLoginTracker::tracker().createAccountOperationFinished(CreateAccountResult::NoInternet);
        showNoInternetMessage();
        return trackCreateAccountError("No Internet connection");
    }
    const auto cancellation = std::make_shared<CancellationTracker>("Create account cancellation");
    const auto sheet =
        showLoadingSheet(translatedStringForTag("creating_account"), [cancellation] { cancellation->cancel(); });
    // Keeps this screen alive: a user who has left it must still learn whether the account exists.
    const auto finished = [=,
                           screen = Weak<RKCSignInViewController>(this).lock()](const CreateAccountResponse &response) {
        sheet->hide();
        // With another client, closing the sheet still reports "Cancelled", but no event about the
        // final result follows.
        if (client == AccountClient::Legacy)
            cancellation->report(response.cancellationAction);
        // The callback owns a strong reference to the screen, which is therefore released when the
        // callback is.
        screen->handleAccountCreation(response, client);
    };
    createAccount(fieldEmail_->text(), fieldPassword_->text(), client, finished).detach();
}

void RKCSignInViewController::handleAccountCreation(const CreateAccountResponse &response, AccountClient client)
{
    RZLoginTracker &tracker = RZLoginTracker::tracker();
    fieldPassword_->setText({});
    // Adds an event but doesn't affect the result, which depends on the outcome alone.
    if (response.hasCodeInResponse)
        GoogleAnalyticsHelper::trackEvent("Error code in success", createAccountCategory);

    switch (response.outcome) {
    case CreateAccountResponse::Created:
        tracker.createAccountOperationFinished(CreateAccountResult::Success);
        GoogleAnalyticsHelper::trackEvent("Create account OK", createAccountCategory);
        return showAlert(translatedStringForTag("create_account_success_message"), "create_account_success_title"_tag,
                         guarded(this, [this] {
                             // The router isn't the root if it was pushed onto another feature's stack.
                             UINavigationController *navigation = navigationController(*this);
                             // If another screen is on top when the alert closes, popping would
                             // remove that one instead of this form.
                             if (navigation && navigation->topViewController().get() == this)
                                 navigation->popViewController(true);
                         }));
    case CreateAccountResponse::AlreadyExists:
        tracker.createAccountOperationFinished(CreateAccountResult::AlreadyExists);
        GoogleAnalyticsHelper::trackEvent("User exists", createAccountCategory);
        trackCreateAccountError("User exists");
        return showAlert(translatedStringForTag("create_account_account_already_exists"),
                         client == AccountClient::Legacy ? "error"_tag : "generic_error"_tag, guarded(this, [this] {
                             // This address is taken, so the user has to enter another. After a
                             // failure it stays in the field for a new attempt.
                             fieldEmail_->setText({});
                             fieldEmail_->becomeFirstResponder();
                         }));
    case CreateAccountResponse::Failed:
        tracker.createAccountOperationFinished(CreateAccountResult::UnknownError);
        GoogleAnalyticsHelper::trackEvent("Create account Failed", createAccountCategory);
        trackCreateAccountError(analyticsLabel(response.error));
        return showAlert(translatedStringForTag("generic_error_message"), "generic_error"_tag,
                         guarded(this, [this] { fieldEmail_->becomeFirstResponder(); }));
    }
}

void RKCSignInViewController::performResetPassword()
{
    const AccountClient client = clientForResetPassword();
    // Closing this sheet has no callback, so a reset needs no CancellationTracker.
    const auto sheet = showLoadingSheet(translatedStringForTag("please_wait"));
    EventLog::skrell("reset_password_attempt");
    const auto finished = guarded(this, [this, sheet](const ResetPasswordResponse &response) {
        sheet->hide();
        handlePasswordReset(response);
    });
    resetPassword(fieldEmail_->text(), client, finished).detach();
}

void RKCSignInViewController::handlePasswordReset(const ResetPasswordResponse &response)
{
    RZLoginTracker &tracker = RZLoginTracker::tracker();
    if (response.outcome == ResetPasswordResponse::Requested) {
        trackPredefinedGoal("profile_pass_reset_request");
        tracker.resetPasswordOperationFinished(ResetPasswordResult::Success);
        // Closing the alert leads back to the sign-in mode. The address is still in its field, and
        // just the new password has to be typed.
        return showAlert(translatedStringForTag("reset_succeeded_message"), "reset_succeeded_title"_tag,
                         guarded(this, [this] { toggleForgotPasswordMode(); }));
    }
    // Only too many calls have a result of their own. A refusal counts as an unknown error here,
    // like the other failures.
    tracker.resetPasswordOperationFinished(response.outcome == ResetPasswordResponse::TooManyCalls
                                               ? ResetPasswordResult::TooManyCalls
                                               : ResetPasswordResult::UnknownError);
    // The reason is a translation tag: the alert shows its translation, while the events below
    // send the tag itself, which is the same in each language.
    const QString reason = ResvanaI18N::instance()->translationForTag(response.reason);
    showAlert(reason, "reset_failed_title"_tag, guarded(this, [this] { fieldEmail_->becomeFirstResponder(); }));
    // A refusal ends here, after its alert, without the reason and code that the events below
    // carry.
    if (response.outcome == ResetPasswordResponse::Refused)
        return GoogleAnalyticsHelper::trackEvent("PR - Sign in failed", postErrorCategory);
    EventLog::skrell("reset_failed", QVariantMap{{"reason", response.reason}, {"code", response.error.code()}});
    GoogleAnalyticsHelper::trackEvent("PR - Password reset failed", postErrorCategory, response.reason);
}
