/*
 * Shows the two pictures, a text with the email address, a password field and three buttons, and
 * reports a single choice through completion_. The buttons and the return key lead to finish,
 * which takes completion_ out, pops the screen and passes the choice on. viewDidDisappear draws on
 * the same field, so whichever comes first gives the answer and the other finds nothing left to
 * call.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBConnectViewController.h"

#include "Core/Images/FacebookPicture.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/PaddedTextField.h"

namespace {

constexpr double pictureSide = 59; // of the logo's tile

std::shared_ptr<UIView> makeLogo()
{
    const auto tile = std::make_shared<UIImageView>(UIImage::named("ActivityTile"));
    const auto letter = std::make_shared<UIImageView>(UIImage::named("ActivityLetter"));
    addConstrainedSubviews(*tile, {letter});
    activate({letter->centerX() == tile->centerX(), letter->centerY() == tile->centerY()});
    return tile;
}

std::shared_ptr<UIView> makeFacebookPicture(const QString &userID)
{
    const auto picture = std::make_shared<URLImageView>();
    picture->setBackgroundColor(facebookLogoColor());
    picture->setCornerRadius(12);
    picture->setClipsToBounds(true);
    activate({picture->width() == pictureSide, picture->height() == pictureSide});
    // Without an ID there is nothing to load, and the tile stays a plain square in the Facebook
    // colour, so the row keeps its layout.
    if (!userID.isEmpty()) {
        picture->setPhoto(std::make_shared<URLImage>(facebookPictureURL(userID, {pictureSide, pictureSide})));
        picture->loadImage();
    }
    return picture;
}

// The Facebook user and the application, which are about to be linked.
std::shared_ptr<UIView> makePictures(const QString &userID, const QColor &color)
{
    const auto icon = styledLabel(IconGlyph::arrow, resvanaFontWithSize(34), color);
    const auto row = rowOf({makeFacebookPicture(userID), icon, makeLogo()}, 24, UIStackViewAlignment::Center);
    // The pictures and the arrow are decoration, so screen readers should skip them.
    row->setAccessibilityElementsHidden(true);
    return row;
}

} // namespace

RZFBConnectViewController::RZFBConnectViewController(QString fbEmail, QString fbUserId, Completion completion)
    : fbEmail_(std::move(fbEmail)), fbUserId_(std::move(fbUserId)), completion_(std::move(completion))
{
}

void RZFBConnectViewController::configureViews(UIStackView &column)
{
    // The views are created without texts here; localize fills them in.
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
    column.addArrangedSubview(columnOf({makePictures(fbUserId_, textColor())}, 0, UIStackViewAlignment::Center));
    column.addArrangedSubview(columnOf({labelContent_, inputPassword_}, 20));
    column.addArrangedSubview(columnOf({btnContinue_, btnRestorePassword_, btnCancel_}, 4));
    column.addArrangedSubview(makeSpacer());
}

void RZFBConnectViewController::localize()
{
    showTranslation(*this, "fb_connect_with_facebook");
    // The address goes in after styling, so that it can't add markup.
    const QString placeholder = QChar(QChar::ObjectReplacementCharacter);
    AttributedString text =
        attributedStringWithString(translatedStringForTag("fb_connect_account_email", placeholder),
                                   {{"strong", {.font = resvanaHeading1Bold()}}, {"b", {.font = resvanaHeader2()}}});
    // A translation without the address has no placeholder: indexOf returns -1 and the text stays
    // as it is. Otherwise that single character is exchanged for the whole address. In "Use #
    // now", with # for the placeholder, the position is 4 and one character is replaced there.
    if (const qsizetype position = text.string().indexOf(placeholder); position >= 0)
        text.replace(position, 1, AttributedString(fbEmail_, {.font = resvanaHeader2()}));
    labelContent_->setAttributedText(text);
    setPlaceholder(*inputPassword_, translatedStringForTag("password"));
    showTranslation(*btnContinue_, "fb_connect_continue");
    showTranslation(*btnRestorePassword_, "forgot_password");
    showTranslation(*btnCancel_, "fb_connect_cancel");
}

void RZFBConnectViewController::viewDidAppear(bool animated)
{
    SignInScreen::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Connect with Facebook screen - Existing Resvana account found (fbconnect)");
}

void RZFBConnectViewController::viewDidDisappear(bool animated)
{
    SignInScreen::viewDidDisappear(animated);
    // After finish this does nothing, because completion_ is already empty. If the user went back
    // instead, it reports Closed. From then on the buttons have no effect, since finish returns
    // early without a completion.
    if (const Completion completion = std::exchange(completion_, {}))
        completion(Choice::Closed, {});
}

bool RZFBConnectViewController::textFieldShouldReturn(UITextField &)
{
    actionContinue();
    // The return key has been dealt with by actionContinue, so the field shouldn't act on it as
    // well.
    return false;
}

void RZFBConnectViewController::actionContinue()
{
    view()->endEditing();
    if (!inputPassword_->text().isEmpty())
        return finish(Choice::Continue, "Continue");
    // The user answers the alert later, when this screen may be gone, so the handler goes through
    // guarded before it touches the field.
    showMessage({}, translatedStringForTag("fb_connect_please_specify_password"), translatedStringForTag("OK"), {},
                guarded(this, [this](int) { inputPassword_->becomeFirstResponder(); }));
}

void RZFBConnectViewController::finish(Choice choice, const QString &buttonName)
{
    // Taking the completion out first makes sure it runs once: a second tap during the pop, or the
    // viewDidDisappear that the pop brings about, finds completion_ empty. Such a second tap isn't
    // tracked either.
    const Completion completion = std::exchange(completion_, {});
    if (!completion)
        return;
    GoogleAnalyticsHelper::trackEvent("'" + buttonName + "' button tapped on 'fbconnect' screen", "fbconnect");
    // The password goes along with Continue alone. For the other choices the completion gets an
    // empty string, even if something was typed.
    const QString password = choice == Choice::Continue ? inputPassword_->text() : QString();
    if (UINavigationController *navigation = navigationController(*this))
        navigation->popViewController(true);
    // The pop may release the last reference to this controller, so from here on only local values
    // are used. It also means that the completion can show another screen after this one has been
    // told to leave.
    completion(choice, password);
}
