/*
 * Sends one answer to both the event log and Google Analytics, under an event name that ends in
 * the feature's name; the yes or no itself goes to the log alone.
 */
#include "UI/Feedback/FeaturePoll.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

void sendToPollFeature(const QString &featureName, bool wasUseful, const QString &details)
{
    if (featureName.isEmpty())
        return;
    const QString event = "feedback_answer_poll_" + featureName;
    QVariantMap answer{{"reply", wasUseful ? "yes" : "no"}};
    if (!details.isEmpty())
        answer.insert("details", details);
    EventLog::skrell(event, answer);
    GoogleAnalyticsHelper::trackEvent(event, "Feature Feedback", details);
}
