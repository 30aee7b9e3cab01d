#pragma once

#include <QDate>
#include <QString>

// An all-day event. Its days have no time zone, so every calendar shows the same ones.
struct CalendarEvent
{
    QString title, location, notes;
    QDate firstDay, lastDay;

    // The content of an .ics file.
    QByteArray toICalendar() const;
};
