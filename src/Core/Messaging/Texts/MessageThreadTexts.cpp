/*
 * Words a thread's stay dates and usual response time, with an empty string as the sign that
 * something is unknown. The stay texts build on dayMonth; both response texts build on
 * responseTime and differ in the tags they pass. Only the long response text puts another sentence
 * in place of an empty result.
 */
#include "Core/Messaging/Texts/MessageThreadTexts.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"

namespace {

QString dayMonth(QDate day, const QTimeZone &zone)
{
    if (!day.isValid() || !zone.isValid())
        return {};
    // Both steps need the same zone: midnight of 8 March in Tokyo is still 7 March in UTC.
    return P2GRelativeDateFormatter::localizedDayMonthStringFromDate(day.startOfDay(zone), zone);
}

struct ResponseTimeTags
{
    TranslationTag days, hours, minutes;
};

// Empty if the response time is unknown or too long to mention.
QString responseTime(const P2GMessageThread &thread, const ResponseTimeTags &tags)
{
    constexpr double minute = 60, hour = 60 * minute, day = 24 * hour;
    // An unknown time becomes -1 and leaves through the check for negative values.
    const double seconds = thread.hotelResponseTime.value_or(-1);
    if (seconds < 0 || seconds > 5 * day)
        return {};
    // The unit is chosen before rounding: 86,399 seconds give 24 hours, not 1 day, and 5,400
    // seconds give 2 hours.
    if (seconds >= day)
        return pluralizedStringForTag(tags.days, qRound(seconds / day));
    if (seconds >= hour)
        return pluralizedStringForTag(tags.hours, qRound(seconds / hour));
    // 20 seconds would round to 0 minutes, hence the minimum of 1.
    return pluralizedStringForTag(tags.minutes, std::max(1, qRound(seconds / minute)));
}

} // namespace

QString localizedStayCheckinDateString(const P2GMessageThread &thread)
{
    return dayMonth(thread.checkinDate, thread.hotelTimezone);
}

QString localizedStayCheckoutDateString(const P2GMessageThread &thread)
{
    return dayMonth(thread.checkoutDate, thread.hotelTimezone);
}

QString localizedStayDatesString(const P2GMessageThread &thread)
{
    const QString checkin = localizedStayCheckinDateString(thread), checkout = localizedStayCheckoutDateString(thread);
    return checkin.isEmpty() || checkout.isEmpty() ? QString()
                                                   : localizedIosP2gEntrypointCheckinoutDates(checkin, checkout);
}

QString shortLocalizedResponseTimeString(const P2GMessageThread &thread)
{
    return responseTime(
        thread, {"p2g_ios_ui_last_act_days"_tag, "p2g_ios_ui_last_act_hour"_tag, "p2g_ios_ui_last_act_min"_tag});
}

QString longLocalizedResponseTimeString(const P2GMessageThread &thread)
{
    // The fallback below needs the name, so without one the response time isn't even looked at.
    if (thread.hotelName.isEmpty())
        return translatedStringForTag("p2g_property_will_reply");
    const QString usual = responseTime(
        thread,
        {"ios_p2g_ui_avresponse_days"_tag, "ios_p2g_ui_avresponse_hours"_tag, "ios_p2g_ui_avresponse_mins"_tag});
    return usual.isEmpty() ? localizedIosP2gUiPropertyWillReplyReassurance(thread.hotelName) : usual;
}
