/*
 * Creates card records in three ways: from a table row, from a bare ID, or as a copy of the
 * table's record with a property's flags. Equality compares only the class and the ID, so all
 * three are equal for the same card even though their names and flags differ.
 */
#include "Core/DataModel/References/CreditCardType.h"

#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/Localization/TranslatedStrings.h"

// Mastercard's name is fixed here, whatever the table has.
CreditCardType::CreditCardType(qint64 id, const QString &name, const QVariantMap &row)
    : BaseType(id, id == Mastercard ? QStringLiteral("Mastercard") : name), isBookable_(row.value("bookable").toBool())
{
}

CreditCardTypes CreditCardType::all()
{
    return CreditCardTypesCache::instance().all();
}

std::shared_ptr<const CreditCardType> CreditCardType::creditCardTypeWithId(qint64 id)
{
    return std::make_shared<CreditCardType>(id, QString(), QVariantMap());
}

std::shared_ptr<const CreditCardType> CreditCardType::creditCardWithJSON(const RZJSONCreditCard &card)
{
    const auto known = CreditCardTypesCache::instance().forID(card.creditcard_id);
    if (!known)
        return nullptr;
    // The cached record is shared and const, so the flags go onto a copy. They also replace the
    // table's value for bookable.
    const auto taken = std::make_shared<CreditCardType>(*known);
    taken->isBookable_ = card.bookable;
    taken->isPayable_ = card.payable;
    taken->isDirectPayment_ = card.is_direct_payment;
    return taken;
}

QString CreditCardType::string() const
{
    // This hides BaseType::string() and doesn't override it, so a call through a BaseType
    // reference gives the stored name.
    switch (ID()) {
    case UnionPayDebit: return translatedStringForTag("ios_cc_type_name_18");
    case UnionPayCredit: return translatedStringForTag("ios_cc_type_name_26");
    default: return BaseType::string();
    }
}

QString CreditCardType::description() const
{
    return QStringLiteral("<CreditCardType:%1> %2 (%3)")
        .arg(QString::number(ID()), string(), isBookable_ ? "bookable" : "not bookable");
}
