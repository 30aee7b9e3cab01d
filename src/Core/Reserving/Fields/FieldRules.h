#pragma once

#include "Core/DataModel/Payments/CreditCard.h"

#include <optional>

class Resvana;

inline constexpr const char *RZFieldsValidatingDomain = "RZFieldsValidatingDomain";

// An error's message is an alert's title, and its reason the alert's text.
Error fieldError(const QString &reason);
Error missingFieldError(const QString &fieldTitle);
QString failureReason(const Error &error);

// Keeps only digits and plus signs, without the "(0)" of an international number.
QString sanitizedPhone(const QString &number);
qsizetype minimumLengthOfField(const QString &fieldName);
// What is wrong with an email address, a telephone number or the card's CVC. Other fields have no format.
std::optional<QString> formatMessageForField(const QString &fieldName, const QString &text, const CreditCard &card);

Error validateCVC(const QString &cvc, const CreditCard &card);
// A stored card passes. A new one needs a number, a holder and an expiry date after the stay.
Error validateChosenCard(const Resvana &stay);
