#pragma once

#include <QDate>

// Formats a range of days in the application's language, without repeating the month and year: "5–7 Mar 2026".
class RZRDateIntervalFormatter
{
public:
    // Empty unless both days are valid.
    static QString stringFromDate(QDate from, QDate to);
};
