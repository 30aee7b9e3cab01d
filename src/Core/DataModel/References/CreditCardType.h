#pragma once

#include "Core/DataModel/References/DBTableCache.h"

struct RZJSONCreditCard;

// A card network. The table holds the generic records; each property has copies with its own flags.
class CreditCardType : public BaseType
{
public:
    static constexpr ReferenceSource source{RZDatabase::bundledDatabaseQueue,
                                            "SELECT creditcard_id AS ID, name, bookable FROM creditcardtypes"};

    CreditCardType(qint64 id, const QString &name, const QVariantMap &row)
        : BaseType(id, name), isBookable_(row.value("bookable").toBool())
    {
    }
    // A copy with the property's flags. Null if the card isn't in the table.
    static std::shared_ptr<const CreditCardType> creditCardWithJSON(const RZJSONCreditCard &card);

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
