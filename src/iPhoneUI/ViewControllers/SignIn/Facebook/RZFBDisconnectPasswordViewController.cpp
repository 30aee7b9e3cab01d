/*
 * Offers two ways to remove the link: choose a password first, typed twice, or go ahead without
 * one. The screen checks the input itself but leaves saving, unlinking and moving on to the two
 * commands from the constructor. Return in the first field leads to the second, and in the second
 * it does the same as the save button, so both routes pass through the checks in
 * actionSaveAndDisconnect.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBDisconnectPasswordViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/PaddedTextField.h"

RZFBDisconnectPasswordViewController::RZFBDisconnectPasswordViewController(
    std::function<void(const QString &password)> addPassword, std::function<void()> justDisconnect)
    : externalAddPasswordCommand_(std::move(addPassword)), externalJustDisconnectCommand_(std::move(justDisconnect))
{
}

void RZFBDisconnectPasswordViewController::configureViews(UIStackView &column)
{
    labelSavePassword_ = makeLabel(resvanaSubtitle(), textColor());
    labelJustDisconnect_ = makeLabel(resvanaSubtitle(), secondaryTextColor());
    inputPassword_ = makePasswordField();
    // The key is labelled Next because textFieldShouldReturn moves on to the second field instead
    // of submitting.
    inputPassword_->setReturnKeyType(UIReturnKeyType::Next);
    inputPassword2_ = makePasswordField();
    for (const auto &field : {inputPassword_, inputPassword2_})
        field->setDelegate(this);
    btnSaveAndDisconnect_ = std::make_shared<RUIButton>();
    btnSaveAndDisconnect_->setTintColor(resvanaBrightBlueColor());
    btnSaveAndDisconnect_->onTap([this] { actionSaveAndDisconnect(); });
    btnJustDisconnect_ = std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined);
    btnJustDisconnect_->setTintColor(linkColor());
    btnJustDisconnect_->onTap([this] {
        // Puts the keyboard away first, as actionSaveAndDisconnect does, so that it isn't left
        // open over whatever the command shows.
        view()->endEditing();
        externalJustDisconnectCommand_();
    });
    column.addArrangedSubview(labelSavePassword_);
    column.addArrangedSubview(columnOf({inputPassword_, inputPassword2_, btnSaveAndDisconnect_}, 12));
    column.addArrangedSubview(makeSpacer());
    column.addArrangedSubview(columnOf({labelJustDisconnect_, btnJustDisconnect_}, 12));
}

void RZFBDisconnectPasswordViewController::localize()
{
    showTranslation(*this, "fb_disconnect_facebook");
    // The translation marks its heading with an h1 tag, which gets its font here; the rest of the
    // text has no style of its own in this list.
    labelSavePassword_->setAttributedText(attributedStringWithString(
        translatedStringForTag("fb_save_password_to_disconnect_text"), {{"h1", {.font = resvanaHeading1Bold()}}}));
    showTranslation(*labelJustDisconnect_, "fb_just_disconnect_text");
    setPlaceholder(*inputPassword_, translatedStringForTag("fb_add_password"));
    setPlaceholder(*inputPassword2_, translatedStringForTag("fb_repeat_password"));
    showTranslation(*btnSaveAndDisconnect_, "fb_save_and_disconnect_facebook");
    showTranslation(*btnJustDisconnect_, "fb_disconnect_facebook");
}

void RZFBDisconnectPasswordViewController::viewDidAppear(bool animated)
{
    SignInScreen::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Disconnect from Facebook screen - FB-only account (fbdisconnect)");
}

bool RZFBDisconnectPasswordViewController::textFieldShouldReturn(UITextField &field)
{
    // Both fields share this delegate, so the address of the field tells which one sent the event.
    if (&field == inputPassword_.get())
        inputPassword2_->becomeFirstResponder();
    else
        actionSaveAndDisconnect();
    return false;
}

void RZFBDisconnectPasswordViewController::actionSaveAndDisconnect()
{
    view()->endEditing();
    // Shows the reason and, once the alert is answered, puts the cursor into the field to correct.
    // The inner handler copies the shared pointer, because it runs after refuse has returned and
    // its reference parameter is gone.
    const auto refuse = [this](const QString &title, const std::shared_ptr<PaddedTextField> &field) {
        showMessage({}, title, translatedStringForTag("OK"), {},
                    guarded(this, [field](int) { field->becomeFirstResponder(); }));
    };
    // The empty check has to come first: two empty fields are equal and would pass the comparison.
    // With "abc" and "abd" the second field gets the cursor; with "abc" in both, the command
    // receives "abc". The comparison is exact, so upper and lower case and spaces count.
    if (inputPassword_->text().isEmpty())
        refuse(translatedStringForTag("fb_connect_please_specify_password"), inputPassword_);
    else if (inputPassword_->text() != inputPassword2_->text())
        refuse(translatedStringForTag("fb_password_doesnt_match"), inputPassword2_);
    else
        externalAddPasswordCommand_(inputPassword_->text());
}
