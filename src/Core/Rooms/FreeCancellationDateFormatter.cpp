/*
 * Words the deadline for free cancellation as the property's clock shows it. The zone is settled
 * first, because the time, the date and the count of days until the deadline all depend on it. The
 * finished sentence then gets a note about the property's time if the device's clock differs.
 */
#include "Core/Rooms/FreeCancellationDateFormatter.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Tracking/EventLog.h"

QTimeZone cancellationZone(const Hotel &hotel)
{
    // Qt takes an empty ID for the system's time zone.
    if (const QTimeZone zone(hotel.timeZone.toUtf8()); zone.isValid() && !hotel.timeZone.isEmpty())
        return zone;
    // A missing or unknown zone is logged with the hotel, and the device's zone stands in for it.
    EventLog::skrell("free_cancellation_no_hotel_timezone",
                     {{"hotel_id", hotel.hotel_id ? QString::number(hotel.hotel_id) : "no id"},
                      {"hotel_tz", hotel.timeZone.isEmpty() ? "no tz" : hotel.timeZone}});
    return Calendar::zone();
}

QString withPropertysTime(const QString &text, const QDateTime &deadline, const QTimeZone &zone)
{
    // Compares the offsets at the deadline and not now, since daylight saving may change in
    // between. Different zones with equal offsets need no note.
    const bool isOnTravellersClock = zone.offsetFromUtc(deadline) == Calendar::zone().offsetFromUtc(deadline);
    return isOnTravellersClock ? text : localizedIosHpPropertysTime(text);
}

static QString textForDeadline(const QDateTime &deadline, const QTimeZone &zone)
{
    constexpr DateStyle timeStyle{"jmm", DateStyle::Form::Template};
    constexpr DateStyle dateStyle{"dMMMMy", DateStyle::Form::Template};

    // The server names the last free second, usually 23:59:59.
    const QDateTime end = deadline.addSecs(1).toTimeZone(zone);
    const QString time = inDisplayFormat(end, DisplayFormat::jmm, timeStyle, zone);
    const QString date = inDisplayFormat(end, DisplayFormat::EEEEdMMMM, dateStyle, zone);
    // Days are counted from the shifted end: a deadline of 23:59:59 today ends at 00:00 on the
    // next date, so days is 1 and the text says tomorrow.
    const QDate today = Calendar::todayIn(zone);
    const qint64 days = today.daysTo(end.date());
    // Where the property has another day than the device, "tomorrow" would be misunderstood.
    if ((days == 0 || days == 1) && today != Calendar::today())
        return translatedStringForTag("ios_lu_cancel_free_until_time", time, date);
    switch (days) {
    case 0: return localizedIosHpFreeCancelToday(time);
    case 1: return localizedIosHpFreeCancelTomorrow(time);
    }
    // Later dates are given without a time, and so are deadlines that have passed, where days is
    // negative. The bold tags are removed to leave plain text.
    return localizedIosHpFreeCancelDate(date).remove("<b>").remove("</b>");
}

QString FreeCancellationDateFormatter::freeCancellationStringForDate(const QDateTime &deadline, const Hotel &hotel)
{
    if (!deadline.isValid())
        return {};
    const QTimeZone zone = cancellationZone(hotel);
    return withPropertysTime(textForDeadline(deadline, zone), deadline, zone);
}
