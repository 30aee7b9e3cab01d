/*
 * Writes dates through ICU with one shared set of formatters, each created when its pattern and
 * form are first used. Both call operators turn their argument into a date-time whose GMT fields
 * are the ones to show, and write() prints those. setDateLocale() changes the language for later
 * calls and drops the formatters of the former one.
 */
#include "Core/Localization/Dates/DateStyle.h"

#include "Core/Localization/IcuText.h"
#include "Core/Support/Dates/Dates.h"
#include "Platform/Foundation/Singletons.h"

#include <unicode/dtptngen.h>
#include <unicode/smpdtfmt.h>

#include <map>
#include <mutex>

namespace {

// Formatters are expensive to create, so they are cached per language. They always format in GMT (callers shift the
// time first), so a time zone change doesn't invalidate them.
class Formatters
{
public:
    static Formatters &shared()
    {
        return singleton([] { return Formatters(); });
    }

    void setLocale(const QString &identifier)
    {
        std::lock_guard guard(mutex_);
        if (identifier == locale_)
            return;
        locale_ = identifier;
        // The key holds no locale, so formatters of the former language would otherwise be found
        // again.
        made_.clear();
    }

    QString write(const QDateTime &gmt, const DateStyle &style)
    {
        // Held until the text is written, so that setLocale() can't destroy a formatter in use.
        std::lock_guard guard(mutex_);
        // The prefix covers regional variants such as "zh-TW". With "MM月dd日", 4 January becomes
        // "01月04日"; a style without such fields uses its ordinary ones here too.
        const bool isOther = style.japaneseOrChineseFields && (locale_.startsWith("ja") || locale_.startsWith("zh"));
        const char *fields = isOther ? style.japaneseOrChineseFields : style.fields;
        // A new key gets an empty pointer, filled below. The key copies the fields into a string,
        // so equal patterns share a formatter wherever they are stored.
        auto &formatter = made_[{fields, style.form}];
        if (!formatter)
            formatter = make(fields, style.form);
        icu::UnicodeString text;
        formatter->format(UDate(gmt.toMSecsSinceEpoch()), text);
        return fromUnicodeString(text);
    }

private:
    std::unique_ptr<icu::SimpleDateFormat> make(const char *fields, DateStyle::Form form) const
    {
        UErrorCode status = U_ZERO_ERROR;
        const QString identifier = form == DateStyle::Form::EnglishPattern ? QStringLiteral("en-GB") : locale_;
        icu::Locale locale = icu::Locale::forLanguageTag(identifier.toStdString(), status);
        // Stays are counted in the Gregorian calendar in Thailand too.
        locale.setKeywordValue("calendar", "gregorian", status);
        // Arabic uses Western digits, as for prices and counts.
        locale.setKeywordValue("numbers", "latn", status);
        icu::UnicodeString pattern = icu::UnicodeString::fromUTF8(fields);
        if (form == DateStyle::Form::Template) {
            const std::unique_ptr<icu::DateTimePatternGenerator> generator(
                icu::DateTimePatternGenerator::createInstance(locale, status));
            // The language decides order and punctuation: "dMMM" gives "4 Jan" in British English.
            pattern = generator->getBestPattern(pattern, status);
        }
        auto formatter = std::make_unique<icu::SimpleDateFormat>(pattern, locale, status);
        // In a zone west of Greenwich, midnight GMT would otherwise be written as the day before.
        formatter->setTimeZone(*icu::TimeZone::getGMT());
        return formatter;
    }

    std::mutex mutex_;
    QString locale_ = QStringLiteral("en-GB");
    std::map<std::pair<std::string, DateStyle::Form>, std::unique_ptr<icu::SimpleDateFormat>> made_;
};

} // namespace

void setDateLocale(const QString &identifier)
{
    Formatters::shared().setLocale(identifier);
}

QString DateStyle::operator()(QDate day) const
{
    return day.isValid() ? Formatters::shared().write(QDateTime(day, QTime(0, 0), Qt::UTC), *this) : QString();
}

QString DateStyle::operator()(const QDateTime &moment, const QTimeZone &zone) const
{
    // In a zone one hour ahead, 23:30 GMT has to read 00:30 on the next day.
    return moment.isValid() ? Formatters::shared().write(switchToGMTTimeZone(moment, zone), *this) : QString();
}
