/*
 * Normalises country codes to lower case and tests them, which is why the literals below are in
 * lower case.
 */
#include "Core/Support/CountryCode.h"

#include "Core/Support/LetterCodeNames.h"

// Only the length is checked: "DE" becomes "de", while "DEU" becomes the empty, invalid code.
CountryCode::CountryCode(const QString &code) : ASCIILetterCodeBase(code.size() == 2 ? code.toLower() : QString()) {}

CountryCode CountryCode::withName(const QString &localizedName)
{
    return CountryCode(LetterCodeNames::shared().countryCode(localizedName));
}

QString CountryCode::name() const
{
    // An empty name that isn't null counts as given and is returned.
    return name_.isNull() ? LetterCodeNames::shared().countryName(code()) : name_;
}

bool CountryCode::isMainlandChina() const
{
    return code() == "cn";
}

bool CountryCode::isCJK() const
{
    return isOneOf({"cn", "jp", "tw", "kr"});
}

bool CountryCode::isLegalAffected() const
{
    return isOneOf({"fr", "nl", "de", "es", "gb", "uk"});
}
