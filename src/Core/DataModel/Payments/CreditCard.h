#pragma once

#include "Core/DataModel/References/CreditCardType.h"
#include "Platform/Foundation/Error.h"

#include <QDate>

enum class CreditCardStatus { NotSet, Active, Expired };

// A card that is being entered, or one stored in the profile, of which only the last digits are known. The full number
// and the CVC exist only in memory.
class CreditCard : public Object
{
public:
    // Reads a stored card of the profile.
    static std::shared_ptr<CreditCard> decodeFromDictionary(const QVariantMap &entry);
    // Holds the last four digits and never the CVC.
    QVariantMap encodeToDictionary() const;
    // Edit a copy, so that a CVC or a guest's name doesn't end up in the profile's card.
    std::shared_ptr<CreditCard> copy() const { return std::make_shared<CreditCard>(*this); }

    const Fields &fields() const override;

    bool isStoredCard() const { return !storedCardId.isEmpty(); }
    bool isMostRecentlyUsedCard() const { return isMostRecentlyUsedCard_; }
    qint64 typeID() const { return type ? type->ID() : 0; }

    // "xxxx xxxx xxxx 1111", grouped as the network prints it.
    QString maskedNumber() const;
    QString maskedNumberLastDigits() const { return maskedNumber().right(4); }
    // Safe to log.
    QString description() const;

    // 0 without an expiry date.
    int expireMonth() const { return expirationDate.month(); }
    int expireYear() const { return expirationDate.year(); }
    void setExpireMonth(int month, int year) { expirationDate = QDate(year, month, 1); }
    // Without an expiry date, these two leave the card without one.
    void setExpireMonth(int month) { setExpireMonth(month, expireYear()); }
    void setExpireYear(int year) { setExpireMonth(expireMonth(), year); }
    // A card lasts until the end of its expiry month. False without an expiry date.
    bool isValidOn(QDate day) const { return expirationDate.isValid() && day < expirationDate.addMonths(1); }

    bool validateExpiryDate() const;
    // Names the first missing field. For the number's checks, see CreditCardValidation.h.
    Error validateForStoring() const;

    // Compares what the user can enter. To identify a stored card, use storedCardId.
    friend bool operator==(const CreditCard &a, const CreditCard &b);
    friend size_t qHash(const CreditCard &card, size_t seed);

    bool saveCreditCard = false; // store it in the profile when reserving
    bool businessCreditCard = false;
    QString number; // as typed, possibly with spaces; the last digits of a stored card
    std::shared_ptr<const CreditCardType> type;
    QDate expirationDate; // the first day of the expiry month
    QString cardholder;
    QString cvc;
    QString storedCardId; // empty for a new card
    CreditCardStatus status = CreditCardStatus::NotSet;

private:
    bool isMostRecentlyUsedCard_ = false;
};

size_t qHash(const CreditCard &card, size_t seed = 0);

using CreditCards = std::vector<std::shared_ptr<const CreditCard>>;

inline constexpr const char *CreditCardErrorDomain = "CreditCardErrorDomain";
// Its message is an alert's title, and its "reason" detail the alert's text.
Error incompleteCardError(const QString &reason);
