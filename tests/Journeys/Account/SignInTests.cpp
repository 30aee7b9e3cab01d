/*
 * Walks through the ways to sign in, from email and password to Facebook, WeChat and Google, along
 * with sign-up, password reset and sign-out. The fixture's helpers find the entry point for phone
 * or tablet and read the tracked steps of the funnel, so one journey can run on both devices.
 * Tests set the device and experiment variants before launch(), then act on screen and compare
 * account() with what is visible. Several restart the app to see what was stored, and faults or
 * revoked tokens produce late and refused answers.
 */
#include "Core/Account/SocialSignIn.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Navigation/RZUI.h"
#include "UI/SocialSignIn/FBConnectController.h"

class SignInTests : public AccountJourney
{
protected:
    // Opens an entry of the account menu. A tablet that is signed out offers "Sign in" instead, so
    // the title is ignored there; once signed in, the title counts on both devices.
    void openAccountEntry(const QString &title = "Sign in or register")
    {
        driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
        driver.settle();
        driver.tap(Device::isTablet() && !account().isAuthenticated() ? "Sign in" : title);
    }

    void waitUntilSignedIn()
    {
        // The account changes before the screens have finished closing, hence the settling
        // afterwards.
        driver.waitUntil([] { return account().isAuthenticated(); });
        driver.settle();
    }

    // "action: label" for each step of the funnel.
    static QStringList funnel()
    {
        QStringList steps;
        // Reads the recorded events in order and keeps those of the login category, so that
        // unrelated tracking can't upset the comparisons.
        for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
            if (event["category"] == "Login Tracking")
                steps << event["action"].toString() + ": " + event["label"].toString();
        }
        return steps;
    }

    void signUpSignInAndSignOut()
    {
        launch();
        openAccountEntry();
        expectWholeTexts("sign-in methods");
        driver.tap(button("Create an account"));
        // This address is already registered, so the first attempt must fail and leave the form
        // open for the second one.
        submitPassword("plain@example.com", "a long secret");
        dismissAlert("There is already an account");
        expectWholeTexts("create account");
        submitPassword("ada@example.com", "a long secret");
        dismissAlert("Your account is ready");
        // Creating an account does not sign the user in; that takes the separate step below.
        EXPECT_FALSE(account().isAuthenticated());

        driver.tap(button("Sign in with email"));
        // The form takes over the address that was just registered. The password can then be typed
        // without looking for its field, since that field has the focus.
        EXPECT_EQ(driver.find(field("Email address")).value(), "ada@example.com");
        driver.type("a long secret");
        expectWholeTexts("sign-in form");
        driver.press(Qt::Key_Return);
        waitUntilSignedIn();
        screenshot("menu after sign-in");
        // Four steps are expected: the refused sign-up, the successful one, the login, and last
        // the interval between creating the account and logging in.
        EXPECT_EQ(funnel(),
                  QStringList({"Create account: Account already exists", "Create account: Success",
                               "Login with email and password: Success", "Create account - Login: interval"}));

        restart();
        EXPECT_FALSE(driver.sees("Sign in to save"));
        // The menu entry now carries the user's display name, so the title is taken from the
        // restored profile.
        openAccountEntry(account().userProfile()->displayName());
        // The phone goes through one more entry to reach the profile; the tablet shows it
        // directly.
        if (!Device::isTablet())
            driver.tap("My profile");
        EXPECT_TRUE(driver.sees(Device::isTablet() ? "ada@example.com" : "Your profile"));
        expectWholeTexts("profile");
        driver.tap(button("Sign out"));
        // Signing out asks for confirmation. Cancelling comes first to prove that the question
        // alone changes nothing.
        driver.tap(button("Cancel"));
        EXPECT_TRUE(account().isAuthenticated());
        driver.tap(button("Sign out"));
        driver.tap(button("Continue"));
        driver.settle();
        EXPECT_TRUE(driver.sees(button(Device::isTablet() ? "Create account" : "Sign in with email")));
        EXPECT_FALSE(driver.sees("ada@example.com"));

        // A second restart shows that the sign-out was stored as well and the account does not
        // come back.
        restart();
        EXPECT_FALSE(account().isAuthenticated());
    }
};

TEST_F(SignInTests, SignsUpSignsInRestartsAndSignsOutOnPhone)
{
    signUpSignInAndSignOut();
}

TEST_F(SignInTests, SignsUpSignsInRestartsAndSignsOutOnTablet)
{
    const ExperimentVariant modern("modern_create_user_account", 1);
    useTablet();
    signUpSignInAndSignOut();
}

