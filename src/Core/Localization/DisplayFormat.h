#pragma once

#include "Core/Localization/Dates/DateStyle.h"

#include <optional>

// Date formats for screens, named after their fields. Each language uses its own field order.
enum class DisplayFormat {
    jmm,
    dd,
    ccc,
    cccc,
    LLL,
    LLLL,
    dMMM,
    MMMMy,
    EEEd,
    EEEdMMM,
    EEEEdMMMM,
    dMMMy,
    EEEdMMMy,
    dMMMjmm,
    EEEEjmm,
    EEEdMMMyjmm,
};

// Callers also pass their legacy style; the experiment "standard_date_formatters" selects one of the two.
QString inDisplayFormat(QDate day, DisplayFormat format, const std::optional<DateStyle> &older = {});
QString inDisplayFormat(const QDateTime &moment, DisplayFormat format, const std::optional<DateStyle> &older = {},
                        const QTimeZone &zone = Calendar::zone());

// For a day or a moment: "Mon 4 Jan 2027", "4 Jan 2027" and "4 Jan".
QString weekdayDateText(const auto &date)
{
    return inDisplayFormat(date, DisplayFormat::EEEdMMMy, dateStyleWeekdayDate);
}
QString dayMonthYearText(const auto &date)
{
    return inDisplayFormat(date, DisplayFormat::dMMMy, dateStyleDayMonthYear);
}
QString dayMonthText(const auto &date)
{
    return inDisplayFormat(date, DisplayFormat::dMMM, dateStyleDayMonth);
}
// "5 Mar - 7 Mar"
QString datesInDisplayFormat(QDate first, QDate last);
