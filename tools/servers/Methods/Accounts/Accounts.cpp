/*
 * Keeps accounts and login sessions in two tables of the world and converts between Account values
 * and stored records. Accounts are handed out as copies, so a change reaches the table only
 * through Accounts::save(). A session is stored under the hash of its token, which is why each
 * lookup hashes the token first; openSession() returns the plain one and doesn't store it.
 */
#include "servers/Methods/Accounts/Accounts.h"

#include "servers/Methods/Accounts/Secrets.h"
#include "servers/Methods/Phrases.h"
#include "servers/World/World.h"

#include <QFile>
#include <QJsonDocument>
#include <QRegularExpression>

#include <algorithm>

namespace {

const QVariantMap &demoData()
{
    // Read and parsed on the first call only; the static local keeps the result.
    static const QVariantMap data = [] {
        QFile file(QStringLiteral(":/servers/Methods/Accounts/accounts.json"));
        file.open(QIODevice::ReadOnly);
        return QJsonDocument::fromJson(file.readAll()).toVariant().toMap();
    }();
    return data;
}

StoredRecord recordOf(const Account &account)
{
    return {.id = account.id, .values = {{"profile", account.profile}, {"password_hash", account.passwordHash}}};
}

Account accountIn(const StoredRecord &record)
{
    // The keys must match those written by recordOf().
    return {record.id, record.values["profile"].toMap(), record.values["password_hash"].toString()};
}

void seedAccounts(StoredTable &table, World &)
{
    for (const QVariant &entry : demoData()["accounts"].toList()) {
        const QVariantMap values = entry.toMap();
        Account account{.id = values["id"].toLongLong(), .profile = values["profile"].toMap()};
        // A missing "has_password" counts as true, so only entries that set it to false are seeded
        // without a password.
        if (values.value("has_password", true).toBool())
            account.setPassword(demoPassword());
        // The ID comes from the JSON file and has to agree with the DemoAccount constants.
        table.save(recordOf(account));
    }
}

} // namespace

QString demoPassword()
{
    return demoData()["password"].toString();
}

bool isEmailAddress(const QString &text)
{
    static const QRegularExpression format(QRegularExpression::anchoredPattern(R"([^@\s]+@[^@\s]+\.[^@\s]+)"));
    return format.match(text).hasMatch();
}

QVariantMap emailEntry(const QString &address, bool isVerified)
{
    return {{"address", address}, {"business", false}, {"verified", isVerified}};
}

Account Account::withEmail(const QString &address)
{
    // The ID stays 0, so the first save() creates the account. It has no password, and the address
    // counts as verified.
    return {.profile = {{"emails", QVariantList{emailEntry(address, true)}}}};
}

qsizetype Account::indexOfEmail(const QString &address) const
{
    const QVariantList emails = profile["emails"].toList();
    const auto found = std::ranges::find_if(emails, [&](const QVariant &email) {
        // Only the wanted address is trimmed; stored ones are compared as they are.
        return email.toMap().value("address").toString().compare(address.trimmed(), Qt::CaseInsensitive) == 0;
    });
    return found == emails.end() ? -1 : found - emails.begin();
}

QString Account::email() const
{
    // value(0) gives an invalid QVariant for an empty list, so an account without addresses yields
    // an empty string.
    return profile["emails"].toList().value(0).toMap().value("address").toString();
}

QVariantMap Account::card(qint64 id) const
{
    for (const QVariant &card : profile["cc_details"].toList()) {
        if (card.toMap()["cc_id"].toLongLong() == id)
            return card.toMap();
    }
    return {};
}

qint64 Account::issueID()
{
    // The counter is part of the profile. Callers must save the account afterwards, or the same ID
    // is issued again.
    const qint64 count = profile["issued_ids"].toLongLong() + 1;
    profile["issued_ids"] = count;
    // Account 1001 issues 10010001, then 10010002. The ranges of two accounts stay apart as long
    // as neither issues more than 10,000 IDs.
    return id * 10'000 + count;
}

void Account::setPassword(const QString &password)
{
    // The leading :: picks the free function; without it, the name would mean the member.
    passwordHash = ::passwordHash(password);
}

bool Account::hasPassword(const QString &password) const
{
    return matchesPasswordHash(password, passwordHash);
}

Accounts::Accounts(World &world) : accounts_(world.table("accounts", seedAccounts)), sessions_(world.table("sessions"))
{
}

std::vector<Account> Accounts::all() const
{
    std::vector<Account> accounts;
    std::ranges::transform(accounts_.all(), std::back_inserter(accounts), accountIn);
    return accounts;
}

std::optional<Account> Accounts::find(qint64 id) const
{
    const std::optional<StoredRecord> record = accounts_.find(id);
    return record ? std::optional(accountIn(*record)) : std::nullopt;
}

std::optional<Account> Accounts::findByEmail(const QString &email) const
{
    for (const Account &account : all()) {
        if (account.indexOfEmail(email) >= 0)
            return account;
    }
    return {};
}

std::optional<Account> Accounts::findByProfileValue(const QString &key, const QString &value) const
{
    for (const Account &account : all()) {
        // An account without the key gives an invalid QVariant, which equals no string, not even
        // an empty one.
        if (account.profile[key] == value)
            return account;
    }
    return {};
}

std::optional<Account> Accounts::findByToken(const QString &token) const
{
    const std::optional<StoredRecord> session = sessions_.findByKey(tokenHash(token));
    // The session's owner is the account's ID. The account is read afresh, so the caller sees its
    // latest saved state.
    return session ? find(session->owner) : std::nullopt;
}

qint64 Accounts::save(const Account &account)
{
    return accounts_.save(recordOf(account));
}

QString Accounts::openSession(qint64 accountID)
{
    const QString token = randomToken();
    sessions_.save({.owner = accountID, .key = tokenHash(token)});
    return token;
}

void Accounts::closeSession(const QString &token)
{
    // A token without a session is ignored, so closing twice does no harm.
    if (const std::optional<StoredRecord> session = sessions_.findByKey(tokenHash(token)))
        sessions_.remove(session->id);
}

void Accounts::closeSessionsOf(qint64 accountID)
{
    sessions_.removeOwnedBy(accountID);
}

std::optional<Account> accountOf(const ServerCall &call, World &world)
{
    return call.has("auth_token") ? Accounts(world).findByToken(call.text("auth_token")) : std::nullopt;
}

QVariant invalidTokenFault(const ServerCall &call)
{
    QVariantMap fault =
        serverFault(ServerFaultCode::InvalidToken, call, QStringLiteral("the token is not valid")).toMap();
    // Adds a text in the language of the call, next to the fixed English message.
    fault.insert(QStringLiteral("show_message"), phrase("account_session_over", call.language()));
    return fault;
}
