#pragma once

#include <QVariantMap>

class RZCompletedResvana;

// Records what the user does with a stay, in the event log and in analytics. The log entries are numbered, so that a
// visit to the destination screen can be read back in order. Main thread only.
class RZDestinationOSAnalytics
{
public:
    static void resetSessionWithResvana(const RZCompletedResvana &resvana);

    static void trackEvent(const QString &name, const RZCompletedResvana &resvana, const QString &entryPoint);
    static void trackEvent(const QString &name, const RZCompletedResvana &resvana, const QVariantMap &userInfo,
                           double value);
    static void trackEvent(const QString &name, const QVariantMap &userInfo, double value);
    static void trackEvent(const QString &name, const QString &category, const QString &label);
};
