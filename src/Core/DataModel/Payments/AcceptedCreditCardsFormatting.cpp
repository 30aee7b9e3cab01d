/*
 * Supplies badge image names by card type and joins the names of accepted cards into one text. The
 * types keep the order in which they are given.
 */
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"

#include "Core/Localization/EnumeratedText.h"
#include "FoundationExtensions/StringUtilities.h"

const QHash<qint64, QString> &AcceptedCreditCardsFormatting::imageNamesForCreditCardTypes()
{
    // Built on the first call and then shared, so returning a reference is fine. Look types up
    // with a default, as some have no entry.
    static const QHash<qint64, QString> names{
        {CreditCardType::AmericanExpress, "cc_americanexpress"},
        {CreditCardType::Visa, "cc_visa"},
        {CreditCardType::Mastercard, "cc_mastercard"},
        {CreditCardType::CarteBleue, "cc_cartebleue"},
        {CreditCardType::DinersClub, "cc_dinersclub"},
        {CreditCardType::JCB, "cc_jcb"},
        {CreditCardType::Maestro, "cc_maestro"},
        {CreditCardType::Discover, "cc_discover"},
        {CreditCardType::CartaSi, "cc_cartasi"},
        {CreditCardType::ECCard, "cc_eccard"},
    };
    return names;
}

QString AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(const CreditCardTypes &types)
{
    QStringList names;
    for (const auto &type : types) {
        // A type without a name is left out, so that the list has no empty item between its
        // separators.
        if (const QString name = type->string(); !name.isEmpty())
            names << stringByRemovingDoubleSpaces(name);
    }
    return enumeratedText(names);
}
