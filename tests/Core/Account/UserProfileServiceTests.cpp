/*
 * Runs the account service against test servers and follows a user through sign-in, profile
 * reload, Facebook linking and logout, including what is left in storage. Doubles stand in for the
 * application, the Facebook session and, where needed, the keyring, while control() and
 * injectFault() change what the server knows or answers. errorOf() turns a call with a completion
 * into the Error it ends with, and a false Error means success. Tests about leftovers of an
 * earlier run write them to storage before they first call service(), so that the service starts
 * from them.
 */
#include "Core/Account/AccountRequests.h"
#include "Core/Account/RKCAuthenticationManager.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/Requests/Account/RZKCreateUserAccountRequestConfig.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FakeSecretService.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/URLLoading/URLError.h"
#include "Support/FullDisk.h"

#include <QFile>

namespace {

// Answers at once, inside getAccessToken, with the token a test has set. isOpen lets a test see
// whether the session was closed again after use.
class FacebookDouble : public FacebookSession
{
public:
    void getAccessToken(std::function<void(const FacebookAccessToken &, const Error &)> completion) override
    {
        // Must come before the completion, which may close the session; set afterwards, it would
        // mark a closed session as open.
        isOpen = true;
        completion({token, "1"}, {});
    }
    void closeAndClearTokenInformation() override { isOpen = false; }

    QString token;
    bool isOpen = false;
};

class UserProfileServiceTests : public ServersUnderTest
{
protected:
    // Both doubles exist here although they are declared at the end of the class, because member
    // initializers run before the constructor's body.
    UserProfileServiceTests()
    {
        ApplicationServices::plugIn(application);
        PluggedIn<FacebookSession>::set(facebook);
    }

    static RZUserProfileService &service() { return RZUserProfileService::instance(); }
    static Error signIn(const QString &email, const QString &password = demoPassword())
    {
        return errorOf([&](auto done) { service().loginWithEmail(email, password, done); });
    }
    // Asks the server's own accounts, not the client, so it shows whether a logout really reached
    // the server.
    static bool serverAccepts(const QString &token)
    {
        return Accounts(servers().world()).findByToken(token).has_value();
    }
    // A keyring that waits for the user to unlock it.
    static std::shared_ptr<FakeSecretService> useLockedKeyring(const QByteArray &entry = {})
    {
        const auto keyring = std::make_shared<FakeSecretService>();
        keyring->entry = entry;
        keyring->isLocked = true;
        keyring->answer = FakeSecretService::Answer::None;
        SecretService::temporary() = keyring;
        return keyring;
    }
    // The marker file exists while the keychain couldn't be brought up to date, so that a token
    // found there isn't taken for the current one.
    static bool isStoredTokenStale() { return QFile::exists(AppFolders::applicationSupport() + "/AuthTokenIsStale"); }
    // An invalid value means that no logout is waiting to be repeated.
    static QVariant failedLogoutRetries() { return AccountStorage::value("resilent_logout_try_count"); }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<FacebookDouble> facebook = std::make_shared<FacebookDouble>();
};

} // namespace

TEST_F(UserProfileServiceTests, SignsOutBeforeAnotherUserSignsIn)
{
    QStringList changes;
    const Subscription observer =
        NotificationCenter::observe(UserProfileChangedNotification, [&](const Notification &change) {
            // Reads the identity inside the observer, which proves that it is already updated when
            // the notification is posted.
            changes << QString("%1>%2 member %3")
                           .arg(change.info[UserWasAuthenticatedInfoKey].toInt())
                           .arg(change.info[UserIsAuthenticatedInfoKey].toInt())
                           .arg(int(RequestIdentity::current().isLumaro));
        });
    EXPECT_FALSE(signIn("member@example.com"));
    const AccountSession first = AccountSession::current();
    // Signing in again as the same user keeps the session, so what belongs to the account stays
    // valid.
    EXPECT_FALSE(signIn("member@example.com"));
    EXPECT_TRUE(first.isCurrent());
    EXPECT_FALSE(signIn("employee@example.com"));
    EXPECT_FALSE(first.isCurrent());
    // The second entry is the repeated sign-in. The employee's sign-in causes two changes: first
    // the member is signed out, then the new user appears, so observers don't see one user turn
    // into another.
    EXPECT_EQ(changes, (QStringList{"0>1 member 1", "1>1 member 1", "1>0 member 0", "0>1 member 0"}));
    EXPECT_TRUE(RequestIdentity::current().usesBusinessTool);
    EXPECT_EQ(RequestIdentity::current().authToken, service().authToken());
}

