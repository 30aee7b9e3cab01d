/*
 * Turns a check-in or check-out window into one translated text. The two text methods each hand
 * their own three tags to windowText, which picks one by the ends that are known. The functions at
 * the end take the window and its time zone from a reservation.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GHotelTimePolicy.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"

static constexpr DateStyle hourStyle{"HH:mm", DateStyle::Form::Template};

static QString windowText(const P2GHotelTimePolicy &policy, TranslationTag between, TranslationTag from,
                          TranslationTag until)
{
    // Without the zone the times can't be converted to the property's clock, so there is no text
    // even if both ends are known.
    if (!policy.timeZone.isValid())
        return {};
    const auto time = [&](const QDateTime &moment) {
        return inDisplayFormat(moment, DisplayFormat::jmm, hourStyle, policy.timeZone);
    };
    const QDateTime &start = policy.startTime, &end = policy.endTime;
    // For 14:00 to 22:00 both times go into the first text. With only the start known the second
    // is used, with only the end the third, and with neither the result is empty.
    if (start.isValid() && end.isValid())
        return translatedStringForTag(between, time(start), time(end));
    if (start.isValid())
        return translatedStringForTag(from, time(start));
    return end.isValid() ? translatedStringForTag(until, time(end)) : QString();
}

QString P2GHotelTimePolicy::checkinText() const
{
    return windowText(*this, "ios_p2g_checkin_time"_tag, "ios_p2g_checkin_time_from"_tag, "ios_p2g_checkin_until"_tag);
}

QString P2GHotelTimePolicy::checkoutText() const
{
    return windowText(*this, "ios_p2g_checkout_time"_tag, "ios_p2g_checkout_from"_tag,
                      "ios_p2g_checkout_time_until"_tag);
}

P2GHotelTimePolicy checkinTimePolicy(const RZCompletedResvana &resvana)
{
    return {resvana.checkInFromDateTime, resvana.checkInUntilDateTime, resvana.hotelTimeZone};
}

P2GHotelTimePolicy checkoutTimePolicy(const RZCompletedResvana &resvana)
{
    return {resvana.checkOutFromDateTime, resvana.checkOutUntilDateTime, resvana.hotelTimeZone};
}
