#pragma once

#include <QString>

#include <optional>

class CreditCard;

inline constexpr std::string_view improvedCardValidationExperiment = "bp_improve_cc_validation";
// Whether the phone's forms group the number's digits, capitalise the holder, and check the number before sending it.
bool usesImprovedCardValidation();

struct TextWithCursor
{
    QString text;
    qsizetype cursor = 0;

    friend bool operator==(const TextWithCursor &, const TextWithCursor &) = default;
};

// The digits in groups of four, with the cursor after the same digit as before. Empty for more than 19 digits.
std::optional<TextWithCursor> maskedCardNumber(const TextWithCursor &typed);

// For a number whose length or check digit is wrong.
void trackInvalidCardNumber(const CreditCard &card);