TEST_F(UserProfileServiceTests, SignsInWithEachMethod)
{
    const auto user = [] { return orEmpty(service().userProfile()).userId; };
    EXPECT_FALSE(errorOf([](auto done) { service().loginWithFBAccessToken({"fb-only", "1"}, done); }));
    EXPECT_EQ(service().authEmail(), "facebook@example.com");
    EXPECT_FALSE(errorOf([](auto done) { service().loginWithWechatAccessToken("wechat-user", done); }));
    EXPECT_EQ(user(), DemoAccount::WeChat);
    // The server issues the ID and token of a one-time login for this address, and the client
    // redeems both below.
    const QVariantMap link = control("issueOneTimePassword", {{"email", "plain@example.com"}});
    EXPECT_FALSE(errorOf([&](auto done) {
        service().loginWithOneTimePasswordId(link["otp_id"].toString(), link["otp_token"].toString(), done);
    }));
    EXPECT_EQ(user(), DemoAccount::Plain);

    // The address of this Facebook user already has an account, so the login fails but reports the
    // address. The same token together with that account's password then succeeds.
    const Error merge = errorOf([](auto done) { service().loginWithFBAccessToken({"fb-unlinked", "1"}, done); });
    EXPECT_TRUE(isLoginError(merge, LoginError::FacebookEmailHasAccount));
    EXPECT_EQ(merge.details()[RZLoginErrorFacebookEmailKey], "unlinked@example.com");
    EXPECT_FALSE(
        errorOf([](auto done) { service().loginWithFBAccessToken({"fb-unlinked", "1"}, demoPassword(), done); }));
    EXPECT_EQ(user(), DemoAccount::SameEmailAsFacebook);
}

TEST_F(UserProfileServiceTests, FailedLoginKeepsAccountAndAPITokenButNoPassword)
{
    EXPECT_FALSE(signIn("plain@example.com"));
    const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
    // Stored under its own key and not under an address, so it must survive when the passwords
    // below are removed.
    keychain.setObject("device", "API_TOKEN");
    // The profile's address differs from the one that was used to sign in.
    EXPECT_TRUE(
        service().updateUserProfile({{"uid", qint64(DemoAccount::Plain)}, {"email_address", "ada@example.com"}}, true));
    const QStringList addresses{"plain@example.com", "ada@example.com"};
    for (const QString &address : addresses)
        keychain.setObject("secret", address);
    using enum LoginError;
    // Each pair is a server error code and the LoginError it must become. The first one is spelled
    // std::pair because the type of the list is deduced from it.
    for (const auto &[fault, expected] : {std::pair{1007, TooManyAttempts},
                                          {3004, AuthenticationFailed},
                                          {3028, AuthenticationFailed},
                                          {3023, Other},
                                          {3026, Other}}) {
        // The fault is used up by one call, so each round meets just its own code.
        injectFault({{"fault", "fault"}, {"amount", fault}, {"calls", "mobile.login"}, {"times", 1}});
        const Error error = signIn("member@example.com");
        EXPECT_TRUE(isLoginError(error, expected)) << fault;
        // A space shows that the message is a sentence for the user and not a bare tag or code.
        EXPECT_TRUE(error.message().contains(' ')) << fault;
    }
    // Has no "times", unlike the fault above, so a repeated attempt is dropped too.
    injectFault({{"fault", "drop"}, {"calls", "mobile.login"}});
    EXPECT_EQ(signIn("member@example.com").message(), translatedStringForTag("no_internet_message"));
    // After six failed attempts to switch to another account, the former user is still signed in.
    EXPECT_EQ(service().authEmail(), "plain@example.com");
    EXPECT_EQ(keychain.objectForKey("API_TOKEN"), "device");
    for (const QString &address : addresses)
        EXPECT_EQ(keychain.objectForKey(address), "") << qPrintable(address);
}

TEST_F(UserProfileServiceTests, OnlyLatestLoginCounts)
{
    const Error first = errorOf([](auto done) {
        service().loginWithEmail("member@example.com", demoPassword(), done);
        // Starts and finishes a second login while the first one is pending. The first must still
        // call its completion, with Cancelled, and its late result must not replace the newer
        // user.
        EXPECT_FALSE(signIn("plain@example.com"));
    });
    EXPECT_TRUE(isLoginError(first, LoginError::Cancelled));
    EXPECT_EQ(service().authEmail(), "plain@example.com");
}

