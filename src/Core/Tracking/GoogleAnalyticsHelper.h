#pragma once

#include <QMap>
#include <QString>

#include <optional>

// Counts what travellers see and do. The events go with those of the event log.
class GoogleAnalyticsHelper
{
public:
    static void trackScreen(const QString &name);
    static void trackEvent(const QString &action, const QString &category, const QString &label = {},
                           std::optional<double> value = {}, const QMap<int, QString> &customDimensions = {});
};
