#include "Core/Account/PendingLogout.h"

#include "Core/Account/AccountStorage.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

static const QString logoutTokenKey = QStringLiteral("resilent_logout_auth_token");
static const QString logoutDateKey = QStringLiteral("resilent_logout_last_date");
static const QString logoutCountKey = QStringLiteral("resilent_logout_try_count");

static RequestHandle sendLogout(const QString &token, const RPCManager::Failure &completion)
{
    return RPCManager::call(
        "mobile.logout", {{"auth_token", token}}, [=](const QVariant &) { completion({}); }, completion);
}

static bool hasEndedSession(const Error &error)
{
    return !error || error.is(RPCErrorDomain, RPCErrorCodeAuthTokenInvalid);
}

static void recordLogoutAttempt(int failedRetries)
{
    AccountStorage::setValue(logoutDateKey, Calendar::now());
    AccountStorage::setValue(logoutCountKey, failedRetries);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void PendingLogout::start(const QString &token)
{
    // Stored first, because the application may end before the response arrives.
    logIfFailed("Storing the token to sign out", AccountStorage::setSecret(logoutTokenKey, token));
    recordLogoutAttempt(0);
    firstCall_ = sendLogout(token, [this](const Error &error) {
        if (hasEndedSession(error))
            return resetResilentLogout();
        EventLog::skrell("logoutFailed", error);
        if (ApplicationServices::shared().online())
            scheduleResilentLogoutTimer();
        else
            retryLogout();
    });
}

// The first call keeps running, so that signing in again at once doesn't leave the old session open.
void PendingLogout::resetResilentLogout()
{
    wait_.end();
    retryCall_.cancel();
    logIfFailed("Removing the token to sign out", AccountStorage::setSecret(logoutTokenKey, {}));
    AccountStorage::setValue(logoutDateKey, {});
    AccountStorage::setValue(logoutCountKey, {});
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void PendingLogout::scheduleResilentLogoutTimer()
{
    constexpr qint64 interval = 300;
    const QDateTime lastAttempt = AccountStorage::value(logoutDateKey).toDateTime();
    if (!lastAttempt.isValid())
        return;
    const qint64 elapsed = std::clamp<qint64>(lastAttempt.secsTo(Calendar::now()), 0, interval);
    wait_ = Clock::after(double(interval - elapsed), [this] { retryLogout(); });
}

void PendingLogout::retryLogout()
{
    if (!ApplicationServices::shared().online()) {
        wait_ = NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { retryLogout(); });
        return;
    }
    wait_.end();
    if (const QString token = AccountStorage::secret(logoutTokenKey).value_or(QString()); !token.isEmpty())
        retryCall_ = sendLogout(token, [this](const Error &error) { retryFinished(error); });
}

void PendingLogout::retryFinished(const Error &error)
{
    constexpr int maximumRetries = 5;
    const int failedRetries = AccountStorage::value(logoutCountKey).toInt() + 1;
    if (hasEndedSession(error)) {
        resetResilentLogout();
        if (error)
            EventLog::skrell("logoutRecovered", error);
        else
            EventLog::skrell("logoutRecovered", SkrellType::Error);
    } else if (failedRetries >= maximumRetries) {
        resetResilentLogout();
        EventLog::skrell("logoutGaveUp");
    } else {
        recordLogoutAttempt(failedRetries);
        scheduleResilentLogoutTimer();
    }
}
