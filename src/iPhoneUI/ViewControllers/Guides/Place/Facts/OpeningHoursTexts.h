#pragma once

#include "Core/Guides/Places/WeeklyHours.h"
#include "Platform/Text/AttributedString.h"

// "10:00-18:00" for each time that the place is open on this day of the week, or "Closed".
QStringList openingHoursOnDay(const WeeklyHours &hours, int dayOfWeek);

// A line for each day from Sunday, with empty lines where a day has several times. Today's lines are black.
struct OpeningHoursColumns
{
    AttributedString days, hours;
    QString spoken; // "Sunday Closed, Monday 10:00-18:00, …"
};
OpeningHoursColumns openingHoursColumns(const WeeklyHours &hours);
