/*
 * Checks how a card is masked, decoded, saved, compared and validated, and how accepted card types
 * are joined into a text. enteredCard builds a card as typed in, while storedEntry is the
 * dictionary form of a stored one. The expiry test sets the clock through Calendar::setNow, so its
 * result does not depend on the day it runs.
 */
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

namespace {

using enum CreditCardType::Network;

// The number checks further down pass no type, so they depend on the number alone.
CreditCard enteredCard(const QString &number, qint64 type = 0)
{
    CreditCard card;
    card.number = number;
    card.type = CreditCardTypesCache::instance().forID(type);
    return card;
}

const QVariantMap storedEntry{
    {"cc_id", 77},           {"last_digits", "378282246311005"}, {"cc_type_id", "1"},      {"cc_status", "active"},
    {"cc_is_business", "1"}, {"last_used_credit_card", 1},       {"cc_name", "Ada Byron"}, {"cc_expire_year", "2031"},
    {"cc_expire_month", 4}};

} // namespace

TEST(CreditCardTests, MasksAllButTheLastFourDigits)
{
    // With fewer than four digits nothing is revealed, not even the digits that are there.
    EXPECT_EQ(enteredCard("41").maskedNumber(), "xxxx xxxx xxxx xxxx");
    EXPECT_EQ(enteredCard("4111 1111 1111 1234", Visa).maskedNumber(), "xxxx xxxx xxxx 1234");
    // Groups follow the network, not the spaces typed in: 15 digits are shown as 4, 6 and 5.
    EXPECT_EQ(enteredCard("3782 8224 6310 005", AmericanExpress).maskedNumber(), "xxxx xxxxxx x0005");
    EXPECT_EQ(enteredCard("30569309025904", DinersClub).maskedNumber(), "xxxx xxxxxx 5904");
}

TEST(CreditCardTests, DecodesAStoredCardAndKeepsOnlyFourDigits)
{
    // The checks use the copy, so a field that copy() left out would be noticed too.
    const auto card = CreditCard::decodeFromDictionary(storedEntry)->copy();
    EXPECT_EQ(card->storedCardId, "77");
    // The entry holds 15 digits under last_digits, but only the final four may stay in the card.
    EXPECT_EQ(card->number, "1005");
    EXPECT_EQ(card->type->string(), "American Express");
    EXPECT_EQ(card->status, CreditCardStatus::Active);
    // The date is the first day of the expiry month, although the card lasts until the month ends.
    EXPECT_EQ(card->expirationDate, QDate(2031, 4, 1));
    EXPECT_TRUE(card->businessCreditCard && card->isMostRecentlyUsedCard());

    // A bad value does not stop the decoding but leaves its own field unset: the status is
    // case-sensitive, a year needs a month, type 99 is unknown and a number is no name.
    const auto odd = CreditCard::decodeFromDictionary(
        {{"cc_status", "Active"}, {"cc_expire_year", 2031}, {"cc_type_id", 99}, {"cc_name", 5}});
    EXPECT_EQ(odd->status, CreditCardStatus::NotSet);
    EXPECT_FALSE(odd->expirationDate.isValid() || odd->type || !odd->cardholder.isEmpty());
}

TEST(CreditCardTests, SavedFormAndDescriptionHoldNoSecrets)
{
    CreditCard card = enteredCard("4111 1111 1111 1234", Visa);
    card.cvc = "987";
    // The security code is never saved, and the missing name and expiry date are left out.
    EXPECT_EQ(
        card.encodeToDictionary(),
        (QVariantMap{{"last_digits", "1234"}, {"cc_type_id", 2}, {"cc_status", "unknown"}, {"cc_is_business", false}}));
    EXPECT_FALSE(card.description().contains("4111") || card.description().contains("987"));
}

TEST(CreditCardTests, LastsUntilTheEndOfItsExpiryMonth)
{
    CreditCard card;
    card.setExpireMonth(4);
    EXPECT_FALSE(card.validateExpiryDate());

    card.setExpireMonth(4, 2031);
    Calendar::setNow(QDateTime({2031, 4, 30}, {12, 0}, Qt::UTC));
    EXPECT_TRUE(card.validateExpiryDate());
    Calendar::setNow(QDateTime({2031, 5, 1}, {12, 0}, Qt::UTC));
    EXPECT_FALSE(card.validateExpiryDate());
}