TEST_F(SignInTests, BannerOpensSignInThenGreetsAndFolds)
{
    launch();
    screenshot("sign-in banner");
    driver.tap(button("Sign in"));
    screenshot("presented sign-in");
    driver.tap(button("Close"));
    driver.tap(button("Sign in"));
    driver.tap(button("Sign in with email"));
    // Submits the empty form on purpose; the focus must move to the email field.
    driver.tap(button("Sign in"));
    EXPECT_TRUE(driver.find(field("Email address")).view().isFirstResponder()) << "An empty field stops the request";
    // After a wrong password the field is emptied but keeps the focus, so the user can type again
    // at once.
    submitPassword("member@example.com", "wrong");
    dismissAlert("The email address or password is incorrect.");
    EXPECT_EQ(driver.find(field("Password")).view<UITextField>().text(), "");
    EXPECT_TRUE(driver.find(field("Password")).view().isFirstResponder()) << "to type it again";
    // The capital M differs from the address used above, so this also checks that case does not
    // matter when signing in.
    submitPassword("Member@example.com", demoPassword());
    waitUntilSignedIn();
    EXPECT_TRUE(driver.sees("Welcome, "));
    EXPECT_FALSE(driver.sees(button("Sign in")));
    screenshot("greeting");
    // The greeting folds away by itself within these three seconds.
    driver.wait(3);
    driver.settle();
    EXPECT_FALSE(driver.sees("Welcome, "));
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList("RKCSignInRouterViewController")) << "The menu keeps its own";
    openAccountEntry(account().userProfile()->displayName());
    expectWholeTexts("member profile");
}

TEST_F(SignInTests, LateSignInKeepsTheScreenThatTheUserHasOpened)
{
    launch();
    openAccountEntry();
    // Keeps the login request under way long enough to cancel the form, go back and open another
    // screen.
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "mobile.login"}});
    signInOnScreen("plain@example.com");
    driver.waitFor(button("Cancel")).tap();
    driver.settle();
    driver.tap(button("Back"));
    openAccountEntry("Reservations");
    driver.settle();
    const auto screen = RZUI::shared().visibleScreen();
    // Stops the test if the login has already finished, because the comparison below would then
    // prove nothing.
    ASSERT_FALSE(account().isAuthenticated());
    waitUntilSignedIn();
    // The late success must not close or replace the screen that the user opened in the meantime.
    EXPECT_EQ(RZUI::shared().visibleScreen(), screen);
}

TEST_F(SignInTests, ClosedBannerStaysHiddenAfterRestart)
{
    launch();
    driver.tap(button("Close"));
    EXPECT_FALSE(driver.sees("Sign in to save"));
    restart();
    EXPECT_FALSE(driver.sees("Sign in to save"));
}

TEST_F(SignInTests, ResetsPasswordAndReportsDropOffAfterRestart)
{
    launch();
    openAccountEntry();
    driver.tap(button("Sign in with email"));
    driver.type("plain@example.com");
    driver.tap(button("Forgot your password?"));
    EXPECT_FALSE(driver.sees(field("Password")));
    expectWholeTexts("password reset");
    // Fault 1008 has to reach the user as the alert about too many attempts and the funnel as "Too
    // many calls".
    injectFault({{"fault", "fault"}, {"amount", 1008}, {"calls", "mobile.resetPassword"}});
    driver.tap(button("Reset password"));
    dismissAlert("too many attempts");
    // Without clearing the faults, the second attempt would be refused like the first.
    servers().faults().clear();
    driver.tap(button("Reset password"));
    dismissAlert("Check your inbox");
    EXPECT_TRUE(driver.sees(field("Password")));
    EXPECT_EQ(funnel(), QStringList({"Reset password: Too many calls", "Reset password: Success"}));

    quit();
    // Moves the clock to ten seconds before a full hour. The 11 seconds waited below add up to
    // 3601, just past it.
    Calendar::setNow(Calendar::now().addSecs(3590));
    launch();
    // Nothing may be reported yet: the hour is not over, and the steps of the earlier run are not
    // recorded again.
    EXPECT_EQ(funnel(), QStringList());
    driver.wait(11);
    EXPECT_EQ(funnel(), QStringList("Reset password - Drop off: "));
}

TEST_F(SignInTests, SignsInAgainAfterTokenHasExpired)
{
    useTablet();
    launch();
    signIn("plain@example.com");
    // Revoked while the app still holds the token, so the restarted app learns of it from the
    // server's refusal.
    control("revokeTokens", {{"email", "plain@example.com"}});
    restart();
    driver.waitFor(button("Cancel"));
    driver.settle();
    EXPECT_FALSE(account().isAuthenticated());
    driver.tap(button("Sign in"));
    expectWholeTexts("presented sign-in");
    signInOnScreen("plain@example.com");
    waitUntilSignedIn();
    EXPECT_FALSE(driver.sees(field("Password")));
}

