#pragma once

#include <QMap>
#include <QString>

#include <optional>

class Error;

// Tracks screen views and user actions. Thread-safe; see AnalyticsSink.
class GoogleAnalyticsHelper
{
public:
    static void trackScreen(const QString &name);
    static void trackEvent(const QString &action, const QString &category, const QString &label = {},
                           std::optional<double> value = {}, const QMap<int, QString> &customDimensions = {});
    static void trackTimingEvent(const QString &name, const QString &category, const QString &label, double seconds);
    static void trackCustomDimension(int index, const QString &value);
};

// The label of an event about an error.
QString analyticsLabel(const Error &error);
