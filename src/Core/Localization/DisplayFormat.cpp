/*
 * Turns a named format into a DateStyle, which then writes the date. Both overloads of
 * inDisplayFormat() get their style from styleFor(), so the experiment is consulted in one place.
 */
#include "Core/Localization/DisplayFormat.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

static DateStyle styleFor(DisplayFormat format, const std::optional<DateStyle> &older)
{
    // Indexed by the enum's value, so the order must match DisplayFormat exactly. The "j" stands
    // for the hour in the locale's preferred cycle.
    static constexpr const char *templates[] = {
        "jmm",  "dd",      "ccc",       "cccc",  "LLL",      "LLLL",    "dMMM",    "MMMMy",
        "EEEd", "EEEdMMM", "EEEEdMMMM", "dMMMy", "EEEdMMMy", "dMMMjmm", "EEEEjmm", "EEEdMMMyjmm",
    };
    // Without an older style there is nothing to compare, so the experiment isn't asked.
    if (older && trackVariant("standard_date_formatters") == 0)
        return *older;
    return {templates[int(format)], DateStyle::Form::Template};
}

QString inDisplayFormat(QDate day, DisplayFormat format, const std::optional<DateStyle> &older)
{
    return styleFor(format, older)(day);
}

QString inDisplayFormat(const QDateTime &moment, DisplayFormat format, const std::optional<DateStyle> &older,
                        const QTimeZone &zone)
{
    return styleFor(format, older)(moment, zone);
}

QString datesInDisplayFormat(QDate first, QDate last)
{
    return inDisplayFormat(first, DisplayFormat::dMMM) + " - " + inDisplayFormat(last, DisplayFormat::dMMM);
}