TEST_F(SignInTests, AsksForPasswordBeforeLinkingFacebook)
{
    // Stands in for the Facebook session. It delivers a token at once, within the call, and isOpen
    // shows whether the app has closed the session.
    struct Facebook : FacebookSession
    {
        void getAccessToken(std::function<void(const FacebookAccessToken &, const Error &)> completion) override
        {
            isOpen = true;
            completion({"fb-unlinked", "1"}, {});
        }
        void closeAndClearTokenInformation() override { isOpen = false; }
        bool isOpen = false;
    };
    launch();
    openAccountEntry();
    const auto facebook = std::make_shared<Facebook>();
    PluggedIn<FacebookSession>::set(facebook);
    // Runs twice: first to back out of the password question, then to answer it.
    const auto startSignIn = [&] {
        driver.tap(button("Sign in with Facebook"));
        driver.waitFor("You already have an account");
        driver.settle();
    };
    startSignIn();
    expectWholeTexts("Facebook link");
    driver.swipeBack();
    // Swiping back counts as cancelling, so the app must close the Facebook session and not leave
    // it open for the next attempt.
    EXPECT_FALSE(facebook->isOpen);
    startSignIn();
    driver.find(field("Password")).type(demoPassword());
    driver.tap(button("Continue"));
    waitUntilSignedIn();
    EXPECT_EQ(funnel(),
              QStringList({"Login with Facebook: User cancelled when asked for Resvana password",
                           "Login with Facebook: Success"}));
}

TEST_F(SignInTests, SignsInThroughFacebookAndShowsTheUserAfterRestart)
{
    useTablet();
    launch();
    openAccountEntry();
    driver.tap(button("Sign in with Facebook"));
    driver.waitFor(button("Continue without email"));
    driver.settle();
    expectWholeTexts("Facebook consent");
    // Withholding the address leads to an alert, after which the same button starts a fresh
    // attempt.
    driver.tap(button("Continue without email"));
    dismissAlert("We need your email address");
    driver.tap(button("Sign in with Facebook"));
    driver.waitFor(button("Continue as Bruno Tavares"));
    driver.settle();
    driver.tap(button("Continue as Bruno Tavares"));
    waitUntilSignedIn();
    // No address was typed, so it must come from the account chosen on the consent page.
    EXPECT_EQ(account().authEmail(), "both@example.com");

    restart();
    openAccountEntry(account().userProfile()->displayName());
    driver.waitFor("Bruno Tavares");
    screenshot("profile with Facebook user");
    account().logout();
    driver.settle(); // closes the profile
    restart();
    // The user stored by Facebook sign-in must be gone after logging out, even for a newly started
    // app.
    EXPECT_FALSE(FBConnectController::sharedInstance()->fbUser());
}

TEST_F(SignInTests, SignsInThroughWeChat)
{
    const ExperimentVariant wechat("ios_china_login_wechat", 1);
    launch();
    setLanguage("zh");
    RZUI::shared().openScreen("profile");
    driver.settle();
    // The app is in Chinese, so the button is found through its translation tag.
    driver.tap(button(translatedStringForTag("ios_long_login_sign_in_wechat")));
    driver.waitFor("Wei Chen");
    expectWholeTexts("WeChat consent");
    driver.tap("Wei Chen");
    waitUntilSignedIn();
    EXPECT_EQ(account().authEmail(), "wechat@example.com");
}

TEST_F(SignInTests, RefusesSignInWithGoogle)
{
    const ExperimentVariant google("ios_google_sign_in", 1);
    launch();
    openAccountEntry();
    driver.tap(button("Sign in with Google"));
    driver.waitFor(button("Continue as Gita Rao"));
    driver.settle();
    driver.tap(button("Continue as Gita Rao"));
    // The consent page works as usual; the refusal comes afterwards, and the account must stay
    // signed out.
    dismissAlert("This way of signing in isn't available");
    EXPECT_FALSE(account().isAuthenticated());
}

TEST_F(SignInTests, PlainLookShowsWholeTextsInEachLanguage)
{
    useTablet();
    const ExperimentVariant plain("ios_ondrevo_login_screen_back_to_previous_base_ipad", 1);
    launch();
    // Asserted, since the loop would otherwise examine whatever screen happened to be open.
    ASSERT_TRUE(RZUI::shared().openScreen("profile"));
    for (const char *language : {"en", "de", "ja"}) {
        setLanguage(language);
        expectWholeTexts("plain sign-in");
    }
}

TEST_F(SignInTests, ProfileTabFollowsSignIn)
{
    const ExperimentVariant tabs("replace_app_side_menu_with_tab_bar_iphone", 1);
    launch();
    driver.tap("Profile");
    expectWholeTexts("profile tab");
    signInOnScreen("plain@example.com");
    waitUntilSignedIn();
    EXPECT_TRUE(driver.sees("My profile"));
}

TEST_F(SignInTests, RightToLeftHidesBannerAndMirrorsForm)
{
    launch();
    setLanguage("ar");
    // In Arabic the banner's button is missing, so the form is opened through the profile screen
    // instead.
    EXPECT_FALSE(driver.sees(button(translatedStringForTag("ios_wish_lists_sign_in_cta"))));
    RZUI::shared().openScreen("profile");
    driver.settle();
    driver.tap(button(translatedStringForTag("ios_login_sign_in_email")));
    expectWholeTexts("sign-in form");
}