TEST_F(UserProfileServiceTests, ReloadAlwaysCompletesAndSignsOutOnInvalidToken)
{
    const auto reload = [] { return errorOf([](auto done) { service().reloadUserProfile(done); }); };
    // Without a user there is nothing to load, yet the completion has to run.
    EXPECT_TRUE(isLoginError(reload(), LoginError::SignedOut));
    EXPECT_FALSE(signIn("plain@example.com"));
    application->isOnline = false;
    EXPECT_TRUE(isConnectionProblem(reload()));
    application->isOnline = true;

    // Changes the account on the server alone, so the client can learn of it just by reloading.
    control("changeAccount", {{"email", "plain@example.com"}, {"profile", QVariantMap{{"is_lumaro", 1}}}});
    EXPECT_FALSE(reload());
    EXPECT_TRUE(RequestIdentity::current().isLumaro);

    // An update without a user ID, or with the ID of another user, is refused and leaves the
    // current profile as it was.
    EXPECT_FALSE(service().updateUserProfile({{"first_name", "No ID"}}, false));
    EXPECT_FALSE(service().updateUserProfile({{"uid", qint64(DemoAccount::Member)}}, false));
    EXPECT_TRUE(service().isLumaro());

    // A revoked token can't be used again, so the reload reports the error and also signs the user
    // out. The connection problem above did not do that.
    control("revokeTokens", {{"email", "plain@example.com"}});
    EXPECT_EQ(reload().code(), RPCErrorCodeAuthTokenInvalid);
    EXPECT_FALSE(service().isAuthenticated());
}

TEST_F(UserProfileServiceTests, SignOutCancelsReloadAndEndsServerSession)
{
    EXPECT_FALSE(signIn("plain@example.com"));
    // Kept now, because the service forgets its token on logout.
    const QString token = service().authToken();
    const Error reload = errorOf([](auto done) {
        service().reloadUserProfile(done);
        service().logout();
    });
    EXPECT_TRUE(isLoginError(reload, LoginError::Cancelled));
    EXPECT_FALSE(service().userProfile());
    // The server is told in the background. The retry count disappears once it has accepted the
    // logout, and checking the token earlier could find it still valid.
    EXPECT_TRUE(waitFor([] { return !failedLogoutRetries().isValid(); }));
    EXPECT_FALSE(serverAccepts(token));
}

TEST_F(UserProfileServiceTests, StaysSignedOutAfterRestartOfFullDevice)
{
    EXPECT_FALSE(signIn("plain@example.com"));
    // Writes the sign-in to disk while there is room, so that the restart below finds an account
    // that it must not restore.
    KeyValueStorage::defaultStorage().synchronize();
    // Stays in force until the end of the test, so neither the logout nor the steps after it can
    // rely on writing.
    const FullDisk full;
    service().logout();
    // Stands for a restart: the next service() call builds a new service from what is on disk.
    Singletons::reset(Singletons::Lifetime::Application);
    EXPECT_FALSE(service().isAuthenticated());
    service().performInitialUserUpdate();
    EXPECT_TRUE(AccountStorage().profile().isEmpty());
}

TEST_F(UserProfileServiceTests, RepeatsEachLogoutUntilServerAcceptsIt)
{
    EXPECT_FALSE(signIn("plain@example.com"));
    const QString first = service().authToken();
    // With "drop" the server doesn't see the call; with "status" it signs out and then fails.
    injectFault({{"fault", "drop"}, {"calls", "mobile.logout"}, {"times", 8}});
    // With the clock held, the waits between attempts pass through Clock::advance below and not in
    // real time.
    Clock::hold();
    service().logout();
    // Signs in while the first logout is still unconfirmed. The second logout then has to join the
    // first, because replacing it would leave the first token valid on the server.
    EXPECT_FALSE(signIn("member@example.com"));
    const QString second = service().authToken();
    service().logout();
    EXPECT_TRUE(waitFor([&] {
        Clock::advance(30);
        return !failedLogoutRetries().isValid();
    }));
    EXPECT_FALSE(serverAccepts(first));
    EXPECT_FALSE(serverAccepts(second));
    // Once both logouts are accepted, no token may remain in storage.
    EXPECT_EQ(AccountStorage::secret("resilent_logout_auth_token"), QString());
}

