#pragma once

#include "Platform/Foundation/Calendar.h"

#include <QString>

// How a date is written in the language of the application: dateStyleDayMonth(checkin). A day of a stay is written as
// that day wherever the device stands, a moment as clocks show it in its zone. Nothing is written for an invalid date.
struct DateStyle
{
    enum class Form {
        Pattern,        // fields as they stand: "dd MMM"
        EnglishPattern, // the same in English, whatever the language
        Template,       // the fields alone, which each language puts in its own order: "dMMM"
    };

    const char *fields;
    Form form = Form::Pattern;
    const char *japaneseOrChineseFields = nullptr;

    QString operator()(QDate day) const;
    QString operator()(const QDateTime &moment, const QTimeZone &zone = Calendar::zone()) const;
};

// The locale of the language that dates are written in ("en-GB", "zh-TW"); whoever changes the language tells it here.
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
