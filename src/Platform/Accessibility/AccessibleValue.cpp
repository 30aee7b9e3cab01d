/*
 * Finds the number in a control's value text and moves the control to a wanted number by single
 * steps. The text is parsed again after each step, since it is the only sign of how far the
 * control has moved.
 */
#include "Platform/Accessibility/AccessibleValue.h"

#include <QLocale>
#include <QRegularExpression>

std::optional<double> AccessibleValue::numberIn(const QString &text)
{
    // An optional sign, then a digit, then digits and separators of several languages.
    // Non-breaking spaces may group digits, but an ordinary space ends the number. The option lets
    // \d match digits of other scripts.
    static const QRegularExpression number(QStringLiteral("[-−]?\\d[\\d.,٫٬'’\u00a0\u202f]*"),
                                           QRegularExpression::UseUnicodePropertiesOption);
    QString digits = number.match(text).captured();
    while (!digits.isEmpty() && !digits.back().isDigit())
        digits.chop(1);
    // The application's language may differ from the desktop's: the last sign separates decimals unless three digits
    // follow it.
    QString plain;
    // In "1.234,5" five characters follow the point, so it is dropped, and one follows the comma,
    // which becomes the decimal point: 1234.5. In "1,200" three follow the comma, which gives
    // 1200. Only a minus can be a non-digit at index 0.
    for (qsizetype index = 0; index < digits.size(); ++index) {
        const QChar character = digits[index];
        if (character.isDigit())
            plain += QString::number(character.digitValue());
        else if (index == 0)
            plain += '-';
        else if (const qsizetype after = digits.size() - index - 1; after < 3 && !character.isSpace())
            plain += '.';
    }
    bool isNumber = false;
    const double value = plain.toDouble(&isNumber);
    return isNumber ? std::optional(value) : std::nullopt;
}

QVariant AccessibleValue::currentValue() const
{
    const auto value = view_ ? numberIn(view_->accessibilityValue()) : std::nullopt;
    return value ? QVariant(*value) : QVariant();
}

void AccessibleValue::setCurrentValue(const QVariant &value)
{
    const std::shared_ptr<UIView> view = view_.lock();
    const double wanted = value.toDouble();
    // With steps of 10, going from 10 to 25 passes 20 and ends at 30, the first value past the
    // target. If the control stays at 20 instead, the lack of progress ends the loop.
    for (std::optional<double> before = view ? numberIn(view->accessibilityValue()) : std::nullopt;
         before && *before != wanted;) {
        const bool isLess = *before < wanted;
        isLess ? view->accessibilityIncrement() : view->accessibilityDecrement();
        const auto now = numberIn(view->accessibilityValue());
        // At the end of its range, or past a value between two steps.
        if (!now || (isLess ? *now <= *before || *now >= wanted : *now >= *before || *now <= wanted))
            return;
        before = now;
    }
}
