#pragma once

#include "Core/Localization/DateStyle.h"

#include <optional>

// The ways in which screens show dates, named after the fields in them: each language orders these as it is used to.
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

// Screens name the older style that they had beside the format; the experiment "standard_date_formatters" decides
// between the two.
QString inDisplayFormat(QDate day, DisplayFormat format, const std::optional<DateStyle> &older = {});
QString inDisplayFormat(const QDateTime &moment, DisplayFormat format, const std::optional<DateStyle> &older = {},
                        const QTimeZone &zone = Calendar::zone());
// "5 Mar - 7 Mar"
QString datesInDisplayFormat(QDate first, QDate last);
