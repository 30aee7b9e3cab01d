/*
 * Takes one order through its checks and questions, sends it and shows what became of it.
 * confirmAndBook() stores the order and the session; control then passes through the identity
 * check and the test hotel warning to processResvanaCall(), where a solved captcha also leads
 * back. didFinish() receives the outcome and goes on to presentResvana() or
 * processResvanaDidFail(). isBusy() keeps a second order from starting meanwhile. When the flow is
 * gone before the response, the static functions at the top show the outcome above the visible
 * screen instead.
 */
#include "UI/Reserving/SubmissionFlow.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Reserving/Captcha/CaptchaManager.h"
#include "UI/Reserving/Secure/SecureResvanaConfirmation.h"

// A server can demand a captcha and then pose none, again and again.
static constexpr int mostCaptchaTries = 10;

static void clearStay(Resvana &stay)
{
    // A tablet returns to the property's page, which keeps working with the same reservation.
    if (!Device::isTablet())
        return Resvana::resetResvana();
    // The stay object itself remains; only the chosen rooms, the data entered while reserving and
    // the card are removed.
    stay.clearBookedCountForAllRooms();
    stay.resetDataAddedAtResvanaProcess();
    stay.creditCard = nullptr;
}

// The user must see number and PIN even if no screen can present anything.
static void showNumberAndPin(const RZCompletedResvana &resvana, const std::function<void()> &finished = {})
{
    showMessage(translatedStringForTag("resvana_number_and_pin", resvana.resvana_id, resvana.resvana_pincode),
                translatedStringForTag("resvana_success_title"), translatedStringForTag("OK"), {}, [finished](int) {
                    if (finished)
                        finished();
                });
}

// Who signed out during the request may still be there, but another user must learn nothing.
static void reportToFormerUser(const std::function<void()> &finished)
{
    // finished runs in both cases: at once when somebody is signed in, otherwise after the alert
    // is dismissed.
    if (RequestIdentity::current().isSignedIn())
        return finished();
    showMessage(translatedStringForTag("ios_see_resvanas_pin_or_account"),
                translatedStringForTag("resvana_success_title"), translatedStringForTag("OK"), {},
                [finished](int) { finished(); });
}

// Call it when the confirmation is open.
static void explainReservedBefore()
{
    showMessage(translatedStringForTag("resvana_earlier_unchanged"), translatedStringForTag("resvana_earlier_title"));
}

static void showReservationWithoutForm(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    // Falls back to the alert with number and PIN when there is no visible screen or the route
    // can't be opened from it.
    const auto visible = RZUI::shared().visibleScreen();
    const ConfirmationRoute confirmation{.resvana = resvana, .origin = ConfirmationRoute::Origin::PushNotification};
    if (!visible || !open(*visible, confirmation))
        showNumberAndPin(*resvana);
}

// A tablet's conversation has a window above the form's.
static bool isInLowerWindow(UIViewController &screen, UIViewController &visible)
{
    // A screen whose view is in no window doesn't count as lower.
    const UIWindow *const window = screen.view()->window();
    return window && window != visible.view()->window();
}

// The form was closed during the request.
static void showOutcomeWithoutForm(const ResvanaOrder &order, const ResvanaSubmission::Outcome &outcome)
{
    if (const auto *failure = std::get_if<ResvanaFailure>(&outcome))
        return showMessage(failure->message(), failure->title());
    // Clears the stay only while it still holds what was ordered. If the user has chosen something
    // else since, that new choice must survive.
    if (StaySelection(*order.stay) == order.selection)
        clearStay(*order.stay);
    if (const auto *resvana = std::get_if<ResvanaSubmission::Reservation>(&outcome)) {
        showReservationWithoutForm(*resvana);
    } else if (const auto *before = std::get_if<ResvanaSubmission::ReservedBefore>(&outcome)) {
        showReservationWithoutForm(before->resvana);
        explainReservedBefore();
    } else {
        reportToFormerUser([] {});
    }
}

