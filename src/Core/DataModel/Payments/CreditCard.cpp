/*
 * Reads, saves, masks, checks and compares payment cards. A stored card arrives through
 * decodeFromDictionary with just its last digits, while a new one is filled in field by field.
 * Both go through lastDigitsOf whenever digits are saved or shown, so a full number doesn't leave
 * through either path. Validation here only looks for missing fields and at the expiry date.
 */
#include "Core/DataModel/Payments/CreditCard.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"

namespace {

constexpr qsizetype visibleDigits = 4;

QString lastDigitsOf(const QString &number)
{
    // Removing the spaces first matters: "12 34" gives "1234", while its last four characters
    // would be "2 34".
    return stringByRemovingNonDigits(number).right(visibleDigits);
}

CreditCardStatus statusNamed(const QString &name)
{
    if (name == "active")
        return CreditCardStatus::Active;
    return name == "expired" ? CreditCardStatus::Expired : CreditCardStatus::NotSet;
}

QString nameOf(CreditCardStatus status)
{
    if (status == CreditCardStatus::Active)
        return "active";
    // NotSet is written as "unknown", which statusNamed doesn't recognise and so turns back into
    // NotSet.
    return status == CreditCardStatus::Expired ? "expired" : "unknown";
}

// The order of the checks decides which field the user is told about first. A name made only of
// spaces counts as missing, and the CVC isn't checked.
std::optional<TranslationTag> firstMissingField(const CreditCard &card)
{
    if (card.number.isEmpty())
        return "creditcard_number"_tag;
    if (!card.type)
        return "creditcard_type"_tag;
    if (card.cardholder.trimmed().isEmpty())
        return "holder_name"_tag;
    if (!card.expirationDate.isValid())
        return "expiry_date"_tag;
    return std::nullopt;
}

} // namespace

std::shared_ptr<CreditCard> CreditCard::decodeFromDictionary(const QVariantMap &entry)
{
    const auto card = std::make_shared<CreditCard>();
    card->storedCardId = stringRepresentationForKey(entry, "cc_id");
    // Cut to four digits even if the entry holds more, so a stored card never keeps a longer
    // number.
    card->number = lastDigitsOf(stringRepresentationForKey(entry, "last_digits"));
    card->type = CreditCardTypesCache::instance().forID(longLongForKey(entry, "cc_type_id"));
    card->status = statusNamed(stringForKey(entry, "cc_status"));
    card->businessCreditCard = boolForKey(entry, "cc_is_business");
    card->isMostRecentlyUsedCard_ = boolForKey(entry, "last_used_credit_card");
    card->cardholder = stringForKey(entry, "cc_name");
    // A month of 0 makes an invalid date, which the rest of the class treats as no expiry date.
    card->setExpireMonth(intForKey(entry, "cc_expire_month"), intForKey(entry, "cc_expire_year"));
    return card;
}

QVariantMap CreditCard::encodeToDictionary() const
{
    // The cardholder and expiry date aren't written, so a card decoded from this map lacks them.
    // The optional keys below are left out rather than saved empty.
    QVariantMap entry{{"cc_status", nameOf(status)}, {"cc_is_business", businessCreditCard}};
    if (isStoredCard())
        entry["cc_id"] = storedCardId;
    if (!number.isEmpty())
        entry["last_digits"] = lastDigitsOf(number);
    if (type)
        entry["cc_type_id"] = type->ID();
    return entry;
}

const Fields &CreditCard::fields() const
{
    // Built once and shared by all cards. It extends the base class's table, so a new member has
    // to be added here to be part of it.
    static const Fields table = Object::fields().with({
        field("saveCreditCard", &CreditCard::saveCreditCard),
        field("businessCreditCard", &CreditCard::businessCreditCard),
        field("number", &CreditCard::number).secret(),
        field("expirationDate", &CreditCard::expirationDate).secret(),
        field("cardholder", &CreditCard::cardholder).secret(),
        field("cvc", &CreditCard::cvc).secret(),
        field("storedCardId", &CreditCard::storedCardId).secret(),
        field("status", &CreditCard::status),
        derived("maskedNumber", &CreditCard::maskedNumber, {"number"}),
    });
    return table;
}

QString CreditCard::maskedNumber() const
{
    QString suffix = lastDigitsOf(number);
    // Until four digits have been typed, a new card shows only placeholders: "12" becomes "xxxx".
    // A stored card shows whatever digits it has.
    if (!isStoredCard() && suffix.size() < visibleDigits)
        suffix = "xxxx";

    // The groups follow the length of each kind of number: 4, 6 and 5 digits for American Express,
    // 4, 6 and 4 for Diners Club. With the last digits 1234, the first gives "xxxx xxxxxx x1234".
    switch (typeID()) {
    case CreditCardType::AmericanExpress: return "xxxx xxxxxx x" + suffix;
    case CreditCardType::DinersClub: return "xxxx xxxxxx " + suffix;
    default: return "xxxx xxxx xxxx " + suffix;
    }
}

QString CreditCard::description() const
{
    return QStringLiteral("<CreditCard> %1 %2; business = %3")
        .arg(maskedNumber(), type ? type->description() : "(no type)", businessCreditCard ? "YES" : "NO");
}

bool CreditCard::validateExpiryDate() const
{
    // A card that expires in March has the first of March as its date and passes through the 31st;
    // on the first of April it fails.
    return isValidOn(Calendar::today());
}

Error CreditCard::validateForStoring() const
{
    const auto missing = firstMissingField(*this);
    if (!missing)
        return {};
    // The missing field's own label is translated first and then placed into the message. A
    // complete card has already returned an empty error.
    return incompleteCardError(translatedStringForTag("form_incomplete_message", translatedStringForTag(*missing)));
}

bool operator==(const CreditCard &a, const CreditCard &b)
{
    // Types are compared by ID, not by pointer, so separate objects for the same type are equal.
    // Two cards without a type both have 0.
    return a.number == b.number && a.typeID() == b.typeID() && a.expirationDate == b.expirationDate
        && a.cardholder == b.cardholder && a.cvc == b.cvc && a.saveCreditCard == b.saveCreditCard
        && a.businessCreditCard == b.businessCreditCard;
}

size_t qHash(const CreditCard &card, size_t seed)
{
    // Hash only what operator== compares, or equal cards could get different hashes. Leaving out
    // businessCreditCard is allowed: cards that differ only in it share a hash and are still told
    // apart by the comparison.
    return qHashMulti(seed, card.number, card.typeID(), card.expirationDate, card.cardholder, card.cvc,
                      card.saveCreditCard);
}

Error incompleteCardError(const QString &reason)
{
    return {
        CreditCardErrorDomain, 0, {{"message", translatedStringForTag("form_incomplete_title")}, {"reason", reason}}};
}
