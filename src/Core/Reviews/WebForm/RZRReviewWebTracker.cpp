/*
 * Reports the use of the web review form to analytics, experiment goals and the event log.
 * trackRequest reads the posted body as a query string and reduces it to two labels and a number
 * from 1 to 5. The other methods send fixed names only.
 */
#include "Core/Reviews/WebForm/RZRReviewWebTracker.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/URLLoading/URLRequest.h"

#include <QUrlQuery>

#include <cmath>

namespace {

const QString postStayCategory = QStringLiteral("Post Stay Reviews");

QString nameTypeLabel(const QUrlQuery &form)
{
    // With non_anon set to 1, a custom name is ignored.
    if (form.queryItemValue("non_anon") == u"1")
        return "Real Name";
    return form.queryItemValue("custom_name").isEmpty() ? "Anonymous" : "Nickname";
}

QString textLengthLabel(const QUrlQuery &form)
{
    constexpr int longText = 200;
    // Full decoding makes an escaped line break, %0A, count as one character instead of three.
    const qsizetype length = form.queryItemValue("hotel_positive", QUrl::FullyDecoded).size()
        + form.queryItemValue("hotel_negative", QUrl::FullyDecoded).size();
    if (length == 0)
        return "No Text";
    return length >= longText ? "Long Text" : "Short Text";
}

// From 1 for an average of up to 2 out of ten, to 5 for one above 8. Without scores it is 5.
int scoreBucket(const QUrlQuery &form)
{
    double sum = 0;
    int count = 0;
    for (const char *field :
         {"hotel_clean", "hotel_comfort", "hotel_services", "hotel_location", "hotel_staff", "hotel_value"}) {
        // A missing field adds neither to the sum nor to the count, so it does not lower the
        // average. Answers of 4 and 3 become 10 and 7.5, which average 8.75; half of that is
        // 4.375, rounded up to 5.
        sum += form.queryItemValue(field).toInt() * 2.5;
        count += form.hasQueryItem(field);
    }
    return count == 0 ? 5 : int(std::clamp(std::ceil(sum / count / 2), 1.0, 5.0));
}

} // namespace

void RZRReviewWebTracker::trackFormOpened()
{
    trackPredefinedGoal("revc_post_stay_review_opened");
}

void RZRReviewWebTracker::trackRequest(const URLRequest &request)
{
    const QUrlQuery form(QString::fromUtf8(request.body));
    GoogleAnalyticsHelper::trackEvent("Post Stay Review Name Submitted", postStayCategory, nameTypeLabel(form));
    GoogleAnalyticsHelper::trackEvent("Post Stay Review Text Submitted", postStayCategory, textLengthLabel(form));
    trackCustomGoal(scoreBucket(form), "revc_send_checkin_rating_to_hotel_iphone");
}

void RZRReviewWebTracker::trackReviewSubmitted()
{
    GoogleAnalyticsHelper::trackEvent("Post Stay Review Submitted", postStayCategory);
    trackPredefinedGoal("revc_post_stay_review_submitted");
    EventLog::skrell("review_after_stay_submitted");
}
