#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

// The IDs of the accounts of a fresh world; accounts.json holds their profiles. Features seed their own data for them.
namespace DemoAccount {
enum : qint64 {
    Plain = 1001,        // plain@example.com
    Member,              // member@example.com: loyalty member, with cards, groups and a picture
    Business,            // business@example.com: business booker with a company address
    Frequent,            // frequent@example.com: member with long lists, for paging
    ThreeStays,          // three@example.com: aspiring member
    FourStays,           // four@example.com: aspiring member
    ToolUser,            // employee@example.com: user of the company travel tool
    ToolAdministrator,   // administrator@example.com
    FacebookOnly,        // facebook@example.com: has no password
    FacebookAndPassword, // both@example.com
    SameEmailAsFacebook, // unlinked@example.com: a Facebook user has this address, but is not linked
    WeChat,              // wechat@example.com: has no password
};
} // namespace DemoAccount

// The password of all demonstration accounts that have one.
QString demoPassword();

struct Account
{
    qint64 id = 0;
    // With the keys of mobile.getProfile: "first_name", "is_lumaro", "cc_details" and so on. "emails" lists
    // {"address", "business", "verified"}, the primary address first.
    QVariantMap profile;
    QString passwordHash; // empty without a password

    static Account withEmail(const QString &address);
    QString email() const;
    // Ignores case. Returns -1 if the account doesn't have the address.
    qsizetype indexOfEmail(const QString &address) const;
    // In the format of the profile's cards. Empty if the account has no such card.
    QVariantMap card(qint64 id) const;
    // For a card or a group. Unique across accounts, so that another account's is never found.
    qint64 issueID();
    void setPassword(const QString &password);
    bool hasPassword(const QString &password) const;
};

bool isEmailAddress(const QString &text);
// An element of the profile's "emails".
QVariantMap emailEntry(const QString &address, bool isVerified);

// The accounts and their sessions. Only hashes of passwords and tokens are stored.
class Accounts
{
public:
    explicit Accounts(World &world);

    std::vector<Account> all() const;
    std::optional<Account> find(qint64 id) const;
    // Matches any of an account's addresses, ignoring case.
    std::optional<Account> findByEmail(const QString &email) const;
    std::optional<Account> findByProfileValue(const QString &key, const QString &value) const;
    std::optional<Account> findByToken(const QString &token) const;
    // Creates the account if its ID is 0. Returns the ID.
    qint64 save(const Account &account);

    // Returns the new session's auth token.
    QString openSession(qint64 accountID);
    void closeSession(const QString &token);
    void closeSessionsOf(qint64 accountID);

private:
    StoredTable accounts_;
    StoredTable sessions_;
};

// The account of the call's "auth_token". If there is none, a method that needs one returns invalidTokenFault().
std::optional<Account> accountOf(const ServerCall &call, World &world);
QVariant invalidTokenFault(const ServerCall &call);
