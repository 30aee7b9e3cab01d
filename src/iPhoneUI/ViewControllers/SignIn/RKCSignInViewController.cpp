/*
 * Runs one form that signs in, requests a password reset or creates an account, depending on
 * mode_. showMode() turns the mode into texts, visible fields and the bar button, so it has to run
 * after each change of mode_ and needs the views from configureViews(). The main button and the
 * return key both lead to runMainAction(), which checks the fields and then starts the request
 * that belongs to the mode.
 */
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/PaddedTextField.h"

RKCSignInViewController::RKCSignInViewController(Weak<RKCSignInRouterDelegate> signInRouterDelegate,
                                                 bool createAccountMode)
    : signInRouterDelegate_(std::move(signInRouterDelegate)),
      mode_(createAccountMode ? Mode::CreateAccount : Mode::SignIn)
{
}

void RKCSignInViewController::configureViews(UIStackView &column)
{
    labelTitle_ = makeTitleLabel();
    labelResetNote_ = makeLabel(resvanaSystemFourteen(), secondaryTextColor());
    fieldEmail_ = makeField();
    fieldEmail_->setKeyboardType(UIKeyboardType::EmailAddress);
    fieldEmail_->setDelegate(this);
    // This is the address that the router stored after the last successful sign-in. The form for a
    // new account starts empty.
    if (mode_ == Mode::SignIn)
        fieldEmail_->setText(RZUserProfileService::instance().defaultEmail());
    fieldPassword_ = makePasswordField();
    fieldPassword_->setDelegate(this);
    buttonSignInCreateAndReset_ = std::make_shared<RUIButton>();
    buttonSignInCreateAndReset_->setTintColor(resvanaBrightBlueColor());
    buttonSignInCreateAndReset_->onTap([this] { runMainAction(); });
    buttonForgotPassword_ = std::make_shared<RUIButton>(RUIButtonStyleTertiaryRegular);
    buttonForgotPassword_->setTintColor(linkColor());
    buttonForgotPassword_->onTap([this] { toggleForgotPasswordMode(); });

    const auto fields = columnOf({fieldEmail_, fieldPassword_, labelResetNote_}, 10);
    const auto buttons = columnOf({buttonSignInCreateAndReset_, buttonForgotPassword_}, 4);
    column.addArrangedSubview(columnOf({labelTitle_, fields, buttons}, 18));
    column.addArrangedSubview(makeSpacer());
}

void RKCSignInViewController::localize()
{
    setPlaceholder(*fieldEmail_, translatedStringForTag("email"));
    setPlaceholder(*fieldPassword_, translatedStringForTag("password"));
    for (const auto &field : {fieldEmail_, fieldPassword_})
        field->setTextAlignment(naturalTextAlignment());
    showTranslation(*labelResetNote_, "reset_password_note");
    showTranslation(*buttonForgotPassword_, "ios_login_forgot_password");
    // The title and the main button have different texts in each mode, so showMode() translates
    // them.
    showMode();
}

void RKCSignInViewController::showMode()
{
    const auto showTexts = [this](TranslationTag title, TranslationTag action) {
        labelTitle_->setText(translatedStringForTag(title));
        buttonSignInCreateAndReset_->setTitle(translatedStringForTag(action));
    };
    switch (mode_) {
    case Mode::SignIn: showTexts("sign_in_form_title"_tag, "ios_wish_lists_sign_in_cta"_tag); break;
    case Mode::ForgotPassword: showTexts("ios_login_forgot_password"_tag, "reset_password"_tag); break;
    case Mode::CreateAccount: showTexts("create_account_form_title"_tag, "create_account"_tag); break;
    }
    const bool isReset = mode_ == Mode::ForgotPassword;
    // The key's label matches textFieldShouldReturn(): in a reset the email field is the last one
    // and sends the form, otherwise the password field comes next.
    fieldEmail_->setReturnKeyType(isReset ? UIReturnKeyType::Send : UIReturnKeyType::Next);
    fieldPassword_->setHidden(isReset);
    labelResetNote_->setHidden(!isReset);
    buttonForgotPassword_->setHidden(mode_ != Mode::SignIn);

    // In a reset the button leads back to signing in, even where a close button would otherwise
    // stand. If neither case applies, the null item removes the button of an earlier mode.
    std::shared_ptr<UIBarButtonItem> item;
    if (isReset) {
        item = cancelBarButton(guarded(this, [this] { toggleForgotPasswordMode(); }));
    } else if (isInPresentedSignIn()) {
        item = makeCloseItem(guarded(this, [this] {
            if (const auto router = signInRouterDelegate_.lock())
                router->callCallbackOnDismiss();
        }));
    }
    navigationItem(*this).setRightBarButtonItem(item);
}

