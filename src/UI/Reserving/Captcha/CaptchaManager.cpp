/*
 * Asks the server whether a reservation needs a captcha and repeats the exchange until it is
 * passed, cancelled or failed. A request without an answer fetches a challenge, one with an answer
 * submits it, and either response can bring a new challenge or the end. The screen is created at
 * the first challenge and reused for later ones. Every ending goes through finish, which takes
 * completion_ out so that it is called once.
 */
#include "UI/Reserving/Captcha/CaptchaManager.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Reserving/RZKCaptchaRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"

static constexpr int imageLoadRetries = 3;

// Dismissing a covered captcha would close only what lies above it, such as a conversation. It closes itself when it
// appears again.
static bool isCovered(const UIViewController &screen)
{
    return screen.presentedViewController() != nullptr;
}

CaptchaManager::~CaptchaManager()
{
    if (captchaViewController_ && !isCovered(*captchaViewController_))
        captchaViewController_->dismissViewController(false);
}

void CaptchaManager::displayCaptcha(std::function<void(Result)> completion)
{
    completion_ = std::move(completion);
    captchaReplacementRequested();
}

void CaptchaManager::captchaReplacementRequested()
{
    captchaAnswerSubmitted({});
}

void CaptchaManager::captchaAnswerSubmitted(const QString &answer)
{
    // Each answer or request for another picture by the user starts with a full count. Automatic
    // retries call postRequestWithAnswer directly, as they would otherwise never run out.
    remainingImageLoadRetries_ = imageLoadRetries;
    postRequestWithAnswer(answer);
}

void CaptchaManager::captchaCancelled()
{
    GoogleAnalyticsHelper::trackEvent("cancelled_by_user", "resvana_captcha");
    finish(Result::Cancelled);
}

void CaptchaManager::captchaLoadFailed()
{
    GoogleAnalyticsHelper::trackEvent("image_load_failed", "resvana_captcha");
    EventLog::skrell("captcha_error", SkrellType::Error);
    // Three failures in a row each fetch a new challenge; the fourth ends with Failed.
    if (remainingImageLoadRetries_-- > 0)
        postRequestWithAnswer({});
    else
        finish(Result::Failed);
}

void CaptchaManager::captchaWillClose()
{
    // The screen is closing already, so it is let go first and finish completes without dismissing
    // it.
    captchaViewController_ = nullptr;
    finish(Result::Cancelled);
}

void CaptchaManager::postRequestWithAnswer(const QString &answer)
{
    RZKCaptchaRequestConfig request("resvanas.processResvana");
    if (!answer.isEmpty()) {
        request.setHTTPMethod(RZKHTTPMethod::POST);
        request.captchaToken = captchaToken_;
        request.captchaAnswer = answer;
    }
    currentRequest_ =
        backend().send(request, [this](const QVariant &response, const Error &) { processResponse(response.toMap()); });
}

void CaptchaManager::processResponse(const QVariantMap &response)
{
    const auto text = [&response](const char *key) { return stringForKey(response, key); };
    // The error isn't looked at: a response with neither of the two known statuses counts as
    // Failed.
    if (text("status") != "captcha_required")
        return finish(text("status") == "ok" ? Result::Passed : Result::Failed);
    // Belongs to the challenge shown next and goes back with its answer.
    captchaToken_ = text("captcha_token");
    showChallenge({text("dialog_title"), text("dialog_description"), webURL(QUrl(text("captcha_url"))),
                   text("input_label"), text("input_placeholder"), text("button_label")});
    if (const QString message = text("status_message"); !message.isEmpty())
        showMessage(message);
}

void CaptchaManager::showChallenge(const CaptchaChallenge &challenge)
{
    if (!captchaViewController_) {
        captchaViewController_ = std::make_shared<CaptchaViewController>(this);
        RZUI::shared().visibleScreen()->presentViewController(inFormSheet(captchaViewController_), true);
    }
    captchaViewController_->show(challenge);
}

void CaptchaManager::finish(Result result)
{
    // A late response must not bring up a challenge after the end.
    currentRequest_.cancel();
    const auto completion = std::exchange(completion_, {});
    if (!completion)
        return;
    const auto screen = std::exchange(captchaViewController_, nullptr);
    if (!screen || isCovered(*screen))
        return completion(result);
    screen->disableControls();
    // Doesn't capture the manager, so the result still arrives if the manager is destroyed during
    // the animation.
    screen->dismissViewController(true, [completion, result] { completion(result); });
}