// The one that appeared last, which another screen may cover. Null once it's gone.
static Weak<SubmissionFlow> &openForm()
{
    // A type of its own gives this pointer its own singleton.
    struct Form
    {
        Weak<SubmissionFlow> flow;
    };
    return singleton<Form>().flow;
}

void SubmissionFlow::screenWillAppear()
{
    openForm() = Weak<SubmissionFlow>(this);
}

void SubmissionFlow::showEarlierOrder(const std::shared_ptr<RZCompletedResvana> &resvana, const KeptChange &earlier)
{
    const auto &form = openForm();
    // Without an open form, the order to compare has nothing but the current stay set.
    const ResvanaOrder order = form ? form->callbacks_.currentOrder() : ResvanaOrder{.stay = Resvana::currentResvana()};
    // Without an outcome, the earlier order doesn't concern what would be ordered now, and the
    // stay is left alone.
    const auto outcome = ResvanaSubmission::outcomeOf(order.asChange(), earlier, resvana);
    // The form takes over the outcome only if it has no reservation yet and no request is running.
    // Otherwise the confirmation opens without it.
    if (outcome && form && !form->hasReserved_ && !ResvanaSubmission::instance().isSubmitting()) {
        form->dropQuestions(); // they would lead to a second reservation
        // Has to follow dropQuestions(), which may empty order_, because didFinish() needs the
        // stay in it.
        form->order_ = order;
        return form->didFinish(*outcome);
    }
    if (outcome && !form)
        order.stay->clearBookedCountForAllRooms();
    showReservationWithoutForm(resvana);
}

SubmissionFlow::SubmissionFlow(UIViewController &screen, Callbacks callbacks)
    : screen_(&screen), callbacks_(std::move(callbacks)),
      secureConfirmation_(std::make_shared<SecureResvanaConfirmation>())
{
}

SubmissionFlow::~SubmissionFlow() = default;

bool SubmissionFlow::isBusy() const
{
    // The last test asks the shared submission, so a request sent by another form makes this one
    // busy too.
    return hasReserved_ || captcha_ || secureConfirmation_->isAsking() || ResvanaSubmission::instance().isSubmitting();
}

void SubmissionFlow::confirmAndBook(const ResvanaOrder &order)
{
    if (isBusy())
        return;
    if (!isCheckinDateAllowed(*order.stay)) {
        EventLog::skrell("book_in_the_past_attempt", SkrellType::Error);
        return showMessage(translatedStringForTag("cannot_book_in_past_message"),
                           translatedStringForTag("cannot_book_in_past_title"));
    }
    // An alert may have been open when the offers changed.
    if (order.stay->takeLostRooms())
        return showFailure(ResvanaFailure(ResvanaFailure::Kind::RoomFull));
    // Kept as a member because the next steps wait for the user, and the caller's order may be
    // gone by then.
    order_ = order;
    // Remembers whose order this is. processResvanaCall() and solveCaptcha() give up with
    // SessionExpired once this session has ended.
    session_ = AccountSession::current();
    // An instant order skips the question for fingerprint or password.
    if (order.path == ResvanaOrder::Path::Instant)
        return book();
    trackRegularResvanaForInstantBookEligablesIfNeeded(*order.stay);
    confirmIdentity();
}

void SubmissionFlow::confirmIdentity()
{
    // Capturing plain this relies on the confirmation, which the flow owns, dropping its
    // completion when it's destroyed.
    secureConfirmation_->processSecureResvana([this](bool isConfirmed) {
        if (isConfirmed)
            book();
        else
            order_ = {};
    });
}

void SubmissionFlow::book()
{
    if (order_.stay->hotel()->isTestHotel())
        showTestHotelWarning();
    else
        doCall();
}

// Only developers see test properties, so this isn't translated.
void SubmissionFlow::showTestHotelWarning()
{
    showMessage("You're about to make a resvana for a TEST hotel. Test hotels are fake hotels, presented for debugging "
                "purposes only.",
                "Warning: resvana a test hotel!", "Cancel", {"Book"}, guarded(this, [this](int button) {
                    // Button 0 is Cancel and 1 is Book, the first of the listed buttons.
                    if (button == 1)
                        doCall();
                    else
                        order_ = {};
                }));
}

