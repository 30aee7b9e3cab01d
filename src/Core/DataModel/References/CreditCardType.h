#pragma once

#include "Core/DataModel/References/DBTableCache.h"

struct RZJSONCreditCard;

// A card network. The table knows them in general; a property has copies that say what it takes.
class CreditCardType : public BaseType
{
public:
    static constexpr ReferenceSource source{RZDatabase::bundledDatabaseQueue,
                                            "SELECT creditcard_id AS ID, name, bookable FROM creditcardtypes"};

    CreditCardType(qint64 id, const QString &name, const QVariantMap &row)
        : BaseType(id, name), isBookable_(row.value("bookable").toBool())
    {
    }
    // As the property takes it. Null for a card that the table doesn't have.
    static std::shared_ptr<const CreditCardType> creditCardWithJSON(const RZJSONCreditCard &card);

    // One can reserve with it.
    bool isBookable() const { return isBookable_; }
    // One can pay with it at the property.
    bool isPayable() const { return isPayable_; }
    // The property charges it itself.
    bool isDirectPayment() const { return isDirectPayment_; }

private:
    bool isBookable_ = false;
    bool isPayable_ = false;
    bool isDirectPayment_ = false;
};
using CreditCardTypesCache = DBTableCache<CreditCardType>;
