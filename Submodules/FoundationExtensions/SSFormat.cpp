/*
 * Fills placeholders of two syntaxes, dollar and percent, in a format string. A reader scans the
 * format into numbered placeholders while a table notes which numbers take an argument, and a
 * second pass then joins the text between placeholders with the rendered arguments. Two passes are
 * needed because the argument index of a placeholder depends on smaller numbers, which may come
 * later in the text.
 */
#include "FoundationExtensions/SSFormat.h"

#include "FoundationExtensions/DynamicValue.h"
#include "FoundationExtensions/HebrewPrefix.h"

#include <QVarLengthArray>

#include <array>
#include <span>

namespace {

// The range from begin to end, end excluded, is the part of the format to replace.
struct Placeholder
{
    qsizetype begin = 0;
    qsizetype end = 0;
    int number = 0; // 0 for a doubled percent sign
    QChar type;
    int decimals = 2;

    bool takesArgument() const { return type == '@' || type == 'd' || type == 'f'; }
};

class PlaceholderReader
{
public:
    explicit PlaceholderReader(QStringView text) : text_(text) {}

    // False when there are no more.
    bool next(Placeholder &placeholder)
    {
        // After a rejected candidate the scan moves on by one character, so the candidate's text
        // stays literal.
        for (; at_ < text_.size(); ++at_) {
            placeholder = {.begin = at_, .end = at_ + 1, .type = {}};
            const bool isPlaceholder = text_[at_] == '$' ? readNumbered(placeholder)
                : text_[at_] == '%'                      ? readConversion(placeholder)
                                                         : false;
            if (isPlaceholder) {
                at_ = placeholder.end;
                return true;
            }
        }
        return false;
    }

private:
    // Past the end this gives a null character, so the parsers can look ahead without checking the
    // length.
    QChar charAt(qsizetype index) const { return index < text_.size() ? text_[index] : QChar(); }
    int digitAt(qsizetype index) const
    {
        const QChar digit = charAt(index);
        return digit >= '0' && digit <= '9' ? digit.unicode() - '0' : -1;
    }

    // A price ("$5 off", "$100") is not a placeholder.
    bool readNumbered(Placeholder &placeholder) const
    {
        placeholder.number = digitAt(placeholder.end);
        placeholder.type = charAt(placeholder.end + 1);
        placeholder.end += 2;
        return placeholder.number > 0 && (placeholder.type == '@' || placeholder.type.isLetter());
    }

    // Reads, in this order, an argument number, a precision and length letters: "%2$.1lf" gives
    // number 2, one decimal and type f.
    bool readConversion(Placeholder &placeholder)
    {
        qsizetype &end = placeholder.end;
        if (charAt(end) == '%') {
            ++end;
            return true;
        }
        if (digitAt(end) > 0 && charAt(end + 1) == '$') {
            placeholder.number = digitAt(end);
            end += 2;
        }
        placeholder.decimals = 6;
        if (charAt(end) == '.' && digitAt(end + 1) >= 0) {
            placeholder.decimals = digitAt(end + 1);
            end += 2;
        }
        while (charAt(end) == 'l' || charAt(end) == 'z')
            ++end;
        placeholder.type = charAt(end++);
        if (placeholder.type == 'i' || placeholder.type == 'u')
            placeholder.type = 'd';
        // Numbers stop at 9 to fit the array in stringWithSSFormat(), so a tenth unnumbered
        // conversion stays literal.
        if (!placeholder.takesArgument() || (placeholder.number == 0 && conversions_ == 9))
            return false;
        if (placeholder.number == 0)
            placeholder.number = ++conversions_;
        return true;
    }

    const QStringView text_;
    qsizetype at_ = 0;
    int conversions_ = 0;
};

} // namespace

// A missing argument arrives as an invalid QVariant: "d" gives 0 and "@" an empty text.
static QString rendered(const Placeholder &placeholder, const QVariant &argument)
{
    if (placeholder.type == 'd')
        return QString::number(numberValue<qint64>(argument).value_or(0));
    // A string is a number that has already been formatted.
    if (placeholder.type == 'f' && isNumber(argument))
        return QString::number(argument.toDouble(), 'f', placeholder.decimals);
    return isNumber(argument) ? stringValue(argument) : argument.toString();
}

QString stringWithSSFormat(const QString &format, const QVariantList &arguments)
{
    QVarLengthArray<Placeholder, 8> placeholders;
    std::array<bool, 10> takesArgument{};
    PlaceholderReader reader(format);
    for (Placeholder placeholder; reader.next(placeholder);) {
        placeholders.append(placeholder);
        // A number can occur more than once, so one use that takes an argument is enough.
        takesArgument[placeholder.number] |= placeholder.takesArgument();
    }

    QString filled;
    qsizetype end = 0;
    for (const Placeholder &placeholder : placeholders) {
        filled += QStringView(format).mid(end, placeholder.begin - end);
        end = placeholder.end;
        // The index is the count of smaller numbers in use: in "$1@ $3d" number 2 is unused, so
        // "$3d" reads arguments[1].
        const auto smallerNumbers = std::span(takesArgument).first(placeholder.number);
        if (placeholder.number == 0)
            filled += '%';
        else if (placeholder.takesArgument())
            appendValue(filled, rendered(placeholder, arguments.value(std::ranges::count(smallerNumbers, true))));
        else
            filled += QLatin1StringView("null");
    }
    return filled += QStringView(format).mid(end);
}
