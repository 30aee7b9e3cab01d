#include "iPhoneUI/ViewControllers/Profile/RZProfileViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/ViewUtilities/LayerEffects.h"

static void askToSignOut()
{
    const auto track = [](const QString &action, const QString &event) {
        GoogleAnalyticsHelper::trackEvent(action, "logout");
        EventLog::skrell(event);
    };
    track("alert", "logoutAlert");
    showMessage(translatedStringForTag("ios_logout_message"), translatedStringForTag("ios_logout_title"),
                translatedStringForTag("cancel"), {translatedStringForTag("proceed")},
                AccountSession::current().guard([track](int index) {
                    if (index == 0)
                        return track("cancel", "logoutCancelled");
                    track("confirmed", "logoutConfirmed");
                    RZUserProfileService::instance().logout();
                }));
}

void RZProfileViewController::viewDidLoad()
{
    constexpr double avatarSide = 80, widest = 480;
    const auto avatar = labelWithCustomFont(resvanaFontWithSize(44), "ricon-avatar", resvanaNavyBlueColor());
    avatar->setTextAlignment(TextAlignment::Center);
    avatar->setBackgroundColor(resvanaNavyBlueColor05());
    avatar->layer()->setCornerRadius(avatarSide / 2);
    greeting_ = styledLabel(resvanaHeading1Bold(), resvanaGrayColor01(), 0);
    greeting_->setAccessibilityTraits(TraitHeader);
    email_ = styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0);
    membership_ = styledLabel(resvanaSubtitleMedium(), resvanaYellowColor01(), 0);
    for (const auto &label : {greeting_, email_, membership_})
        label->setTextAlignment(TextAlignment::Center);
    signOutButton_ = std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined);
    signOutButton_->setTintColor(resvanaBrightBlueColor());
    signOutButton_->onTap(askToSignOut);

    const auto card = columnOf({columnOf({avatar}, 0, UIStackViewAlignment::Center),
                                columnOf({greeting_, email_, membership_}, 4), signOutButton_},
                               20);
    card->setLayoutMargins({28, 20, 20, 20});
    card->setLayoutMarginsRelativeArrangement(true);
    showAsCard(*card);
    view()->setBackgroundColor(resvanaGrayColor05());
    addConstrainedSubviews(*view(), {card});
    activate({
        avatar->width() == avatarSide,
        avatar->height() == avatarSide,
        card->top() == topLayoutGuide()->bottom() + 16,
        card->centerX() == view()->centerX(),
        card->width() <= widest,
        (card->width() == view()->width() - 32).withPriority(UILayoutPriorityRequired - 1),
    });
    profileObserver_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { showProfile(); });
    languageChange();
}

void RZProfileViewController::languageChange()
{
    if (!isViewLoaded())
        return;
    setTitle(translatedStringForTag("ios_my_stay_profile"));
    membership_->setText(translatedStringForTag("ios_profile_profile_header_description_lumaro"));
    signOutButton_->setTitle(translatedStringForTag("logout"));
    showProfile();
}

void RZProfileViewController::showProfile()
{
    const RZUserProfileService &account = RZUserProfileService::instance();
    const QString name = account.userProfile() ? account.userProfile()->firstName : QString();
    greeting_->setText(name.isEmpty() ? translatedStringForTag("ios_profile_profile_header_title_generic")
                                      : translatedStringForTag("ios_profile_profile_header_title_named", name));
    email_->setText(account.authEmail());
    membership_->setHidden(!account.isLumaro());
}