TEST_F(UserProfileServiceTests, ResumesStoredLogoutWhenNetworkReturns)
{
    // A token the server accepts, obtained without signing in on the client, as if left by an
    // earlier run.
    const QString token = tokenFor(DemoAccount::Plain);
    AccountStorage::setValue("resilent_logout_auth_token", token);
    // The last attempt lies years back, and the logout must be resumed all the same.
    AccountStorage::setValue("resilent_logout_last_date", QDateTime(QDate(2020, 1, 1), QTime(0, 0)));
    application->isOnline = false;
    Clock::hold();
    // Creates the service while offline, so that it picks up the stored logout but can't send it
    // yet.
    service();
    Clock::advance(1);
    application->isOnline = true;
    // Must follow the change of isOnline, so that whoever reacts to the notification and asks the
    // application finds it online.
    NotificationCenter::post(kConnectionStatusNotification);
    EXPECT_TRUE(waitFor([] { return !AccountStorage::value("resilent_logout_last_date").isValid(); }));
    EXPECT_FALSE(serverAccepts(token));
}

TEST_F(UserProfileServiceTests, ReplacesFormerUserWhileKeyringIsLocked)
{
    const auto keyring = useLockedKeyring();
    // A profile of another user without a readable token, as left by an earlier run. The sign-in
    // must treat it as a former account and end it.
    AccountStorage().storeProfile({{"uid", DemoAccount::Member}});
    bool areStoresCleared = false;
    const Subscription store = AccountSession::onEnd([&](auto) { areStoresCleared = true; });
    EXPECT_FALSE(signIn("plain@example.com"));
    EXPECT_TRUE(areStoresCleared);
    // The new token can't be written while the keyring is locked, so the marker has to warn of the
    // old entry.
    EXPECT_TRUE(isStoredTokenStale());
    keyring->answer = FakeSecretService::Answer::Unlock;
    EXPECT_TRUE(waitFor([] { return !isStoredTokenStale(); }));
    // The marker is gone once the keyring holds the token of the running session.
    EXPECT_EQ(AccountStorage().authToken(), service().authToken());
}

TEST_F(UserProfileServiceTests, RestoresSignInWhenKeyringIsUnlockedLate)
{
    const QString token = tokenFor(DemoAccount::Plain);
    // Has the layout in which the keychain keeps its entries: service name, then key, then the
    // value as UTF-8 bytes.
    const QVariantMap secrets{{"com.resvana.account", QVariantMap{{"auth_token", token.toUtf8()}}}};
    const auto keyring = useLockedKeyring(PropertyList::write(secrets));
    AccountStorage().storeProfile({{"uid", DemoAccount::Plain}});
    // A locked keyring counts as signed out for now, but the stored profile must be kept, or the
    // late unlock would have nothing to restore.
    EXPECT_FALSE(service().isAuthenticated());
    keyring->answer = FakeSecretService::Answer::Unlock;
    EXPECT_TRUE(waitFor([] { return service().isAuthenticated(); }));
    EXPECT_EQ(service().authToken(), token);
}

TEST_F(UserProfileServiceTests, MovesOlderTokenToKeychain)
{
    AccountStorage::setValue("auth_token", "older");
    // Reading the token moves it: the plain value is removed and the keychain holds it from then
    // on.
    EXPECT_EQ(service().authToken(), "older");
    EXPECT_FALSE(AccountStorage::value("auth_token").isValid());
    EXPECT_EQ(AccountStorage().authToken(), "older");
}

TEST_F(UserProfileServiceTests, ClearsStoredAccountWhoseTokenIsLost)
{
    AccountStorage().storeProfile({{"uid", 7}});
    // A profile without a token isn't shown as a user. The record itself is cleared by the initial
    // update below, which also tells the account's stores to empty themselves.
    EXPECT_FALSE(service().userProfile());
    bool areStoresCleared = false;
    const Subscription store = AccountSession::onEnd([&](auto) { areStoresCleared = true; });
    service().performInitialUserUpdate();
    EXPECT_TRUE(areStoresCleared);
    EXPECT_TRUE(AccountStorage().profile().isEmpty());
}

TEST_F(UserProfileServiceTests, LinksFacebookAndKeepsProfile)
{
    EXPECT_FALSE(signIn("business@example.com"));
    const auto connect = [] { return errorOf([](auto done) { service().connectFacebook(done); }); };
    // In both cases linking fails after the Facebook session was opened, so the session has to be
    // closed again.
    for (const auto &[token, code] : {std::pair("fb-both", RPCErrorCodeFacebookAlreadyConnectedToDifferentAccount),
                                      {"fb-expired", RPCErrorCodeFacebookAuthenticate}}) {
        facebook->token = token;
        EXPECT_EQ(connect().code(), code);
        EXPECT_FALSE(facebook->isOpen);
    }
    facebook->token = "fb-new";
    EXPECT_FALSE(connect());
    EXPECT_NE(service().userProfile()->facebookUserId, "");
    // The cards and the VAT number must outlast the linking, which changes the Facebook ID.
    EXPECT_FALSE(service().userProfile()->creditCards.empty());
    EXPECT_NE(service().userProfile()->companyVAT, "");
}

