/*
 * Decides which means of payment a property takes, and identifies and checks card numbers. The
 * property's answers come from its seed and kind alone, so they stay the same from call to call
 * without being stored. Direct payment is decided first, and the rules for cash and deposits
 * exclude it. The functions for card numbers share one table, which they search by type or by
 * first digit.
 */
#include "servers/Methods/Payment/Cards.h"

#include "servers/World/WorldProperty.h"
#include "servers/World/WorldRandom.h"

bool takesOnlyCash(const WorldProperty &property)
{
    // A home with seed 10 takes only cash, and as the seed is even, usesTransfer() holds too.
    return property.isHome() && !takesDirectPayment(property) && property.seed % 5 == 0;
}

QList<int> payableCardTypes(const WorldProperty &property)
{
    if (takesOnlyCash(property))
        return {};
    // The draws share one generator, so a new or moved entry can change the cards of existing
    // properties.
    constexpr std::pair<int, double> shares[] = {{2, 1},    {3, 1},    {1, 0.7},  {5, 0.4},
                                                 {7, 0.35}, {10, 0.4}, {11, 0.2}, {36, 0.25}};
    WorldRandom rng(WorldRandom::seed(property.seed, 11));
    QList<int> types;
    for (const auto &[type, share] : shares) {
        if (rng.chance(share))
            types += type;
    }
    return types;
}

bool isBookableCardType(int type)
{
    constexpr int maestro = 10;
    return type != maestro;
}

bool requiresCVC(const WorldProperty &property, int cardType)
{
    constexpr int unionPay = 36;
    return (property.seed % 4 == 0 || takesDirectPayment(property)) && cardType != unionPay;
}

bool takesDirectPayment(const WorldProperty &property)
{
    return property.isClassified() && property.seed % 7 == 0;
}

bool takesDeposit(const WorldProperty &property)
{
    // Seed 28 meets the last condition, but is a multiple of 7 and so means direct payment
    // instead.
    return property.isClassified() && !takesDirectPayment(property) && property.seed % 20 == 8;
}

bool usesTransfer(const WorldProperty &property)
{
    return takesOnlyCash(property) && property.seed % 2 == 0;
}

namespace {

struct NamedCard
{
    int type;
    const char *name;
    // Each character is an alternative: "25" stands for numbers that start with 2 or 5.
    QLatin1String firstDigits; // of its numbers
    bool isChargeable = false; // by us
};

// Type 10 is payable but absent here, so it has no name and no number matches it.
constexpr NamedCard namedCards[] = {{1, "American Express", QLatin1String("3"), true},
                                    {visaCard, "Visa", QLatin1String("4"), true},
                                    {3, "Mastercard", QLatin1String("25"), true},
                                    {5, "Diners Club", QLatin1String("3")},
                                    {7, "JCB", QLatin1String("3")},
                                    {11, "Discover", QLatin1String("6")},
                                    {36, "UnionPay", QLatin1String("6")}};

bool isOfType(const QString &cardNumber, const NamedCard &card)
{
    return !cardNumber.isEmpty() && card.firstDigits.contains(cardNumber.front());
}

} // namespace

bool isNumberOfCardType(const QString &cardNumber, int type)
{
    const auto card = std::ranges::find(namedCards, type, &NamedCard::type);
    return card != std::end(namedCards) && isOfType(cardNumber, *card);
}

int chargeableCardType(const QString &cardNumber)
{
    // A number starting with 3 gives 1, because the other types with that digit aren't chargeable.
    const auto card = std::ranges::find_if(
        namedCards, [&](const NamedCard &each) { return each.isChargeable && isOfType(cardNumber, each); });
    return card == std::end(namedCards) ? 0 : card->type;
}

bool isChargeableCardType(int type)
{
    const auto card = std::ranges::find(namedCards, type, &NamedCard::type);
    return card != std::end(namedCards) && card->isChargeable;
}

QString nameOfCardType(int type)
{
    const auto card = std::ranges::find(namedCards, type, &NamedCard::type);
    return card == std::end(namedCards) ? QString() : card->name;
}

bool hasValidCheckDigit(const QString &cardNumber)
{
    int sum = 0;
    for (qsizetype fromEnd = 0; fromEnd < cardNumber.size(); ++fromEnd) {
        // Every second digit from the end is doubled. A character that isn't a digit has the value
        // -1 and stays negative.
        const int digit = cardNumber[cardNumber.size() - 1 - fromEnd].digitValue() * (fromEnd % 2 ? 2 : 1);
        if (digit < 0)
            return false;
        // Adds the digits of the product: a doubled 7 is 14 and counts as 5.
        sum += digit / 10 + digit % 10;
    }
    // Without the minimum length, an empty number would pass with a sum of 0.
    return cardNumber.size() >= 12 && sum % 10 == 0;
}

bool isValidOn(QDate day, const QVariantMap &card)
{
    const QDate month(card["cc_expire_year"].toInt(), card["cc_expire_month"].toInt(), 1);
    // A card for February 2030 gives 1 March, so it is valid on 28 February but not on 1 March.
    return month.addMonths(1) > day;
}
