#include "iPhoneUI/ViewControllers/Profile/RZProfileNavigator.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Navigation/SideMenuViewController.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

RZProfileNavigator::RZProfileNavigator() : signInViewController_(std::make_shared<RKCSignInRouterViewController>())
{
    setSideMenuItem(*this, std::make_shared<SideMenuItem>());
    signInViewController_->configureWithSuccessCallback(guarded(this, [this] { didSignIn(); }));
    profileObserver_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { updatePresentation(); });
    languageObserver_ = NotificationCenter::observe(RZLanguageChange, [this](const auto &) { updateSideMenuItem(); });
    updatePresentation();
}

void RZProfileNavigator::updatePresentation()
{
    updateSideMenuItem();
    const bool isSignedIn = RZUserProfileService::instance().isAuthenticated();
    if (!viewControllers().empty() && isSignedIn == (viewControllers().front() != signInViewController_))
        return;
    RZCrashlyticsWrapper::setSelector("setRelevantViewController", *this);
    std::shared_ptr<UIViewController> screen = signInViewController_;
    if (isSignedIn)
        screen = std::make_shared<RZProfileViewController>();
    installSideMenuBarButtonItem(*screen);
    setResvanaStyle(*navigationBar());
    setViewControllers({screen});
}

void RZProfileNavigator::updateSideMenuItem()
{
    const RZUserProfileService &account = RZUserProfileService::instance();
    QString title = translatedStringForTag("ios_sign_in_create_account");
    if (account.isAuthenticated())
        title = account.userProfile() ? account.userProfile()->displayName() : account.authEmail();
    sideMenuItem(*this).setTitle(title.isEmpty() ? translatedStringForTag("ios_my_stay_profile") : title);
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    avatar_.fetchUserIcon([this](const UIImage &image) {
        sideMenuItem(*this).setImage(image.withRenderingMode(UIImageRenderingMode::AlwaysOriginal));
    });
}

void RZProfileNavigator::didSignIn()
{
    SideMenuViewController *menu = sideMenuController(*this);
    if (!menu) // with tabs, or if the user has moved on
        return;
    RZUI::shared().openHomePage();
    menu->setMenuOpen(true, true);
}