TEST_F(UserProfileServiceTests, LinkingFacebookRestartsRunningReload)
{
    EXPECT_FALSE(signIn("member@example.com"));
    // Holds back the first profile response, so that it still describes the account before
    // linking.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.getProfile"}, {"times", 1}});
    EXPECT_FALSE(errorOf([this](auto done) {
        service().reloadUserProfile(done);
        // The fault leaves the list when it is used, which means that the server has received the
        // reload. Linking earlier could let the reload see the new link.
        EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
        facebook->token = "fb-new";
        // Linking outdates the running reload, which has to start again. Its completion still runs
        // without an error, and the older response must not erase the Facebook ID.
        EXPECT_FALSE(errorOf([](auto linked) { service().connectFacebook(linked); }));
    }));
    EXPECT_NE(service().userProfile()->facebookUserId, "");
    EXPECT_FALSE(service().userProfile()->creditCards.empty());
}

TEST_F(UserProfileServiceTests, UnlinkingFacebookSignsOutOnlyWithoutPassword)
{
    for (const auto &[token, staysSignedIn] : {std::pair{"fb-both", true}, {"fb-only", false}}) {
        // The init-capture copies the structured binding into the lambda.
        EXPECT_FALSE(errorOf([token = token](auto done) { service().loginWithFBAccessToken({token, "1"}, done); }));
        EXPECT_FALSE(errorOf([](auto done) {
            // The completion also receives the account's address, so this lambda passes just the
            // error on to errorOf().
            service().disconnectFacebook({}, [done](const QString &email, const Error &error) {
                EXPECT_TRUE(email.endsWith("@example.com"));
                done(error);
            });
        }));
        EXPECT_EQ(service().isAuthenticated(), staysSignedIn);
    }
}

TEST_F(UserProfileServiceTests, LostConnectionIsExplainedInUserLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    // Both texts are looked up after the language was set, so a message in another language would
    // differ.
    EXPECT_EQ(loginFailureText(URLError::make(URLError::ConnectionLost, {})),
              translatedStringForTag("no_internet_message"));
}

TEST_F(UserProfileServiceTests, LostResponseToUnlinkingFacebookReloadsProfile)
{
    EXPECT_FALSE(errorOf([](auto done) { service().loginWithFBAccessToken({"fb-both", "1"}, done); }));
    EXPECT_NE(service().userProfile()->facebookUserId, "");
    // The server carries out the unlinking but its answer arrives cut off, so the client sees an
    // error although the link is gone.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.facebookUnlink"}});
    EXPECT_TRUE(errorOf([](auto done) {
        service().disconnectFacebook({}, [done](const QString &, const Error &error) { done(error); });
    }));
    // The profile is reloaded after the error was reported, so the change has to be waited for.
    EXPECT_TRUE(waitFor([] { return service().userProfile()->facebookUserId.isEmpty(); }));
}

TEST_F(UserProfileServiceTests, CreatesAccountAndResetsPasswordWithEitherClient)
{
    // Parameters of a GET request become part of the URL, where a password could end up in logs.
    EXPECT_FALSE(RZKCreateUserAccountRequestConfig("a@b", "en", "secret").requisitesForGet().contains("password"));
    for (const AccountClient client : {AccountClient::Configuration, AccountClient::Legacy}) {
        // Each client gets its own address, because the account made in the first round still
        // exists in the second.
        const QString email = QString("new%1@example.com").arg(int(client));
        const auto outcomeOf = [](auto start) {
            std::optional<int> outcome;
            const RequestHandle request = start([&](const auto &result) { outcome = result.outcome; });
            EXPECT_TRUE(waitFor([&] { return outcome.has_value(); }));
            return outcome;
        };
        // The space, "&" and "=" would split or alter the password if it weren't encoded. The
        // sign-in at the end of the round shows that the server got it unchanged.
        const auto create = [&](auto done) { return createAccount(email, "a & b=c d", client, done); };
        const auto reset = [&](auto done) { return resetPassword(email, client, done); };
        // The order matters: a reset is refused until the account exists, and creating it a second
        // time reports the existing one.
        EXPECT_EQ(outcomeOf(reset), ResetPasswordResponse::Refused);
        EXPECT_EQ(outcomeOf(create), CreateAccountResponse::Created);
        EXPECT_EQ(service().defaultEmail(), email);
        EXPECT_EQ(outcomeOf(create), CreateAccountResponse::AlreadyExists);
        EXPECT_EQ(outcomeOf(reset), ResetPasswordResponse::Requested);
        EXPECT_FALSE(signIn(email, "a & b=c d"));
    }
}

