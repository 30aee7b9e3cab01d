#pragma once

#include "Core/DataModel/References/DBTableCache.h"

struct RZJSONCreditCard;

// A card network. The table holds the generic records; each property has copies with its own flags.
class CreditCardType : public BaseType
{
public:
    static constexpr ReferenceSource source{RZDatabase::bundledDatabaseQueue,
                                            "SELECT creditcard_id AS ID, name, bookable FROM creditcardtypes"};

    enum Network : qint64 {
        AmericanExpress = 1,
        Visa = 2,
        Mastercard = 3,
        CarteBleue = 4,
        DinersClub = 5,
        JCB = 7,
        Maestro = 10,
        Discover = 11,
        UnionPayDebit = 18,
        CartaSi = 21,
        UnionPayCredit = 26,
        UnionPay = 36,
        ECCard = 37,
    };

    CreditCardType(qint64 id, const QString &name, const QVariantMap &row);
    static std::vector<std::shared_ptr<const CreditCardType>> all();
    // Has no name and no flags, but equals the table's record.
    static std::shared_ptr<const CreditCardType> creditCardTypeWithId(qint64 id);
    // A copy with the property's flags. Null if the card isn't in the table.
    static std::shared_ptr<const CreditCardType> creditCardWithJSON(const RZJSONCreditCard &card);

    // The table isn't localized, so the two names that differ by language come from the translations.
    QString string() const;
    QString description() const;

    bool isAmericanExpress() const { return ID() == AmericanExpress; }
    bool holderNameRequired() const { return isAmericanExpress(); }
    int numberOfCVCDigits() const { return isAmericanExpress() ? 4 : 3; }
    QString regexForCVC() const { return QStringLiteral("\\d{%1}").arg(numberOfCVCDigits()); }

    // Accepted for reserving.
    bool isBookable() const { return isBookable_; }
    // Accepted for payment at the property.
    bool isPayable() const { return isPayable_; }
    // The property charges it itself.
    bool isDirectPayment() const { return isDirectPayment_; }

private:
    bool isBookable_ = false;
    bool isPayable_ = false;
    bool isDirectPayment_ = false;
};
using CreditCardTypesCache = DBTableCache<CreditCardType>;
using CreditCardTypes = std::vector<std::shared_ptr<const CreditCardType>>;
