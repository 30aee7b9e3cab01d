#include "Core/Tracking/GoogleAnalyticsHelper.h"

#include "Core/Tracking/EventLog.h"

void GoogleAnalyticsHelper::trackScreen(const QString &name)
{
    EventLog::skrell("analytics_screen", {{"screen", name}});
}

void GoogleAnalyticsHelper::trackEvent(const QString &action, const QString &category, const QString &label,
                                       std::optional<double> value)
{
    QVariantMap data{{"action", action}, {"category", category}};
    if (!label.isEmpty())
        data["label"] = label;
    if (value)
        data["value"] = *value;
    EventLog::skrell("analytics_event", data);
}
