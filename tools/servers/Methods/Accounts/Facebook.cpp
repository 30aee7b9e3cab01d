/*
 * Simulates a social network with a fixed list of users and ties them to accounts through
 * "facebook_id" in the profile. Login and linking both begin with facebookUserOf(), which turns
 * the access token into a user or a fault. Login then tries the linked account, next one with the
 * same e-mail address, and finally creates one. Unlinking needs only a valid session.
 */
#include "servers/Methods/Accounts/Facebook.h"

#include "servers/Methods/Accounts/AccountFaults.h"
#include "servers/Methods/Accounts/ProfileResponse.h"
#include "servers/Methods/ServerMethods.h"

#include <algorithm>

const std::vector<SocialNetworkUser> &facebookUsers()
{
    static const std::vector<SocialNetworkUser> users{
        {"fb-only", "900001", "facebook@example.com", "Freya", "Nolan"},
        {"fb-both", "900002", "both@example.com", "Bruno", "Tavares"},
        {"fb-unlinked", "900003", "unlinked@example.com", "Ulla", "Niemi"},
        {"fb-new", "900004", "newcomer@example.com", "Noor", "Haddad"}};
    return users;
}

namespace {

std::variant<SocialNetworkUser, QVariantMap> facebookUserOf(const ServerCall &call)
{
    const QString token = call.text("fb_access_token");
    // Compares the token member of each user. The list is static, so the iterators of the separate
    // calls belong to the same vector.
    if (const auto user = std::ranges::find(facebookUsers(), token, &SocialNetworkUser::token);
        user != facebookUsers().end())
        return *user;
    // This token and the next belong to no user; each produces its own fault.
    if (token == "fb-expired")
        return accountFault(AccountFault::FacebookExpired, call, "the access token has expired");
    if (token == "fb-no-email")
        return accountFault(AccountFault::FacebookWithoutEmail, call, "access to the e-mail address was refused");
    return accountFault(AccountFault::FacebookUnknown, call, "the access token is unknown");
}

} // namespace

LoginResult loginWithFacebook(const ServerCall &call, World &world)
{
    const auto found = facebookUserOf(call);
    if (const auto *fault = std::get_if<QVariantMap>(&found))
        return *fault;
    const auto &user = std::get<SocialNetworkUser>(found);
    Accounts accounts(world);
    // The ID is tried before the address, so a linked account is still found after its e-mail
    // address has changed.
    if (const std::optional<Account> linked = accounts.findByProfileValue("facebook_id", user.id))
        return *linked;

    // An account with a password is linked only if the call also brings that password: without one
    // the answer is FacebookNeedsMerge, with a wrong one WrongPassword. An account without a
    // password is linked right away.
    std::optional<Account> account = accounts.findByEmail(user.email);
    if (!account) {
        account = Account::withEmail(user.email);
        account->profile.insert({{"first_name", user.firstName}, {"last_name", user.lastName}});
    } else if (!account->passwordHash.isEmpty() && !call.has("password")) {
        QVariantMap fault = accountFault(AccountFault::FacebookNeedsMerge, call, "the address already has an account");
        // The call held only a token, so the fault tells the client which address is concerned.
        fault.insert("fb_email", user.email);
        return fault;
    } else if (!account->passwordHash.isEmpty() && !account->hasPassword(call.text("password"))) {
        return accountFault(AccountFault::WrongPassword, call, "wrong password");
    }
    account->profile.insert("facebook_id", user.id);
    // A new account has the ID 0 until this point, and login() needs the real one to open a
    // session.
    account->id = accounts.save(*account);
    return *account;
}

static QVariant facebookLink(const ServerCall &call, World &world)
{
    std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    const auto found = facebookUserOf(call);
    if (const auto *fault = std::get_if<QVariantMap>(&found))
        return *fault;
    const QString &id = std::get<SocialNetworkUser>(found).id;
    Accounts accounts(world);
    // A link to this same account is no conflict, so repeating the call succeeds.
    if (const auto linked = accounts.findByProfileValue("facebook_id", id); linked && linked->id != account->id)
        return accountFault(AccountFault::FacebookLinkedElsewhere, call, "this user is linked to another account");
    // Replaces an earlier link, so an account has at most one user.
    account->profile.insert("facebook_id", id);
    accounts.save(*account);
    return QVariantMap{{"profile", profileResponse(*account, call, world)}};
}
SERVER_METHOD("mobile.facebookLink", facebookLink);

static QVariant facebookUnlink(const ServerCall &call, World &world)
{
    std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    // remove() returns the number of removed entries; 0 means there was no link, and nothing is
    // saved.
    if (account->profile.remove("facebook_id") == 0)
        return accountFault(AccountFault::FacebookNotLinked, call, "The account is not linked.");
    // Accepting a new password from an account that has one would skip the check of the old one.
    if (account->passwordHash.isEmpty() && call.has("new_password"))
        account->setPassword(call.text("new_password"));
    Accounts(world).save(*account);
    QVariantMap response{{"profile", profileResponse(*account, call, world)}};
    // Tested after the new password may have been set, so the key appears only if the account
    // still has none.
    if (account->passwordHash.isEmpty())
        response.insert("remind_password_email", account->email());
    return response;
}
SERVER_METHOD("mobile.facebookUnlink", facebookUnlink);
