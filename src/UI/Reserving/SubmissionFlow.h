#pragma once

#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Weak.h"

class CaptchaManager;
class SecureResvanaConfirmation;
class UIViewController;

// Takes an order from the last tap to the confirmation, for the forms and the instant reservation: the final checks,
// the loading sheet, a captcha, and the alerts. Destroying it doesn't stop a reservation that has been sent; the
// confirmation then opens above the screen that is visible.
class SubmissionFlow : public Object
{
public:
    // All are optional.
    struct Callbacks
    {
        // What the screen would order now. Needed for screenWillAppear().
        std::function<ResvanaOrder()> currentOrder = {};
        // Also for the request that follows a captcha.
        std::function<void()> willSend = {};
        // Before the confirmation opens.
        std::function<void(const RZCompletedResvana &)> didReserve = {};
        // Before the flow reacts to it.
        std::function<void(const ResvanaFailure &)> didReceiveFailure = {};
        // After the user has dismissed the alert; lead to the field at fault.
        std::function<void(const ResvanaFailure &)> didFail = {};
        // The confirmation was closed, or a fraud check continues in the browser. Nothing is selected any more.
        std::function<void()> shouldLeave = {};
    };

    // For an order whose response was lost. What it has reserved must not stay ready to be reserved again: an open form
    // for the same rooms, days and guests closes, and a list has them no longer chosen.
    static void showEarlierOrder(const std::shared_ptr<RZCompletedResvana> &resvana, const KeptChange &earlier);

    SubmissionFlow(UIViewController &screen, Callbacks callbacks);
    ~SubmissionFlow() override;

    // Makes this the form that is open.
    void screenWillAppear();
    // Call it when the fields are valid and saved in the stay. Does nothing while isBusy().
    void confirmAndBook(const ResvanaOrder &order);
    // Also true from the success on, so that a screen that is still visible neither reserves nor reprices again.
    bool isBusy() const;

private:
    void confirmIdentity();
    void book();
    void showTestHotelWarning();
    void doCall();
    void processResvanaCall();
    void presentResvana(const ResvanaSubmission::Reservation &resvana);
    void processResvanaDidFail(const ResvanaFailure &failure);
    void showFailure(const ResvanaFailure &failure);
    void solveCaptcha();
    void dropQuestions();
    void didFinish(const ResvanaSubmission::Outcome &outcome);
    void leave();

    const Weak<UIViewController> screen_;
    const Callbacks callbacks_;
    std::shared_ptr<SecureResvanaConfirmation> secureConfirmation_;
    ResvanaOrder order_;
    AccountSession session_ = AccountSession::current(); // of the order
    LoadingToken loading_;
    std::shared_ptr<CaptchaManager> captcha_;
    int captchaTries_ = 0;
    bool hasReserved_ = false;
    // The form follows a change of user only while this isn't busy.
    const Subscription sessionEnd_ = AccountSession::onEnd([this](auto) { dropQuestions(); });
};
