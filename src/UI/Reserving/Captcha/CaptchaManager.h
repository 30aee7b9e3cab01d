#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "UI/Reserving/Captcha/CaptchaViewController.h"

// Runs one captcha challenge for a reservation, on top of the visible screen.
class CaptchaManager : public Object, public CaptchaViewControllerDelegate
{
public:
    enum class Result { Passed, Cancelled, Failed };

    ~CaptchaManager() override;
    // Completes once, after the screen has closed. Passes without a screen if the server poses no challenge.
    void displayCaptcha(std::function<void(Result)> completion);

    void captchaAnswerSubmitted(const QString &answer) override;
    void captchaReplacementRequested() override;
    void captchaCancelled() override;
    void captchaLoadFailed() override;
    void captchaWillClose() override;

private:
    void postRequestWithAnswer(const QString &answer);
    void processResponse(const QVariantMap &response);
    void showChallenge(const CaptchaChallenge &challenge);
    void finish(Result result);

    std::function<void(Result)> completion_;
    std::shared_ptr<CaptchaViewController> captchaViewController_;
    RequestHandle currentRequest_;
    QString captchaToken_;
    int remainingImageLoadRetries_ = 0;
};
