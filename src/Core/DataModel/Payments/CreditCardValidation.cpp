/*
 * Tells a card's network from its leading digits and checks the number's length and check digit.
 * The prefix table drives detection, the detected network picks the length rule, and the Luhn
 * check runs only on numbers that pass that rule. A number of no known network is judged by a
 * general length range instead.
 */
#include "Core/DataModel/Payments/CreditCardValidation.h"

#include "FoundationExtensions/StringUtilities.h"

namespace {

using enum CreditCardType::Network;

// All prefixes from `first` to `last`, which have the same number of digits.
struct PrefixRange
{
    CreditCardType::Network network;
    QStringView first, last = first;
};

// The ranges are disjoint, so their order doesn't matter.
constexpr PrefixRange prefixRanges[] = {
    {Visa, u"4"},
    {Mastercard, u"51", u"55"},
    {AmericanExpress, u"34"},
    {AmericanExpress, u"37"},
    {Discover, u"6011"},
    {Discover, u"644", u"649"},
    {Discover, u"65"},
    {DinersClub, u"300", u"305"},
    {DinersClub, u"36"},
    {JCB, u"1800"},
    {JCB, u"2131"},
    {JCB, u"3528", u"3529"},
    {JCB, u"353", u"358"},
    {UnionPay, u"62"},
    {Maestro, u"5018"},
    {Maestro, u"5020"},
    {Maestro, u"5038"},
    {Maestro, u"6304"},
    {Maestro, u"6759"},
    {Maestro, u"6761", u"6766"},
};

// Expects digits only, since digitValue() gives -1 for other characters. Counting from the right,
// the check digit stays as it is and every second digit after it is doubled.
bool passesLuhnCheck(const QString &digits)
{
    int sum = 0;
    bool doubles = false;
    for (auto character = digits.rbegin(); character != digits.rend(); ++character, doubles = !doubles) {
        const int digit = character->digitValue();
        // Adds the digits of the doubled value: 7 gives 14 % 10 + 7 / 5 = 4 + 1 = 5, and 4 gives 8
        // + 0 = 8.
        sum += doubles ? digit * 2 % 10 + digit / 5 : digit;
    }
    return sum % 10 == 0;
}

} // namespace

std::optional<CreditCardType::Network> detectedCardTypeForNumber(const QString &number)
{
    for (const auto &[network, first, last] : prefixRanges) {
        const QStringView prefix = QStringView(number).left(first.size());
        // Digit strings of equal length compare like numbers, so 5412 matches through 51 <= 54 <=
        // 55.
        if (prefix.size() == first.size() && first <= prefix && prefix <= last)
            return network;
    }
    return std::nullopt;
}

bool isCardNumberLengthValid(const CreditCard &card)
{
    const qsizetype length = stringByRemovingNonDigits(card.number).size();
    const auto network = detectedCardTypeForNumber(card.number);
    // An empty optional equals no network, so an unrecognized number falls through to the last
    // return.
    if (network == AmericanExpress)
        return length == 15;
    if (network == Visa)
        return length == 13 || length == 16 || length == 19;
    if (network == Mastercard)
        return length == 16;
    if (network == DinersClub)
        return length == 14 || length == 16;
    if (network == JCB) // the legacy prefixes 1800 and 2131 were also issued with 15 digits
        return length == 16 || (length == 15 && !card.number.startsWith('3'));
    return length >= 13 && length <= 19;
}

bool isCardNumberValid(const CreditCard &card)
{
    // An empty number would pass the Luhn check with a sum of 0, but the length check rejects it
    // first.
    return isCardNumberLengthValid(card) && passesLuhnCheck(stringByRemovingNonDigits(card.number));
}
