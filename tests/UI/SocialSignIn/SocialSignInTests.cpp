/*
 * Plays through signing in with Facebook, WeChat and Google against the test servers, including
 * refusals, lost connections and foreign answers. A test starts a request, which usually presents
 * a consent page, and answers it by tapping a button there. The completion appends a token, code
 * or error number to one shared list, which takeResults hands over and empties. Comparing that
 * list as a whole shows both the outcome and that each request completed just once. Facebook's
 * session also lives in the keychain, where later controllers find it.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/URLLoading/URLError.h"
#include "UI/ScreensUnderTest.h"
#include "UI/Sharing/RZWechatShare.h"
#include "UI/SocialSignIn/FBConnectController.h"
#include "UI/SocialSignIn/FacebookError.h"
#include "UI/SocialSignIn/GoogleSignInService.h"
#include "UI/SocialSignIn/RZWechatController.h"

namespace {

class SocialSignInTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    // The window belongs to a base class and the screen is a member, so both exist by the time
    // this body runs.
    SocialSignInTests() { driver.open(screen); }

    // Waits for the page to come to rest before tapping, and again afterwards so that the
    // completion and the dismissal can run.
    void answer(const QString &buttonName)
    {
        driver.waitFor(button(buttonName));
        driver.settle();
        driver.tap(button(buttonName));
        driver.settle();
    }

    // Starts a sign-in. The result is "token userID" or an error's code.
    void askFacebook()
    {
        facebook->getAccessToken([this](const FacebookAccessToken &token, const Error &error) {
            results << (error ? QString::number(error.code()) : token.text + ' ' + token.userID);
        });
    }
    void askWechat()
    {
        wechat->getAuthorizationCode([this](const QString &code, const Error &error) {
            results << (error ? QString::number(error.code()) : code);
        });
    }
    // Settles first so that late completions are included, then empties the list, so a second
    // completion would show up in this or a following comparison.
    QStringList takeResults()
    {
        driver.settle();
        return std::exchange(results, {});
    }
    // Cleared entries read as empty strings, which is how the tests recognise that a session has
    // been closed.
    static QStringList savedToken()
    {
        const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
        return {keychain.objectForKey("FBAccessTokenKey"), keychain.objectForKey("FBExpirationDateKey")};
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<FBConnectController> facebook = FBConnectController::sharedInstance();
    const std::shared_ptr<RZWechatController> wechat = RZWechatController::sharedInstance();
    QStringList results;
    // The number is kept as text because the results list holds tokens and error codes alike as
    // strings.
    static inline const QString cancelled = QString::number(int(LoginError::Cancelled));
};

} // namespace

TEST_F(SocialSignInTests, FacebookSessionIsRestoredUntilItsTokenExpires)
{
    askFacebook();
    driver.waitFor(button("Continue as Freya Nolan"));
    driver.settle();
    driver.saveScreenshot("Facebook consent");
    answer("Continue as Freya Nolan");
    EXPECT_EQ(takeResults(), QStringList("fb-only 900001"));
    driver.waitUntil([&] { return facebook->fbUser().has_value(); });
    EXPECT_EQ(facebook->fbUser()->name, "Freya Nolan");
    askFacebook(); // the open session
    EXPECT_EQ(takeResults(), QStringList("fb-only 900001"));

    // A new controller has no session in memory, as after a restart, so it can learn of the user
    // only through the saved token.
    const auto atNextStart = std::make_shared<FBConnectController>();
    atNextStart->checkCachedFacebookSession();
    driver.waitUntil([&] { return atNextStart->fbUser().has_value(); });

    // Moves the clock past the token's expiry. The check by a further new controller then removes
    // both saved entries.
    Calendar::setNow(Calendar::now().addDays(60));
    std::make_shared<FBConnectController>()->checkCachedFacebookSession();
    EXPECT_EQ(savedToken(), QStringList({"", ""}));
    // The first controller still holds its user in memory, since the expiry was noticed by another
    // one. Closing clears that too.
    facebook->closeAndClearTokenInformation();
    EXPECT_FALSE(facebook->fbUser());
}

TEST_F(SocialSignInTests, ClosesFacebookSessionWhenFacebookRefusesItsToken)
{
    RZKKeyChain::localKeychain().setObject("unknown", "FBAccessTokenKey");
    // With an expiry one day ahead the token passes the check of its date, so only the server's
    // refusal can lead to the entries being cleared.
    RZKKeyChain::localKeychain().setObject(Calendar::now().addDays(1).toString(Qt::ISODateWithMs),
                                           "FBExpirationDateKey");
    facebook->checkCachedFacebookSession();
    driver.waitUntil([] { return savedToken() == QStringList({"", ""}); });
}

TEST_F(SocialSignInTests, KeepsFacebookSessionWhenTheConnectionIsLost)
{
    askFacebook();
    answer("Continue as Freya Nolan");
    const QStringList token = savedToken();
    injectFault({{"fault", "drop"}, {"calls", "*facebook/me"}, {"times", 1}});
    const auto atNextStart = std::make_shared<FBConnectController>();
    atNextStart->checkCachedFacebookSession();
    // The fault applies to one call and leaves the list once used. Waiting for this proves that
    // the request was made and lost; otherwise the comparison could pass before anything had
    // happened.
    driver.waitUntil([] { return servers().faults().list().isEmpty(); });
    driver.settle();
    EXPECT_EQ(savedToken(), token);
}

TEST_F(SocialSignInTests, EachEndOfTheConsentPageCompletesOnce)
{
    askFacebook();
    answer("Not now");
    EXPECT_EQ(takeResults(), QStringList(cancelled));
    askFacebook();
    // Leaves through the page's Cancel button instead of its refusal. Both report the same
    // cancellation.
    answer("Cancel");
    EXPECT_EQ(takeResults(), QStringList(cancelled));
    injectFault({{"fault", "drop"}, {"calls", "*facebook*"}});
    askFacebook();
    driver.waitUntil([&] { return !results.isEmpty(); });
    EXPECT_EQ(takeResults(), QStringList(QString::number(URLError::ConnectionLost)));
    // After a lost connection the page must close by itself, as no button is tapped here.
    EXPECT_FALSE(screen->presentedViewController());
}

TEST_F(SocialSignInTests, ConsentPageStillReportsAnswerAfterAnotherScreenCoveredIt)
{
    askFacebook();
    driver.waitFor(button("Continue as Freya Nolan"));
    driver.settle();
    // Covers the consent page with another screen. Its disappearance must not be taken for a
    // cancellation, hence the empty results further down.
    screen->presentedViewController()->presentViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    // The consent page dismisses the screen it presents and stays open itself.
    screen->presentedViewController()->dismissViewController(true);
    EXPECT_EQ(takeResults(), QStringList());
    answer("Continue as Freya Nolan");
    EXPECT_EQ(takeResults(), QStringList("fb-only 900001"));
}

TEST_F(SocialSignInTests, IgnoresAnswersThatDoNotReturnTheState)
{
    askFacebook();
    driver.waitFor(button("Not now"));
    driver.settle();
    // The state is absent, empty or different from the one sent. These links still count as
    // handled because they use the sign-in's scheme, but their token is dropped.
    for (const char *link :
         {"resvana-facebook://answer?access_token=foreign", "resvana-facebook://answer?access_token=foreign&state=",
          "resvana-facebook://answer?access_token=foreign&state=1"})
        EXPECT_TRUE(facebook->handleOpenURL(QUrl(link)));
    EXPECT_FALSE(facebook->handleOpenURL(QUrl("resvana://hotel/1")));
    EXPECT_EQ(takeResults(), QStringList());
    // The request is still pending after the foreign links and accepts the real answer.
    answer("Not now");
    EXPECT_EQ(takeResults(), QStringList(cancelled));
}

TEST_F(SocialSignInTests, PublishCheckAsksForMissingPermission)
{
    std::vector<bool> permitted;
    // An empty button name means that no consent page is expected.
    const auto check = [&](const QString &buttonName) {
        facebook->checkIfLoggedToPerformPublish([&](bool isPermitted) { permitted.push_back(isPermitted); });
        if (!buttonName.isEmpty())
            answer(buttonName);
    };
    check("Not now");
    EXPECT_EQ(permitted, std::vector({false}));
    check("Continue as Freya Nolan");
    // Nothing settles after this call, so with the permission already granted the completion has
    // to run before the check returns.
    check({});
    EXPECT_EQ(permitted, std::vector({false, true, true}));
}

TEST_F(SocialSignInTests, ShowsFacebookErrorsExceptCancellation)
{
    const QVariantMap message{{"message", "Facebook is down."}};
    // Each case gives the error, the type expected in the tracked events and the text shown. An
    // error without a message gets a general text, and the cancellation shows none.
    const std::tuple<Error, const char *, QString> cases[] = {
        {{FacebookErrorDomain, 2, message}, "server", "Facebook is down."},
        {{FacebookErrorDomain, 200}, "permisions", "Something went wrong"},
        {{FacebookErrorDomain, 190}, "reopen_session", "Something went wrong"},
        {loginError(LoginError::Cancelled), "user_cancelled", {}},
    };
    for (const auto &[error, type, shown] : cases) {
        (void)eventsSoFar();
        // Reading the events just before has discarded those of the previous case, so the type
        // found at the end belongs to this error.
        int handled = 0;
        facebook->handleError(error, [&] { ++handled; });
        driver.settle();
        // Without an alert the handler has run by now, giving 1. With an alert it is still 0 and
        // becomes 1 after OK is tapped.
        EXPECT_EQ(handled, int(shown.isEmpty()));
        if (!shown.isEmpty()) {
            EXPECT_TRUE(driver.sees(shown)) << type;
            driver.tap(button("OK"));
        }
        driver.settle();
        EXPECT_EQ(handled, 1);
        EXPECT_TRUE(QJsonDocument::fromVariant(eventsSoFar()).toJson().contains(type)) << type;
    }
}

TEST_F(SocialSignInTests, WechatAnswersEveryOperation)
{
    askWechat();
    answer("Continue as Wei Chen");
    EXPECT_EQ(takeResults(), QStringList("wechat-user"));
    askWechat();
    answer("Not now");
    EXPECT_EQ(takeResults(), QStringList(cancelled));

    // Left unanswered on purpose: sending a message below ends it with a cancellation.
    askWechat();
    driver.waitFor(button("Not now"));
    driver.settle();
    QImage photo(300, 200, QImage::Format_RGB32);
    photo.fill(Qt::darkCyan);
    std::vector<int> codes;
    const auto send = [&] {
        wechat->sendMessageRequest(
            {.shareTitle = "Casa Azul", .shareDescription = "By the sea & quiet", .shareImage = photo},
            [&](const RZWechatResponse &response) { codes.push_back(response.errorCode); });
    };
    send();
    // The ampersand must survive the passage through the link's query for the whole description to
    // appear.
    driver.waitFor("By the sea & quiet");
    EXPECT_EQ(takeResults(), QStringList(cancelled)) << "A newer operation replaces the pending one";
    driver.saveScreenshot("WeChat sharing");
    answer("Send to Li Na");
    send();
    answer("Cancel");
    // Both replies are awaited together; their order in the list then has to match the order of
    // sending.
    driver.waitUntil([&] { return codes.size() == 2; });
    EXPECT_EQ(codes, std::vector<int>({RZWechatResponse::Success, RZWechatResponse::Cancelled}));
}

TEST_F(SocialSignInTests, WechatReportsWhenItCannotBeOpened)
{
    // Used for both ways to fail: an alert appears, and after it is closed the pending request
    // ends as cancelled instead of staying open.
    const auto askInVain = [this] {
        askWechat();
        driver.waitFor("WeChat couldn't be opened");
        driver.tap(button("OK"));
        EXPECT_EQ(takeResults(), QStringList(cancelled));
    };
    injectFault({{"fault", "drop"}, {"calls", "*wechat*"}});
    askInVain();
    // With an empty server configuration WeChat is not available at all, whereas before this its
    // server was known but the connection dropped.
    RZServerConfigurationManager::instance().setProduction({});
    EXPECT_FALSE(wechat->isAvailable());
    askInVain();
}

TEST_F(SocialSignInTests, GoogleNeedsTheExperiment)
{
    const auto google = GoogleSignInService::sharedInstance();
    const auto ask = [&] {
        google->signInUsingViewController(*screen, [&](const QString &token) { results << token; });
    };
    google->setup();
    EXPECT_EQ(google->scopes(), QStringList());
    // Without the experiment there is no page to answer: the completion receives an empty token
    // straight away.
    ask();
    EXPECT_EQ(takeResults(), QStringList(""));

    const ExperimentVariant variant("ios_google_sign_in", 1);
    google->setup();
    // The repeated setup must not add the scopes a second time.
    google->setup();
    EXPECT_EQ(google->scopes(), QStringList({"profile", "email"}));
    ask();
    answer("Not now");
    ask();
    answer("Continue as Gita Rao");
    // The refusal also reports an empty token, so the list holds one entry for each of the two
    // requests.
    EXPECT_EQ(takeResults(), QStringList({"", "google-user"}));
}
