/*
 * Converts an email address between a dictionary, which has a boolean for each property, and the
 * bits of emailType. Reading goes through withFlags() and writing through the getters, so a change
 * to the keys has to be made on both sides.
 */
#include "Core/DataModel/Profile/RZEmailAddress.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"

RZEmailAddress RZEmailAddress::withFlags(const QString &email, bool primary, bool business, bool unverified)
{
    // A primary, unverified address gets 1 | 4 = 5; without any flag the result is 0, which is
    // Secondary.
    return {email, (primary ? Primary : 0u) | (business ? Business : 0u) | (unverified ? Unverified : 0u)};
}

RZEmailAddress RZEmailAddress::fromDictionary(const QVariantMap &dictionary)
{
    return withFlags(stringForKey(dictionary, "email"), boolForKey(dictionary, "primary"),
                     boolForKey(dictionary, "business"), boolForKey(dictionary, "unverified"));
}

QVariantMap RZEmailAddress::toDictionary() const
{
    return {{"email", email}, {"primary", primary()}, {"business", business()}, {"unverified", unverified()}};
}

QString RZEmailAddress::stringForType(unsigned type)
{
    // The value is compared as a whole, not bit by bit, so 3 (primary and business) matches no
    // case.
    switch (type) {
    case Secondary: return translatedStringForTag("email_type_secondary");
    case Primary: return translatedStringForTag("email_type_primary");
    case Business: return translatedStringForTag("email_type_business");
    case Unverified: return translatedStringForTag("email_type_unverified");
    default: return {};
    }
}
