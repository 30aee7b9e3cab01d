/*
 * Builds a libical tree for one all-day event and returns its text. The event component is filled
 * first and then handed to the calendar component. The smart pointer of the calendar frees both at
 * the end.
 */
#include "Platform/Documents/CalendarEvent.h"

#include "Platform/Foundation/Calendar.h"

#include <QUuid>
#include <libical/ical.h>
#include <memory>

static icaltimetype icalDay(QDate day)
{
    // Eight digits without a time parse as a plain date, so no time zone can shift the day.
    return icaltime_from_string(qPrintable(day.toString(u"yyyyMMdd")));
}

QByteArray CalendarEvent::toICalendar() const
{
    icalcomponent *const event = icalcomponent_new_vevent();
    // Most calendars refuse an event whose ID they know, so a changed stay needs another one.
    icalcomponent_set_uid(event, QUuid::createUuid().toByteArray(QUuid::WithoutBraces).constData());
    icalcomponent_set_dtstamp(
        event, icaltime_from_timet_with_zone(Calendar::now().toSecsSinceEpoch(), 0, icaltimezone_get_utc_timezone()));
    icalcomponent_set_summary(event, qUtf8Printable(title));
    icalcomponent_set_location(event, qUtf8Printable(location));
    icalcomponent_set_description(event, qUtf8Printable(notes));
    // A stay from 30 to 31 May is written with the start 30 May and the end 1 June.
    icalcomponent_set_dtstart(event, icalDay(firstDay));
    // The end is exclusive.
    icalcomponent_set_dtend(event, icalDay(lastDay.addDays(1)));

    const std::unique_ptr<icalcomponent, decltype(&icalcomponent_free)> calendar(icalcomponent_new_vcalendar(),
                                                                                 icalcomponent_free);
    icalcomponent_add_property(calendar.get(), icalproperty_new_version("2.0"));
    icalcomponent_add_property(calendar.get(), icalproperty_new_prodid("-//Resvana//Reservations//EN"));
    // The calendar owns the event from here on, so the event needs no free of its own.
    icalcomponent_add_component(calendar.get(), event);
    const std::unique_ptr<char, decltype(&icalmemory_free_buffer)> text(icalcomponent_as_ical_string_r(calendar.get()),
                                                                        icalmemory_free_buffer);
    // The conversion to QByteArray copies the text before its buffer is freed.
    return text.get();
}
