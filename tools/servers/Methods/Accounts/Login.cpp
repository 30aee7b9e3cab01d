/*
 * Opens, checks and ends sessions. login() chooses one of four ways by the parameters present;
 * each yields an account or a fault, and only an account gets a session and its auth token. Later
 * calls send that token, and accountOf() resolves it. The control methods work without a session:
 * they issue one-time passwords, end an account's sessions and overwrite profile values.
 */
#include "servers/Methods/Accounts/AccountFaults.h"
#include "servers/Methods/Accounts/Facebook.h"
#include "servers/Methods/Accounts/ProfileResponse.h"
#include "servers/Methods/Accounts/RateLimits.h"
#include "servers/Methods/Accounts/Secrets.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

LoginResult loginWithPassword(const ServerCall &call, World &world)
{
    constexpr int allowedFailures = 5;
    // The prefix keeps these counts apart from other limits held in the same RateLimits.
    const QString limitKey = "login " + call.text("email");
    auto &limits = world.state<RateLimits>();
    // Checked before the password: once five failures are counted, even the right password is
    // refused.
    if (limits.count(limitKey) >= allowedFailures)
        return accountFault(AccountFault::TooManyAttempts, call, "too many attempts");
    const std::optional<Account> account = Accounts(world).findByEmail(call.text("email"));
    if (account && account->hasPassword(call.text("password")))
        return *account;
    // Only failures are recorded, including those for unknown addresses. A successful login
    // returns earlier and leaves the count as it is.
    limits.record(limitKey);
    return accountFault(account ? AccountFault::WrongPassword : AccountFault::UnknownUser, call,
                        "wrong e-mail address or password");
}

LoginResult loginWithWeChat(const ServerCall &call, World &world)
{
    // No exchange with WeChat is simulated; the code itself must equal the stored "wechat_id".
    if (const auto account = Accounts(world).findByProfileValue("wechat_id", call.text("wechat_code")))
        return *account;
    return accountFault(AccountFault::WeChatUnknown, call, "The authorisation code is not valid.");
}

LoginResult loginWithOneTimePassword(const ServerCall &call, World &world)
{
    StoredTable passwords = world.table("one_time_passwords");
    const std::optional<StoredRecord> password = passwords.find(call.integer("otp_id"));
    // The ID finds the record and the token proves the right to use it, so both must fit.
    if (!password || password->key != tokenHash(call.text("otp_token")))
        return accountFault(AccountFault::WrongPassword, call, "the one-time password is not valid");
    // Makes the password work once. A wrong token returns earlier and leaves it usable.
    passwords.remove(password->id);
    // The owner must still exist, as value() throws on an empty optional.
    return Accounts(world).find(password->owner).value();
}

} // namespace

static QVariant login(const ServerCall &call, World &world)
{
    // The order decides if several parameters are present: "fb_access_token" comes before
    // "wechat_code", and that before "otp_id". A "password" next to a Facebook token therefore
    // confirms a merge and doesn't start a password login.
    const LoginResult result = call.has("fb_access_token") ? loginWithFacebook(call, world)
        : call.has("wechat_code")                          ? loginWithWeChat(call, world)
        : call.has("otp_id")                               ? loginWithOneTimePassword(call, world)
                                                           : loginWithPassword(call, world);
    const auto *account = std::get_if<Account>(&result);
    if (!account)
        return std::get<QVariantMap>(result);
    // Each login adds a session; earlier ones of the account stay open.
    return QVariantMap{{"auth_token", Accounts(world).openSession(account->id)},
                       {"profile", profileResponse(*account, call, world)}};
}
SERVER_METHOD("mobile.login", login);

static QVariant logout(const ServerCall &call, World &world)
{
    // closeSession() ignores unknown tokens silently, so this check is what reports them.
    if (!accountOf(call, world))
        return invalidTokenFault(call);
    Accounts(world).closeSession(call.text("auth_token"));
    return QVariantMap{{"ok", 1}};
}
SERVER_METHOD("mobile.logout", logout);

static QVariant isLoggedIn(const ServerCall &call, World &world)
{
    return accountOf(call, world) ? QVariantMap{{"ok", 1}} : invalidTokenFault(call);
}
SERVER_METHOD("mobile.isLoggedIn", isLoggedIn);

static QVariant getProfile(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    return account ? profileResponse(*account, call, world) : invalidTokenFault(call);
}
SERVER_METHOD("mobile.getProfile", getProfile);

// {"email": ...} returns {"otp_id", "otp_token"}.
static QVariant issueOneTimePassword(const ServerCall &call, World &world)
{
    const std::optional<Account> account = Accounts(world).findByEmail(call.text("email"));
    if (!account)
        return unknownAccountFault(call);
    const QString token = randomToken();
    // Only the hash is stored. The plain token is in the response and can't be read back later.
    const qint64 id = world.table("one_time_passwords").save({.owner = account->id, .key = tokenHash(token)});
    return QVariantMap{{"otp_id", QString::number(id)}, {"otp_token", token}};
}
SERVER_CONTROL("issueOneTimePassword", issueOneTimePassword);

// {"email": ...} ends all sessions of the account.
static QVariant revokeTokens(const ServerCall &call, World &world)
{
    Accounts accounts(world);
    const std::optional<Account> account = accounts.findByEmail(call.text("email"));
    if (!account)
        return unknownAccountFault(call);
    // The account and its password stay, so the user can log in again at once.
    accounts.closeSessionsOf(account->id);
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("revokeTokens", revokeTokens);

// {"email": ..., "profile": {"is_lumaro": 1}} overwrites profile values.
static QVariant changeAccount(const ServerCall &call, World &world)
{
    Accounts accounts(world);
    std::optional<Account> account = accounts.findByEmail(call.text("email"));
    if (!account)
        return unknownAccountFault(call);
    // Merges by top-level key: {"is_lumaro": 1} leaves the other keys alone, but a nested value
    // such as "emails" is replaced as a whole.
    account->profile.insert(call.value("profile").toMap());
    accounts.save(*account);
    return account->profile;
}
SERVER_CONTROL("changeAccount", changeAccount);
