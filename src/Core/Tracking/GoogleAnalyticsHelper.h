#pragma once

#include <QMap>
#include <QString>

#include <optional>

// Tracks screen views and user actions through the event log.
class GoogleAnalyticsHelper
{
public:
    static void trackScreen(const QString &name);
    static void trackEvent(const QString &action, const QString &category, const QString &label = {},
                           std::optional<double> value = {}, const QMap<int, QString> &customDimensions = {});
};
