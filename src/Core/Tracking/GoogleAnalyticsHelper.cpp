/*
 * Packs each call into a kind and a map of named values and passes it to the shared sink, without
 * keeping any state. The key names are what the sink receives, so renaming one changes the
 * recorded data.
 */
#include "Core/Tracking/GoogleAnalyticsHelper.h"

#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/Error.h"

void GoogleAnalyticsHelper::trackScreen(const QString &name)
{
    AnalyticsSink::shared().record(AnalyticsSink::Kind::Screen, {{"screen", name}});
}

void GoogleAnalyticsHelper::trackEvent(const QString &action, const QString &category, const QString &label,
                                       std::optional<double> value, const QMap<int, QString> &customDimensions)
{
    QVariantMap data{{"action", action}, {"category", category}};
    // An empty label is left out altogether, while trackTimingEvent sends its label even if empty.
    if (!label.isEmpty())
        data["label"] = label;
    // Only an absent value is left out; a value of 0 is recorded.
    if (value)
        data["value"] = *value;
    // Index 3 becomes the key "dimension3".
    for (const auto &[index, text] : customDimensions.asKeyValueRange())
        data["dimension" + QString::number(index)] = text;
    AnalyticsSink::shared().record(AnalyticsSink::Kind::Event, data);
}

void GoogleAnalyticsHelper::trackTimingEvent(const QString &name, const QString &category, const QString &label,
                                             double seconds)
{
    AnalyticsSink::shared().record(AnalyticsSink::Kind::Timing,
                                   {{"name", name}, {"category", category}, {"label", label}, {"seconds", seconds}});
}

void GoogleAnalyticsHelper::trackCustomDimension(int index, const QString &value)
{
    AnalyticsSink::shared().record(AnalyticsSink::Kind::Dimension, {{"index", index}, {"value", value}});
}

QString analyticsLabel(const Error &error)
{
    // Both texts are filled in at once, so a "%2" within the domain is not replaced by the code.
    // Domain "net" with code 7 gives "Error domain:net; code: 7".
    return QString("Error domain:%1; code: %2").arg(error.domain(), QString::number(error.code()));
}