TEST_F(UserProfileServiceTests, OffersSignInMethodsByMarket)
{
    using enum AuthenticationMethod;
    const ExperimentVariant google("ios_google_sign_in", 1), noFacebook("restore_removal_fb_login_button_iphone", 1);
    // The settings add up from here on. The IP country alone removes nothing, the operator's
    // country removes Google, and the Chinese language then removes Facebook as well.
    application->ipCountry = CountryCode("cn");
    EXPECT_EQ(RKCAuthenticationManager::availableAuthenticationMethods(), (QList{Email, Facebook, Google}));
    application->operatorCountry = CountryCode("cn");
    EXPECT_EQ(RKCAuthenticationManager::availableAuthenticationMethods(), (QList{Email, Facebook}));
    RZSettings::shared()->setLanguageCode(LanguageCode("zh"));
    EXPECT_EQ(RKCAuthenticationManager::availableAuthenticationMethods(), QList{Email});
}

TEST_F(UserProfileServiceTests, ReplacedMergeKeepsFacebookSessionOfNewerSignIn)
{
    struct Prompt : FacebookMergePrompt
    {
        void ask(const QString &, const QString &, std::function<void(Choice, const QString &)> completion) override
        {
            // Starts the merge with the password first, so that the sign-in on the next line
            // replaces a login that is already running.
            completion(Choice::Continue, demoPassword());
            signInAgain();
        }
        std::function<void()> signInAgain;
    };
    const auto signInWithFacebook = [this](const QString &token, RKCAuthenticationManager::Completion completion) {
        facebook->token = token;
        RKCAuthenticationManager::authenticateWithMethod(AuthenticationMethod::Facebook, {}, {}, std::move(completion));
    };
    const auto prompt = std::make_shared<Prompt>();
    std::optional<Error> newer;
    prompt->signInAgain = [&] { signInWithFacebook("fb-only", [&](const Error &error) { newer = error; }); };
    PluggedIn<FacebookMergePrompt>::set(prompt);
    const Error replaced = errorOf([&](auto done) { signInWithFacebook("fb-unlinked", done); });
    EXPECT_TRUE(isLoginError(replaced, LoginError::Cancelled));
    // Has to stop the test on failure, because the next line dereferences the value.
    ASSERT_TRUE(waitFor([&] { return newer.has_value(); }));
    EXPECT_FALSE(*newer);
    // The replaced merge must not close the session on its way out, since it now belongs to the
    // newer sign-in.
    EXPECT_TRUE(facebook->isOpen);
}

TEST_F(UserProfileServiceTests, EverySignInMethodCompletes)
{
    using enum AuthenticationMethod;
    const auto run = [](AuthenticationMethod method, const RKCAuthenticationManager::Credentials &credentials = {}) {
        return errorOf(
            [&](auto done) { RKCAuthenticationManager::authenticateWithMethod(method, credentials, {}, done); });
    };
    EXPECT_TRUE(isLoginError(run(Email), LoginError::MissingCredentials));
    EXPECT_TRUE(isLoginError(run(Google), LoginError::MethodUnavailable));
    EXPECT_TRUE(isLoginError(run(WeChat), LoginError::MethodUnavailable));
    facebook->token = "fb-unlinked"; // the password prompt is closed
    EXPECT_TRUE(isLoginError(run(Facebook), LoginError::Cancelled));
    EXPECT_FALSE(facebook->isOpen);

    // Pretends that a Facebook session was left open; signing in by email must close it.
    facebook->isOpen = true;
    EXPECT_FALSE(run(Email, {"Plain@Example.com", demoPassword()}));
    EXPECT_FALSE(facebook->isOpen);
    // The account's address comes in the server's lower-case form, while the default for the next
    // sign-in keeps what the user typed.
    EXPECT_EQ(service().authEmail(), "plain@example.com");
    EXPECT_EQ(service().defaultEmail(), "Plain@Example.com");
}
