#pragma once

#include "Platform/Foundation/Calendar.h"

#include <QString>

// Formats a date in the application's language: dateStyleDayMonth(checkin). A QDate is independent of the device's
// zone; a QDateTime is shown in its own zone. An invalid date gives an empty string.
struct DateStyle
{
    enum class Form {
        Pattern,        // a literal pattern: "dd MMM"
        EnglishPattern, // a literal pattern, always in English
        Template,       // a skeleton that each language reorders: "dMMM"
    };

    const char *fields;
    Form form = Form::Pattern;
    const char *japaneseOrChineseFields = nullptr;

    QString operator()(QDate day) const;
    QString operator()(const QDateTime &moment, const QTimeZone &zone = Calendar::zone()) const;
};

// Sets the locale for dates ("en-GB", "zh-TW"). Call it when the language changes.
void setDateLocale(const QString &identifier);

inline constexpr DateStyle dateStyleDayMonth{"dd MMM", {}, "MM月dd日"};
inline constexpr DateStyle dateStyleNumericDate{"yyyy-MM-dd", DateStyle::Form::EnglishPattern, "yyyy年MM月dd日"};
inline constexpr DateStyle dateStyleDayMonthYear{"dd MMM yyyy", {}, "yyyy年MM月dd日"};
inline constexpr DateStyle dateStyleWeekdayDate{"EEE dd MMM yyyy", {}, "yyyy年MM月dd日（EEE）"};
inline constexpr DateStyle dateStyleLongDate{"EEEE dd MMMM yyyy", {}, "yyyy年MM月dd日（EEEE）"};
inline constexpr DateStyle dateStyleWeekdayDateTime{"EEE dd MMM yyyy, HH:mm", {}, "yyyy年MM月dd日（EEE）, HH:mm"};
inline constexpr DateStyle dateStyleWeekdayTime{"EEEE HH:mm aa"};
inline constexpr DateStyle dateStyleDayOfMonth{"dd"};
inline constexpr DateStyle dateStyleMonthName{"MMMM"};
inline constexpr DateStyle dateStyleShortMonth{"MMM"};
inline constexpr DateStyle dateStyleWeekdayName{"EEEE"};
inline constexpr DateStyle dateStyleShortWeekday{"EE"};
