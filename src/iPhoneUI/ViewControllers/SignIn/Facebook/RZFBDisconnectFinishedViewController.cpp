/*
 * Reports that the link is gone, in one of two texts chosen by hasResvanaPassword_, and leaves the
 * next step to doneCommand_. The screen doesn't close itself: its back button is hidden and its
 * one button just runs the command, so the creator has to navigate away there.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBDisconnectFinishedViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"

RZFBDisconnectFinishedViewController::RZFBDisconnectFinishedViewController(QString email, bool hasResvanaPassword,
                                                                           std::function<void()> done)
    : showEmail_(std::move(email)), hasResvanaPassword_(hasResvanaPassword), doneCommand_(std::move(done))
{
}

void RZFBDisconnectFinishedViewController::viewDidLoad()
{
    SignInScreen::viewDidLoad();
    navigationItem(*this).setHidesBackButton(true);
}

void RZFBDisconnectFinishedViewController::configureViews(UIStackView &column)
{
    labelDisconnected_ = makeLabel(resvanaSubtitle(), textColor());
    btnDone_ = std::make_shared<RUIButton>();
    btnDone_->setTintColor(resvanaBrightBlueColor());
    // The command is called without a check, so it must not be empty: calling an empty
    // std::function throws std::bad_function_call.
    btnDone_->onTap([this] { doneCommand_(); });
    column.addArrangedSubview(labelDisconnected_);
    column.addArrangedSubview(btnDone_);
    column.addArrangedSubview(makeSpacer());
}

void RZFBDisconnectFinishedViewController::localize()
{
    showTranslation(*this, "fb_facebook_disconnected");
    // The address becomes part of a text that is parsed for tags below, so it has to be escaped
    // before it is inserted. Otherwise characters in it could be read as markup.
    const QString email = RZAttributedStringProvider::escapeString(showEmail_);
    const QString text = hasResvanaPassword_
        ? translatedStringForTag("fb_youve_disconnected_from_facebook", email)
        : translatedStringForTag("fb_youve_disconnected_from_facebook_no_password", email);
    labelDisconnected_->setAttributedText(
        RZAttributedStringProvider::attributedStringForTag(text, {.font = resvanaSubtitle(), .color = textColor()}));
    showTranslation(*btnDone_, "fb_ok_got_it");
}

void RZFBDisconnectFinishedViewController::viewDidAppear(bool animated)
{
    SignInScreen::viewDidAppear(animated);
    // The two names keep accounts with and without a password apart in the statistics.
    GoogleAnalyticsHelper::trackScreen(
        hasResvanaPassword_ ? "Disconnect from Facebook screen (finished) - Resvana account (fbdisconnected)"
                            : "Disconnect from Facebook screen (finished) - FB-only account (fbdisconnected)");
}