TEST(CreditCardTests, ValidationNamesTheFirstMissingField)
{
    CreditCard card = enteredCard("4111111111111111", Visa);
    // A name made only of white space counts as missing, and it is reported before the expiry
    // date.
    card.cardholder = " \n";
    EXPECT_EQ(card.validateForStoring().details().value("reason"), "Please fill in: Cardholder's name");
    card.cardholder = "Ada";
    EXPECT_EQ(card.validateForStoring().details().value("reason"), "Please fill in: Expiry date");
    card.setExpireMonth(1, 2031);
    // The returned error converts to false when there is none, so this means that the card can be
    // stored.
    EXPECT_FALSE(card.validateForStoring());
}

TEST(CreditCardTests, EqualityIgnoresTheStoredId)
{
    const auto card = CreditCard::decodeFromDictionary(storedEntry), other = card->copy();
    other->storedCardId = "78";
    other->type = CreditCardType::creditCardTypeWithId(AmericanExpress);
    EXPECT_TRUE(*card == *other);
    // Equal cards need equal hashes to be found in a QHash or QSet, so the stored ID must stay out
    // of the hash too.
    EXPECT_EQ(qHash(*card), qHash(*other));
    other->cvc = "1234";
    EXPECT_FALSE(*card == *other);
}

TEST(CreditCardValidationTests, ChecksLengthAndCheckDigitByNetwork)
{
    // Length and check digit are told apart. In 4111 1111 1111 1111 every second digit from the
    // right is doubled, which gives 8 + 14 + 8 = 30, a multiple of 10; ending in 2 gives 31, so
    // that number has a valid length but is not valid.
    const struct
    {
        const char *number;
        // Empty if no network is detected, as for the 15 digits after a leading space. They pass,
        // whereas 15 digits detected as Visa are refused.
        std::optional<CreditCardType::Network> network;
        bool hasValidLength, isValid;
    } cases[] = {
        {"4111 1111 1111 1111", Visa, true, true},
        {"4111111111111112", Visa, true, false},
        {"411111111111111", Visa, false, false},
        {"4222222222222", Visa, true, true},
        {" 411111111111116", {}, true, true},
        {"5555555555554444", Mastercard, true, true},
        {"378282246310005", AmericanExpress, true, true},
        {"3782822463100050", AmericanExpress, false, false},
        {"30569309025904", DinersClub, true, true},
        {"3530111333300000", JCB, true, true},
        {"353011133330000", JCB, false, false},
        {"180000000000002", JCB, true, true},
        {"6011111111111117", Discover, true, true},
        {"620000000000", UnionPay, false, false},
        {"67620000000000000000", Maestro, false, false},
        {"35", {}, false, false},
        {"    ", {}, false, false},
        {"", {}, false, false},
    };
    for (const auto &[number, network, hasValidLength, isValid] : cases) {
        SCOPED_TRACE(number);
        EXPECT_EQ(detectedCardTypeForNumber(number), network);
        EXPECT_EQ(isCardNumberLengthValid(enteredCard(number)), hasValidLength);
        EXPECT_EQ(isCardNumberValid(enteredCard(number)), isValid);
    }
}

TEST(AcceptedCreditCardsFormattingTests, JoinsNamesAndSkipsTypesWithoutOne)
{
    const auto named = [](qint64 id, const char *name) {
        return std::make_shared<CreditCardType>(id, name, QVariantMap());
    };
    // White space is collapsed and short names such as "CUP" are replaced; Visa, created from its
    // ID alone, is skipped.
    EXPECT_EQ(AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(
                  {named(DinersClub, "Diners \t Club"), CreditCardType::creditCardTypeWithId(Visa),
                   named(Mastercard, "Euro/MC"), named(UnionPayCredit, "CUP")}),
              "Diners Club, Mastercard, UnionPay credit card");
}
