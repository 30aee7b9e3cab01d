#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBConnectViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/PaddedTextField.h"

RZFBConnectViewController::RZFBConnectViewController(QString fbEmail, Completion completion)
    : fbEmail_(std::move(fbEmail)), completion_(std::move(completion))
{
}

// TODO(facebook): show the user's Facebook picture beside the application's logo.
void RZFBConnectViewController::configureViews(UIStackView &column)
{
    labelContent_ = makeLabel(resvanaSubtitle(), textColor());
    inputPassword_ = makePasswordField();
    inputPassword_->setDelegate(this);
    btnContinue_ = std::make_shared<RUIButton>();
    btnContinue_->setTintColor(resvanaBrightBlueColor());
    btnContinue_->onTap([this] { actionContinue(); });
    btnRestorePassword_ = std::make_shared<RUIButton>(RUIButtonStyleTertiaryRegular);
    btnRestorePassword_->setTintColor(linkColor());
    btnRestorePassword_->onTap([this] { finish(Choice::RestorePassword, "Forgot password"); });
    btnCancel_ = std::make_shared<RUIButton>(RUIButtonStyleTertiaryRegular);
    btnCancel_->setTintColor(linkColor());
    btnCancel_->onTap([this] { finish(Choice::Closed, "Cancel"); });
    column.addArrangedSubview(columnOf({labelContent_, inputPassword_}, 20));
    column.addArrangedSubview(columnOf({btnContinue_, btnRestorePassword_, btnCancel_}, 4));
    column.addArrangedSubview(makeSpacer());
}

void RZFBConnectViewController::localize()
{
    setTitle(translatedStringForTag("fb_connect_with_facebook"));
    // The address goes in after styling, so that it can't add markup.
    const QString placeholder = QChar(QChar::ObjectReplacementCharacter);
    AttributedString text =
        attributedStringWithString(translatedStringForTag("fb_connect_account_email", placeholder),
                                   {{"strong", {.font = resvanaHeading1Bold()}}, {"b", {.font = resvanaHeader2()}}});
    if (const qsizetype position = text.string().indexOf(placeholder); position >= 0)
        text.replace(position, 1, AttributedString(fbEmail_, {.font = resvanaHeader2()}));
    labelContent_->setAttributedText(text);
    setPlaceholder(*inputPassword_, translatedStringForTag("password"));
    btnContinue_->setTitle(translatedStringForTag("fb_connect_continue"));
    btnRestorePassword_->setTitle(translatedStringForTag("forgot_password"));
    btnCancel_->setTitle(translatedStringForTag("fb_connect_cancel"));
}

void RZFBConnectViewController::viewDidAppear(bool animated)
{
    SignInScreen::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Connect with Facebook screen - Existing Resvana account found (fbconnect)");
}

void RZFBConnectViewController::viewDidDisappear(bool animated)
{
    SignInScreen::viewDidDisappear(animated);
    if (const Completion completion = std::exchange(completion_, {}))
        completion(Choice::Closed, {});
}

bool RZFBConnectViewController::textFieldShouldReturn(UITextField &)
{
    actionContinue();
    return false;
}

void RZFBConnectViewController::actionContinue()
{
    view()->endEditing();
    if (!inputPassword_->text().isEmpty())
        return finish(Choice::Continue, "Continue");
    showMessage({}, translatedStringForTag("fb_connect_please_specify_password"), translatedStringForTag("OK"), {},
                guarded(this, [this](int) { inputPassword_->becomeFirstResponder(); }));
}

void RZFBConnectViewController::finish(Choice choice, const QString &buttonName)
{
    const Completion completion = std::exchange(completion_, {});
    if (!completion)
        return;
    GoogleAnalyticsHelper::trackEvent("'" + buttonName + "' button tapped on 'fbconnect' screen", "fbconnect");
    const QString password = choice == Choice::Continue ? inputPassword_->text() : QString();
    if (UINavigationController *navigation = navigationController(*this))
        navigation->popViewController(true);
    completion(choice, password);
}
