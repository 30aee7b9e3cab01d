/*
 * Declares a screen that shows a captcha and reports what the user does with it to a delegate. A
 * challenge passed to show() supplies both the texts and the address of the image, and loading
 * that image decides whether the controls can be used. From then on the screen only reports: an
 * answer, a wish for another captcha, a cancellation or a failed load each have their own delegate
 * call.
 */
#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/CancellableScreen.h"

#include <QUrl>

class PaddedTextField;
class UIButton;
class UILabel;
class URLImageView;

// The texts are the server's.
struct CaptchaChallenge
{
    QString title, description;
    QUrl imageUrl;
    QString answerCaption, placeholder, buttonTitle;
};

class CaptchaViewControllerDelegate
{
public:
    virtual ~CaptchaViewControllerDelegate() = default;
    virtual void captchaAnswerSubmitted(const QString &answer) = 0;
    virtual void captchaReplacementRequested() = 0;
    virtual void captchaCancelled() = 0;
    virtual void captchaLoadFailed() = 0;
    // A link or a push is closing the screen.
    virtual void captchaWillClose() = 0;
};

class CaptchaViewController : public UIViewController, public CancellableScreen
{
public:
    explicit CaptchaViewController(Weak<CaptchaViewControllerDelegate> delegate);

    // The controls are enabled when the image has loaded.
    void show(const CaptchaChallenge &challenge);
    // Also stops loading the image.
    void disableControls();

    void loadView() override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }
    bool accessibilityPerformEscape() override;
    void cancelled() override;

private:
    std::shared_ptr<UIView> makeContentView() const;
    void imageDidLoad(const Error &error);
    void submitTapped();
    void refreshTapped();

    // Held weakly, so the screen doesn't keep its delegate alive.
    const Weak<CaptchaViewControllerDelegate> delegate_;
    // These pointers are const: a further challenge has to change the contents of the same views,
    // not replace them.
    const std::shared_ptr<UILabel> descriptionLabel_, inputLabel_;
    const std::shared_ptr<URLImageView> captchaImageView_;
    const std::shared_ptr<PaddedTextField> answerField_;
    const std::shared_ptr<UIButton> submitButton_, refreshButton_;
    Subscription enablesRefresh_;
    bool hasAppeared_ = false;
};
