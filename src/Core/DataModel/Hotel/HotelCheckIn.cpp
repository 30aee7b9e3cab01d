/*
 * Turns a hotel's check-in and check-out times into localized text for display, leaving out a time
 * whose text is empty.
 */
#include "Core/DataModel/Hotel/HotelCheckIn.h"

#include "Core/Localization/Strings/UnitsStrings.h"

static QString windowString(const StatedTime &from, const StatedTime &until)
{
    const QString begin = from.text(), end = until.text();
    if (!begin.isEmpty() && !end.isEmpty())
        return localizedFromUntilTime(begin, end);
    if (!begin.isEmpty())
        return localizedFromTime(begin);
    return end.isEmpty() ? QString() : localizedUntilTime(end);
}

QString checkInString(const Hotel &hotel)
{
    return windowString(hotel.checkInFrom, hotel.checkInUntil);
}

QString checkOutString(const Hotel &hotel)
{
    return windowString(hotel.checkOutFrom, hotel.checkOutUntil);
}

QString checkInUrgencyString(const Hotel &hotel)
{
    // Whole hours, rounded down: 119 minutes give 1 and so the hurry text, while 179 give 2 and
    // the counted text. Zero or less gives an empty string.
    const int hours = hotel.checkinTodayUntilMinutes / 60;
    if (hotel.checkinTodayUntilMinutes <= 0)
        return {};
    return hours <= 1 ? translatedStringForTag("hurry_to_checkin")
                      : pluralizedStringForTag("n_hours_to_checkin", hours);
}
