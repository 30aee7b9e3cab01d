/*
 * Holds the format and length rules of the form fields, and builds the errors that report a broken
 * rule. The rules are chosen by field name, and fields without one pass. An empty Error or an
 * empty optional means that nothing is wrong, so callers can return the first one that isn't
 * empty.
 */
#include "Core/Reserving/Fields/FieldRules.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/ResvanaCreditCards.h"

#include <QRegularExpression>

static bool containsEmailAddress(const QString &text)
{
    // Only what surrounds the "@", because searching a long text for whole addresses takes quadratic time.
    static const QRegularExpression pattern(
        R"([a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]@[a-zA-Z0-9](?:[a-zA-Z0-9-]*[a-zA-Z0-9])?\.[a-zA-Z0-9])");
    return text.contains(pattern);
}

static bool containsTelephoneNumber(const QString &text)
{
    // The eight digits must be adjacent, so the text has to go through sanitizedPhone() first:
    // "0660 123 456" fails as typed, but passes as "0660123456".
    static const QRegularExpression pattern(R"([+]?\d{8,})");
    return text.contains(pattern);
}

Error fieldError(const QString &reason)
{
    return {RZFieldsValidatingDomain,
            0,
            {{"message", translatedStringForTag("form_incomplete_title")}, {"reason", reason}}};
}

Error missingFieldError(const QString &fieldTitle)
{
    return fieldError(translatedStringForTag("form_incomplete_message", fieldTitle));
}

QString failureReason(const Error &error)
{
    return error.details().value("reason").toString();
}

QString sanitizedPhone(const QString &number)
{
    const auto isNotDialled = [](QChar character) { return character != '+' && (character < '0' || character > '9'); };
    // In "+43 (0) 660 …", the zero is for calls within the country. Italy's is part of the number.
    static const QRegularExpression isInternational(R"(^(\+|00)(?!39))");
    // The prefix is tested on the stripped number, so that spaces or brackets in front of it don't
    // matter. "+43 (0) 660 123" is first "+430660123", which counts as international, and the
    // second pass over the original gives "+43660123". "(0)660 123" has no such prefix and keeps
    // its zero.
    const QString digits = QString(number).removeIf(isNotDialled);
    return digits.contains(isInternational) ? QString(number).remove("(0)").removeIf(isNotDialled) : digits;
}

qsizetype minimumLengthOfField(const QString &fieldName)
{
    if (fieldName == FieldName::city || fieldName == FieldName::street)
        return 2;
    if (fieldName == FieldName::firstName || fieldName == FieldName::lastName || fieldName == FieldName::cardHolder)
        return 1;
    // No minimum, so even an empty text is long enough.
    return 0;
}

std::optional<QString> formatMessageForField(const QString &fieldName, const QString &text, const CreditCard &card)
{
    if (fieldName == FieldName::email && !containsEmailAddress(text))
        return translatedStringForTag("form_wrongemail_message");
    if (fieldName == FieldName::telephone && !containsTelephoneNumber(text))
        return translatedStringForTag("form_wrongtelephone_message");
    if (fieldName == FieldName::cvc) {
        if (const Error error = validateCVC(text, card))
            return failureReason(error);
    }
    return std::nullopt;
}

Error validateCVC(const QString &cvc, const CreditCard &card)
{
    // The card type decides the CVC's pattern and length. Without it the error names the missing
    // type and not the CVC.
    if (!card.type)
        return missingFieldError(translatedStringForTag("creditcard_type"));
    // Anchored, so that the whole text has to match. Otherwise a pattern for three digits would
    // also accept "1234".
    if (cvc.contains(QRegularExpression(QRegularExpression::anchoredPattern(card.type->regexForCVC()))))
        return {};
    return fieldError(translatedStringForTag("resvana_error_cvc", card.type->numberOfCVCDigits()));
}

Error validateChosenCard(const Resvana &stay)
{
    const CreditCard &card = orEmpty(stay.creditCard);
    // Checked first, because the rules below are for a newly typed card.
    if (card.isStoredCard())
        return {};
    if (card.number.isEmpty())
        return missingFieldError(translatedStringForTag("creditcard_number"));
    if (const Error error = validateCreditCard(stay))
        return error;
    if (card.cardholder.isEmpty())
        return missingFieldError(translatedStringForTag("holder_name"));
    return {};
}