void SubmissionFlow::doCall()
{
    // Reset here and not in processResvanaCall(), which runs again after each captcha: there the
    // count would restart every time and never reach the limit.
    captchaTries_ = 0;
    processResvanaCall();
}

void SubmissionFlow::processResvanaCall()
{
    // Questions must be closed before this point. The confirmation empties its completion and
    // solveCaptcha() its captcha_ before they call back; otherwise this would return without
    // sending. The check also stops an order if another form has sent one while a question was
    // open.
    if (isBusy())
        return;
    // The user may have signed out, or changed, while a question was open. An order must not go
    // out under a session other than the one it was made in.
    if (!session_.isCurrent())
        return processResvanaDidFail(ResvanaFailure(ResvanaFailure::Kind::SessionExpired));
    if (callbacks_.willSend)
        callbacks_.willSend();
    loading_ =
        ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("process_resvana_message"));
    const auto didFinish = guarded(this, [this](const auto &outcome) { this->didFinish(outcome); });
    // The request can outlive the flow. The callback therefore holds the flow weakly and has its
    // own copy of the order, which showOutcomeWithoutForm() needs when the form is gone.
    ResvanaSubmission::instance().submit(
        order_, [=, flow = Weak<SubmissionFlow>(this), order = order_](const ResvanaSubmission::Outcome &outcome) {
            if (flow)
                didFinish(outcome);
            else
                showOutcomeWithoutForm(order, outcome);
        });
}

void SubmissionFlow::didFinish(const ResvanaSubmission::Outcome &outcome)
{
    // Releases the loading sheet first, before an alert, a captcha or the confirmation opens.
    loading_ = {};
    if (const auto *failure = std::get_if<ResvanaFailure>(&outcome))
        return processResvanaDidFail(*failure);
    // Set before anything is shown: from here on isBusy() stays true, and a failure alert that is
    // still open no longer calls didFail.
    hasReserved_ = true;
    // Only the stay is kept, because presentResvana() and leave() still have to clear it. The rest
    // of the order returns to its defaults.
    order_ = {.stay = order_.stay};
    if (const auto *resvana = std::get_if<ResvanaSubmission::Reservation>(&outcome)) {
        presentResvana(*resvana);
    } else if (const auto *before = std::get_if<ResvanaSubmission::ReservedBefore>(&outcome)) {
        presentResvana(before->resvana);
        explainReservedBefore();
    } else {
        reportToFormerUser(guarded(this, [this] { leave(); }));
    }
}

void SubmissionFlow::presentResvana(const ResvanaSubmission::Reservation &resvana)
{
    const auto finished = guarded(this, [this] { leave(); });
    RZCrashlyticsWrapper::setSelector("presentConfirmationForResvana", *this);
    if (callbacks_.didReserve)
        callbacks_.didReserve(*resvana);
    const NewConfirmationRoute confirmation{resvana, finished};
    // Another screen may cover this one when an order turns out to be reserved later.
    const auto visible = RZUI::shared().visibleScreen();
    // The confirmation then opens in the upper window, and the form leaves at once instead of
    // waiting for the confirmation to close.
    if (screen_ && visible && isInLowerWindow(*screen_.get(), *visible)) {
        showReservationWithoutForm(resvana);
        return leave();
    }
    // Tries this flow's own screen, then the visible one, then the plain alert. Whichever succeeds
    // gets finished, so closing it leads to leave().
    if (!(screen_ && open(*screen_.get(), confirmation)) && !(visible && open(*visible, confirmation)))
        showNumberAndPin(*resvana, finished);
    // Another order can be made above the confirmation. While that is opening, the rooms are still in view below it.
    const auto clearRooms = [stay = order_.stay](const auto &...) { stay->clearBookedCountForAllRooms(); };
    // A coordinator exists only while a transition runs; without one the rooms are cleared at
    // once. clearRooms captures the stay and not this, so it still works if the flow is destroyed
    // before the transition ends.
    if (const auto opening = visible ? visible->transitionCoordinator() : nullptr)
        opening->animateAlongsideTransition({}, clearRooms);
    else
        clearRooms();
}

