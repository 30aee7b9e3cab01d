#include "Core/Localization/DisplayFormat.h"

static std::function<int()> standardDateFormattersVariant = [] { return 0; };

void setStandardDateFormattersVariant(std::function<int()> variant)
{
    standardDateFormattersVariant = std::move(variant);
}

static DateStyle styleFor(DisplayFormat format, const std::optional<DateStyle> &older)
{
    static constexpr const char *templates[] = {
        "jmm",  "dd",      "ccc",       "cccc",  "LLL",      "LLLL",    "dMMM",    "MMMMy",
        "EEEd", "EEEdMMM", "EEEEdMMMM", "dMMMy", "EEEdMMMy", "dMMMjmm", "EEEEjmm", "EEEdMMMyjmm",
    };
    if (older && standardDateFormattersVariant() == 0)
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
