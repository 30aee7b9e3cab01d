/*
 * Sends each event twice: to the event log with the session's data, and to Google Analytics with a
 * category. All log entries share one session, whose identifier and running number are added on
 * sending, so resetSessionWithResvana() has to come before the first event of a session. Details
 * of a reservation go only to the event log.
 */
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"

namespace {

const QString destinationCategory = QStringLiteral("destination_os");

struct DestinationSession
{
    // Logged with events that are sent before the first reset, which makes them recognizable in
    // the data.
    QString identifier = QStringLiteral("no_id_call_reset_method");
    int nextOrder = 0;
};

QString resvanaStatusOfResvana(const RZCompletedResvana &resvana)
{
    // The first match wins, so a current stay is reported as current whatever the later checks
    // would say.
    if (resvana.isCurrent())
        return "current";
    if (resvana.isUpcoming())
        return "upcoming";
    return resvana.isPast() ? "past" : "default";
}

QVariantMap withResvana(const RZCompletedResvana &resvana, const QVariantMap &userInfo)
{
    QVariantMap data{{"bn", resvana.resvana_id},
                     {"resvana_status", resvanaStatusOfResvana(resvana)},
                     {"ufi", QString::number(orEmpty(resvana.hotel).city_id)}};
    // Inserting replaces equal keys, so a "bn" in userInfo takes precedence over the reservation's
    // own.
    data.insert(userInfo);
    return data;
}

void addSkrellWithMessage(const QString &message, QVariantMap userInfo)
{
    DestinationSession &session = singleton<DestinationSession>();
    // Set after the caller's data, so userInfo can't override the session's two keys. The map is a
    // copy, and the caller's stays unchanged.
    userInfo["session_id"] = session.identifier;
    // The first event after a reset gets 0, the next one 1.
    userInfo["order_id"] = session.nextOrder++;
    EventLog::skrell(message, userInfo);
}

} // namespace

void RZDestinationOSAnalytics::resetSessionWithResvana(const RZCompletedResvana &resvana)
{
    // Replaces the whole session, so the numbering starts again at 0. At second 1000, a
    // reservation "42" gives the identifier "100042".
    singleton<DestinationSession>() = {QString::number(Calendar::now().toSecsSinceEpoch()) + resvana.resvana_id};
}

void RZDestinationOSAnalytics::trackEvent(const QString &name, const RZCompletedResvana &resvana,
                                          const QString &entryPoint)
{
    // "Push-Message Link" becomes "pushmessage_link": hyphens disappear, while spaces turn into
    // underscores.
    const QString label = entryPoint.toLower().remove(u'-').replace(u' ', u'_');
    addSkrellWithMessage(name, withResvana(resvana, {{"entry_point", label}}));
    GoogleAnalyticsHelper::trackEvent(name, destinationCategory, label);
}

void RZDestinationOSAnalytics::trackEvent(const QString &name, const RZCompletedResvana &resvana,
                                          const QVariantMap &userInfo, double value)
{
    trackEvent(name, withResvana(resvana, userInfo), value);
}

void RZDestinationOSAnalytics::trackEvent(const QString &name, const QVariantMap &userInfo, double value)
{
    addSkrellWithMessage(name, userInfo);
    // The label stays empty here, and userInfo reaches only the event log.
    GoogleAnalyticsHelper::trackEvent(name, destinationCategory, {}, value);
}

// The caller chooses the category here, but it isn't part of the log entry, which gets just the
// label.
void RZDestinationOSAnalytics::trackEvent(const QString &name, const QString &category, const QString &label)
{
    addSkrellWithMessage(name, {{"label", label}});
    GoogleAnalyticsHelper::trackEvent(name, category, label);
}
