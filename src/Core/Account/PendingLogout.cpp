#include "Core/Account/PendingLogout.h"

#include "Core/Account/AccountStorage.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/Keychain.h"

namespace {

constexpr qint64 interval = 300; // seconds

// The tokens of ended sessions, oldest first, in lines.
const QString logoutTokensKey = QStringLiteral("resilent_logout_auth_token");
// Set while there are tokens, because the keychain can be locked.
const QString logoutDateKey = QStringLiteral("resilent_logout_last_date");
const QString logoutCountKey = QStringLiteral("resilent_logout_try_count");

void storeTokens(const QStringList &tokens)
{
    logIfFailed("Storing the tokens to sign out", AccountStorage::setSecret(logoutTokensKey, tokens.join(u'\n')));
}

void recordAttempt(const QVariant &date, const QVariant &failures)
{
    AccountStorage::setValue(logoutDateKey, date);
    AccountStorage::setValue(logoutCountKey, failures);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

} // namespace

PendingLogout::PendingLogout() : request_(interval, [this](const auto &completion) { return send(completion); })
{
    const QDateTime lastAttempt = AccountStorage::value(logoutDateKey).toDateTime();
    if (lastAttempt.isValid())
        request_.start(double(interval - std::clamp<qint64>(lastAttempt.secsTo(Calendar::now()), 0, interval)));
}

// nullopt while the keychain is locked.
std::optional<QStringList> PendingLogout::tokens() const
{
    const auto stored = AccountStorage::secret(logoutTokensKey);
    if (!stored && latest_.isEmpty())
        return std::nullopt;
    QStringList tokens = stored.value_or(QString()).split(u'\n', Qt::SkipEmptyParts);
    if (!latest_.isEmpty() && !tokens.contains(latest_))
        tokens << latest_;
    return tokens;
}

void PendingLogout::start(const QString &token)
{
    // Stored first, because the application may end before the response arrives.
    latest_ = token;
    storeTokens(tokens().value_or(QStringList()));
    recordAttempt(Calendar::now(), 0);
    request_.start();
}

RequestHandle PendingLogout::send(const RepeatedRequest::Completion &completion)
{
    const auto pending = tokens();
    if (!pending) {
        completion(Error(Keychain::errorDomain, Keychain::Refused));
        return {};
    }
    if (pending->isEmpty()) {
        recordAttempt({}, {});
        return {};
    }
    const QString token = pending->first();
    const auto finish = [=, this](const Error &error) { finished(token, error, completion); };
    return RPCManager::call(
        "mobile.logout", {{"auth_token", token}}, [finish](const QVariant &) { finish({}); }, finish);
}

void PendingLogout::finished(const QString &token, const Error &error, const RepeatedRequest::Completion &completion)
{
    const int failures = AccountStorage::value(logoutCountKey).toInt();
    if (error && !isRefusedToken(error)) {
        if (failures == 0)
            EventLog::skrell("logoutFailed", error);
        recordAttempt(Calendar::now(), failures + 1);
        return completion(error);
    }
    if (failures > 0)
        error ? EventLog::skrell("logoutRecovered", error) : EventLog::skrell("logoutRecovered", SkrellType::Error);
    if (token == latest_)
        latest_.clear();
    QStringList others = tokens().value_or(QStringList());
    others.removeAll(token);
    storeTokens(others);
    recordAttempt(others.isEmpty() ? QVariant() : Calendar::now(), others.isEmpty() ? QVariant() : 0);
    completion({});
    if (!others.isEmpty())
        request_.start();
}
