/*
 * Registers accounts and answers requests for a password reset or a new confirmation mail. The
 * handlers test their input and return a fault or an error map before they save an account.
 * Registration and confirmation write through Accounts, while a reset leaves the account alone and
 * only adds to the RateLimits state that the world keeps between calls.
 */
#include "servers/Methods/Accounts/AccountFaults.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Accounts/RateLimits.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant createUserAccount(const ServerCall &call, World &world)
{
    const QString email = call.text("email").trimmed();
    if (!isEmailAddress(email) || !call.has("password"))
        return accountFault(AccountFault::InvalidArgument, call, "an e-mail address and a password are required");
    Accounts accounts(world);
    // This has to come before save(), so that an address in use gets a fault and not a second
    // account.
    if (accounts.findByEmail(email))
        return accountFault(AccountFault::AlreadyExists, call, "the address already has an account");

    Account account = Account::withEmail(email);
    account.setPassword(call.text("password"));
    // Each pair holds the argument of the call and the profile key that takes its value. An
    // argument without a value adds no key.
    for (const auto &[argument, key] : {std::pair{"firstname", "first_name"},
                                        {"lastname", "last_name"},
                                        {"nickname", "nickname"},
                                        {"gender", "gender"},
                                        {"date_of_birth", "date_of_birth"},
                                        {"address", "street"},
                                        {"city", "city"},
                                        {"zip", "zipcode"},
                                        {"cc1", "country"}}) {
        if (call.has(argument))
            account.profile.insert(key, call.text(argument));
    }
    const qint64 id = accounts.save(account);
    QVariantMap response{{"ok", 1}};
    // The session needs the id that save() returned, so it can't be opened earlier.
    if (call.flag("return_auth_token"))
        response.insert("auth_token", accounts.openSession(id));
    return response;
}
SERVER_METHOD("mobile.createUserAccount", createUserAccount);

// No mail is sent, and the password stays as it is.
static QVariant resetPassword(const ServerCall &call, World &world)
{
    constexpr int allowedResets = 3;
    // The prefix keeps resets apart from other attempts counted under the same address.
    const QString limitKey = "reset " + call.text("email");
    auto &limits = world.state<RateLimits>();
    // Counting comes before recording: three requests within a minute pass and the fourth is
    // refused. A refused request isn't recorded, so it doesn't prolong the wait.
    if (limits.count(limitKey) >= allowedResets)
        return accountFault(AccountFault::TooManyResets, call, "too many requests");
    // Recorded before the lookup, so requests for unknown addresses count too.
    limits.record(limitKey);
    if (!Accounts(world).findByEmail(call.text("email")))
        return QVariantMap{{"error", "unknown_email"}};
    return QVariantMap{{"ok", 1}};
}
SERVER_METHOD("mobile.resetPassword", resetPassword);

// No mail is sent: the address is confirmed at once, as if the user had followed the link.
static QVariant resendConfirmationEmail(const ServerCall &call, World &world)
{
    std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    const qsizetype index = account->indexOfEmail(call.text("email"));
    if (index < 0)
        return accountFault(AccountFault::InvalidArgument, call, "The address doesn't belong to this account.");
    // toList() and toMap() return copies, so the entry is put back into the list and the list into
    // the profile before saving.
    QVariantList emails = account->profile["emails"].toList();
    QVariantMap email = emails[index].toMap();
    email["verified"] = true;
    emails[index] = email;
    account->profile["emails"] = emails;
    Accounts(world).save(*account);
    return QVariantMap{{"ok", 1}};
}
SERVER_METHOD("mobile.resendConfirmationEmail", resendConfirmationEmail);
