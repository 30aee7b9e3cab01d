#include "Core/Tracking/GoogleAnalyticsHelper.h"

#include "Core/Tracking/EventLog.h"

void GoogleAnalyticsHelper::trackScreen(const QString &name)
{
    EventLog::skrell("analytics_screen", {{"screen", name}});
}

void GoogleAnalyticsHelper::trackEvent(const QString &action, const QString &category, const QString &label,
                                       std::optional<double> value, const QMap<int, QString> &customDimensions)
{
    QVariantMap data{{"action", action}, {"category", category}};
    if (!label.isEmpty())
        data["label"] = label;
    if (value)
        data["value"] = *value;
    for (const auto &[index, text] : customDimensions.asKeyValueRange())
        data["dimension" + QString::number(index)] = text;
    EventLog::skrell("analytics_event", data);
}
