/*
 * Rewrites a typed card number in groups of four and reports numbers that fail validation, both in
 * support of one experiment. The mask is rebuilt from the digits alone, so feeding it its own
 * output changes nothing.
 */
#include "Core/Reserving/Fields/CardInput.h"

#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool usesImprovedCardValidation()
{
    return trackVariant(improvedCardValidationExperiment) != 0;
}

std::optional<TextWithCursor> maskedCardNumber(const TextWithCursor &typed)
{
    constexpr int maximumDigits = 19, groupSize = 4;
    TextWithCursor masked;
    int digits = 0;
    for (qsizetype index = 0; index < typed.text.size(); ++index) {
        const QChar character = typed.text[index];
        if (!character.isDigit())
            continue;
        // The space comes before the fifth digit, not after the fourth, so that no space trails:
        // "1234" stays as it is, and "12345" becomes "1234 5".
        if (digits > 0 && digits % groupSize == 0)
            masked.text += ' ';
        // isDigit() also accepts the digits of other scripts, and digitValue() turns them into 0
        // to 9.
        masked.text += QString::number(character.digitValue());
        ++digits;
        // Moves on with each digit left of the typed cursor. In "12345", a cursor at 5 goes to 6,
        // past the new space, while one at 4 stays at 4.
        if (index < typed.cursor)
            masked.cursor = masked.text.size();
    }
    return digits <= maximumDigits ? std::optional(masked) : std::nullopt;
}

void trackInvalidCardNumber(const CreditCard &card)
{
    const bool hasValidLength = isCardNumberLengthValid(card);
    GoogleAnalyticsHelper::trackEvent(hasValidLength ? "Card Number Checksum Error" : "Card Number Length Error",
                                      "Resvana Process - Validation Error", FieldName::cardNumber);
    trackCustomGoal(hasValidLength ? 3 : 2, improvedCardValidationExperiment);
}
