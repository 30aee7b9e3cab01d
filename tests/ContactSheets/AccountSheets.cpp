/*
 * Tours the screens around the account and the menu for the contact sheets, once signed out and
 * once signed in. Each visit gets a name and either a route or the steps that lead to the screen.
 * Steps that both tests need are in the fixture, and tablets get extra visits for their menu's
 * buttons.
 */
#include "ContactSheets/ScreenTour.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Navigation/Routes/NotificationRoutes.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"

class AccountSheets : public ScreenTour
{
protected:
    void visitMenu()
    {
        visit("Menu", [this] { Device::isTablet() ? tap("tablet_menu_account"_tag) : tap("menu"_tag); });
        // The entries come from the registry, so a newly installed one is visited without a change
        // here. The steps refer to the entry of this round and must run before visit returns.
        for (const TopLevelScreen &entry : resvana->features().menuEntries())
            visit(entry.identifier, [&] { RZUI::shared().openScreen(entry.identifier); });
    }
    void visitTabletButtons()
    {
        for (const TranslationTag name : {"tablet_menu_settings"_tag, "tablet_menu_about"_tag, "ios_pb_messages"_tag,
                                          "tablet_menu_notifications"_tag}) {
            const QString title = translatedStringForTag(name);
            // Which buttons exist depends on the state of the app, and those not on screen are
            // skipped.
            if (driver.sees(button(title)))
                visit(title, [&] { driver.tap(button(translatedStringForTag(name))); });
        }
        // Opened by its route, as it isn't among the buttons above.
        visit("Reservations", TabletReservationsRoute{});
    }
};

TEST_F(AccountSheets, MenuSignedOut)
{
    launchInChosenLanguage();
    visitMenu();
    if (Device::isTablet())
        visitTabletButtons();
    visit("Sign in", SignInRoute{});
    // The steps begin at the sign-in screen again and don't rely on where the last visit ended.
    visit("Create an account", [this] {
        go(SignInRoute{});
        tap("sign_up"_tag);
    });
    visit("Sign in with an address", [this] {
        go(SignInRoute{});
        tap("ios_login_sign_in_email"_tag);
    });
    visit("Forgotten password", [this] {
        go(SignInRoute{});
        tap("ios_login_sign_in_email"_tag);
        tap("ios_login_forgot_password"_tag);
    });
}

TEST_F(AccountSheets, MenuSignedIn)
{
    launchSignedIn();
    visitMenu();
    if (Device::isTablet()) {
        visitTabletButtons();
        // Visited on tablets only, while the routes below are opened on both kinds of device.
        visit("Profile", ProfileRoute{});
    }
    visit("Edit profile", EditProfileRoute{});
    visit("Kinds of notifications", NotificationSettingsRoute{});
    visit("Customer service", CustomerCareRoute{});
    visit("Loyalty", LumaroIntroductionRoute{});
    visit("Loyalty, aspiring", LumaroIntroductionRoute{.forAspiringLumaro = true});
}