void RKCSignInViewController::viewWillAppear(bool animated)
{
    SignInScreen::viewWillAppear(animated);
    // Whether the form needs a close button depends on where it is shown, so that is decided again
    // at each appearance.
    showMode();
}

void RKCSignInViewController::viewDidAppear(bool animated)
{
    SignInScreen::viewDidAppear(animated);
    // If the address is already filled in, the user can start with the password. In a reset that
    // field is hidden and can't take the focus.
    const bool needsEmail = fieldEmail_->text().isEmpty() || mode_ == Mode::ForgotPassword;
    (needsEmail ? fieldEmail_ : fieldPassword_)->becomeFirstResponder();
}

void RKCSignInViewController::toggleForgotPasswordMode()
{
    // Creating an account has no way into this method, since showMode() hides the forgot-password
    // button there and offers no cancel button.
    mode_ = mode_ == Mode::ForgotPassword ? Mode::SignIn : Mode::ForgotPassword;
    // Moves the focus off the password field before showMode() hides it.
    if (mode_ == Mode::ForgotPassword)
        fieldEmail_->becomeFirstResponder();
    UIView::transition(view(), 0.15, UIViewTransition::CrossDissolve, [this] { showMode(); });
}

// Tests only whether the field is empty: a single space passes, and the form of an email address
// isn't checked.
bool RKCSignInViewController::validateAndShakeIfNeeded(UITextField &field)
{
    if (!field.text().isEmpty())
        return true;
    // The offsets are relative to the field's resting place, and the final 0.0 brings it back
    // there. Nine values make eight steps of 0.6 / 8 = 0.075 seconds. The key lets a new shake
    // replace one that is still running.
    CAKeyframeAnimation shake("transform.translation.x", {-15.0, 15.0, -15.0, 15.0, -7.5, 7.5, -3.0, 3.0, 0.0});
    shake.duration = 0.6;
    field.layer()->addAnimation(shake, "shake");
    field.becomeFirstResponder();
    EventLog::skrell("login_fields_validation_failure",
                     QVariantMap{{"field", &field == fieldEmail_.get() ? "email" : "password"}});
    return false;
}

// The form handles the key itself, hence false in each case. An empty field keeps the focus.
bool RKCSignInViewController::textFieldShouldReturn(UITextField &field)
{
    if (!validateAndShakeIfNeeded(field))
        return false;
    if (&field == fieldEmail_.get() && mode_ != Mode::ForgotPassword)
        fieldPassword_->becomeFirstResponder();
    else
        runMainAction();
    return false;
}

void RKCSignInViewController::runMainAction()
{
    // Stops at the first empty field, so that just one shakes and takes the focus.
    if (!validateAndShakeIfNeeded(*fieldEmail_))
        return;
    // The password field is hidden in a reset, where an empty one must not block the request.
    if (mode_ != Mode::ForgotPassword && !validateAndShakeIfNeeded(*fieldPassword_))
        return;
    view()->endEditing();
    switch (mode_) {
    case Mode::SignIn: return performSignIn();
    case Mode::ForgotPassword: return performResetPassword();
    case Mode::CreateAccount: return performCreateAccount();
    }
}