void SubmissionFlow::processResvanaDidFail(const ResvanaFailure &failure)
{
    if (callbacks_.didReceiveFailure)
        callbacks_.didReceiveFailure(failure);
    // Only demands for a captcha are counted. The counter is compared before it grows: the first
    // demand sees 0 and the tenth sees 9, so ten captchas are posed, and the eleventh demand sees
    // 10 and ends in showFailure().
    if (failure.kind() == ResvanaFailure::Kind::CaptchaRequired && captchaTries_++ < mostCaptchaTries)
        return solveCaptcha();
    if (failure.kind() == ResvanaFailure::Kind::Fraud) {
        // The form is left only if there is an address and it could be opened. Otherwise the fraud
        // failure is logged and shown like others.
        if (const QUrl check = failure.fraudCheckURL(); !check.isEmpty() && UIApplication::shared().openURL(check))
            return leave();
        EventLog::skrell("Failed to open url from 2006", failure.error());
    }
    showFailure(failure);
}

void SubmissionFlow::showFailure(const ResvanaFailure &failure)
{
    // A stored card may have been removed on another device.
    if (failure.kind() == ResvanaFailure::Kind::CardNumber && orEmpty(order_.card()).isStoredCard())
        RZUserProfileService::instance().reloadUserProfile();
    // Emptied only after the test above, which reads the card from order_.
    order_ = {};
    // The callback runs when the alert is dismissed, so it keeps its own copy of the failure.
    showMessage(failure.message(), failure.title(), translatedStringForTag("OK"), {},
                guarded(this, [this, failure](int) {
                    // Meanwhile the order may have turned out to be reserved.
                    if (callbacks_.didFail && !hasReserved_)
                        callbacks_.didFail(failure);
                }));
}

void SubmissionFlow::solveCaptcha()
{
    if (!session_.isCurrent()) // it ended during the request
        return showFailure(ResvanaFailure(ResvanaFailure::Kind::SessionExpired));
    captcha_ = std::make_shared<CaptchaManager>();
    // Guarded by the captcha and not by the flow, so a captcha that dropQuestions() has discarded
    // can't report a result any more.
    captcha_->displayCaptcha(guarded(captcha_.get(), [this](CaptchaManager::Result result) {
        captcha_ = nullptr;
        if (result == CaptchaManager::Result::Passed)
            return processResvanaCall();
        // A cancelled captcha ends here without an alert; only Failed gets one.
        order_ = {};
        if (result == CaptchaManager::Result::Failed) {
            GoogleAnalyticsHelper::trackEvent("Generic Error", "Resvana Process - Validation Error", "server_error");
            showFailure(ResvanaFailure(ResvanaFailure::Kind::ServerError));
        }
    }));
}

void SubmissionFlow::dropQuestions()
{
    // With no question open this must change nothing: a request may be running, and order_ belongs
    // to it.
    if (!captcha_ && !secureConfirmation_->isAsking())
        return;
    order_ = {};
    // Destroying a question closes it. The screen below may then close too, and destroy this.
    const auto confirmation = std::exchange(secureConfirmation_, std::make_shared<SecureResvanaConfirmation>());
    // The old objects now belong to local variables and are destroyed at the closing brace, after
    // the last use of a member. The confirmation is replaced by a new one, not by null, because
    // isBusy() dereferences it without a check.
    const auto captcha = std::exchange(captcha_, nullptr);
}

void SubmissionFlow::leave()
{
    // Comes before the callback, which may close the screen and destroy this flow. order_ must
    // still have its stay, so a path through showFailure(), which empties it, can't end here.
    clearStay(*order_.stay);
    if (callbacks_.shouldLeave)
        callbacks_.shouldLeave();
}
