/*
 * Sends sign-in results to Google Analytics and follows up on password resets and new accounts.
 * Each success of those two adds an entry with a timer to dropoffs_. A successful sign-in reports
 * the time taken for every entry and clears the list; a timer that fires first reports a drop-off
 * and removes its own entry. Changes are written to storage, from which the constructor restores
 * the pending entries.
 */
#include "Core/Tracking/SignIn/RZLoginTracker.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"

static constexpr double dropOffSeconds = 3600;
static const QString dropoffsKey = "dropoffs";

static void trackLoginEvent(const QString &action, const QString &label = {}, std::optional<double> value = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Login Tracking", label, value);
}

// The result's number picks the label, so the labels must be in the enum's order. A result beyond
// the list is sent as its bare number, such as "3" for a fourth email result.
static void trackResult(const QString &action, auto result, const QStringList &labels)
{
    trackLoginEvent(action, labels.value(int(result), QString::number(int(result))));
}

static void reportDropOff(const QString &event)
{
    trackLoginEvent(event + " - Drop off");
}

static double secondsSince(const QDateTime &start)
{
    return double(start.msecsTo(Calendar::now())) / 1000;
}

RZLoginTracker &RZLoginTracker::tracker()
{
    return singleton([] { return RZLoginTracker(); });
}

RZLoginTracker::RZLoginTracker()
{
    const QVariantList stored =
        KeyValueStorage::defaultStorage().objectForKey(dropoffsKey, RZLoginTrackerDomain).toList();
    // A single entry that isn't a map makes the whole stored list be ignored.
    if (!std::ranges::all_of(stored, [](const QVariant &entry) { return entry.typeId() == QMetaType::QVariantMap; }))
        return;
    for (const QVariant &entry : stored) {
        const QVariant event = entry.toMap().value("event"), startTime = entry.toMap().value("startTime");
        if (event.typeId() != QMetaType::QString || startTime.typeId() != QMetaType::QDateTime)
            continue;
        // Time while the app was closed counts: an entry from two hours ago is reported now, one
        // from 20 minutes ago is watched for the remaining 40.
        if (secondsSince(startTime.toDateTime()) >= dropOffSeconds)
            reportDropOff(event.toString());
        else
            watch(event.toString(), startTime.toDateTime());
    }
    // The counts differ if entries were reported or skipped. Without this save, a drop-off
    // reported here would be reported again at the next launch.
    if (std::ssize(dropoffs_) != stored.size())
        save();
}

void RZLoginTracker::emailLoginOperationFinished(EmailLoginResult result)
{
    trackResult("Login with email and password", result, {"Success", "Authentication failed", "Unknown error"});
    if (result == EmailLoginResult::Success)
        processSuccessfulLogin();
}

void RZLoginTracker::facebookLoginOperationFinished(FacebookLoginResult result)
{
    // Reports match on these labels, including the misspelled last one.
    trackResult("Login with Facebook", result,
                {"Success", "Failed to get FB token", "User cancelled when asked for Resvana password",
                 "User requested password reset when asked for Resvana password",
                 "Unknown error when doing first network call to Resvana server",
                 "User entered incorrect Resvana password",
                 "Unknown error when doing second network call to Reesvana server"});
    if (result == FacebookLoginResult::Success)
        processSuccessfulLogin();
}

void RZLoginTracker::resetPasswordOperationFinished(ResetPasswordResult result)
{
    const QString action = "Reset password";
    trackResult(action, result, {"Success", "Too many calls", "Unknown error"});
    if (result == ResetPasswordResult::Success)
        scheduleDropOff(action);
}

void RZLoginTracker::createAccountOperationFinished(CreateAccountResult result)
{
    const QString action = "Create account";
    trackResult(
        action, result,
        {"Success", "No internet", "Invalid email", "Invalid password", "Account already exists", "Unknown error"});
    if (result == CreateAccountResult::Success)
        scheduleDropOff(action);
}

void RZLoginTracker::scheduleDropOff(const QString &event)
{
    watch(event, Calendar::now());
    save();
}

void RZLoginTracker::watch(const QString &event, const QDateTime &startTime)
{
    // Inserted with an empty timer first, because the timer's callback needs the iterator of its
    // own element.
    const auto entry = dropoffs_.insert(dropoffs_.end(), {event, startTime, {}});
    entry->timer = Clock::after(dropOffSeconds - secondsSince(startTime), [this, entry] {
        reportDropOff(entry->event);
        // Moved to a local, so that erasing the element doesn't destroy the subscription in the
        // middle of its own callback. It lasts until save() has returned.
        const Subscription running = std::move(entry->timer);
        dropoffs_.erase(entry);
        save();
    });
}

void RZLoginTracker::processSuccessfulLogin()
{
    // One sign-in settles every open entry: after a reset and a new account, two intervals are
    // sent.
    for (const Watch &watch : dropoffs_)
        trackLoginEvent(watch.event + " - Login", "interval", secondsSince(watch.startTime));
    // The timers go with their entries, so none of these is later reported as a drop-off.
    dropoffs_.clear();
    save();
}

// Writes the whole list in place of the stored one. Timers are left out, as watch() makes new ones
// from the start times.
void RZLoginTracker::save() const
{
    QVariantList stored;
    for (const Watch &watch : dropoffs_)
        stored.append(QVariantMap{{"event", watch.event}, {"startTime", watch.startTime}});
    KeyValueStorage::defaultStorage().storeObject(stored, dropoffsKey, RZLoginTrackerDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}
