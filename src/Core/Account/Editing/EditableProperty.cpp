/*
 * Lists the profile values that can be edited and turns each into the text that the server gets. A
 * table entry joins a key and its argument names with two functions made from a member pointer:
 * one encodes the member, the other copies it between profiles. The encodeValue() overload is
 * chosen by the member's type. Because values are compared in encoded form, an encoding also
 * decides what counts as a change.
 */
#include "Core/Account/Editing/EditableProperty.h"

namespace {

QString encodeValue(const QString &text)
{
    return text;
}
// Only the first address is sent, so a change to later ones isn't a difference. An empty list
// gives an empty string.
QString encodeValue(const QStringList &emails)
{
    return emails.value(0);
}
// An invalid date gives an empty string.
QString encodeValue(QDate date)
{
    return date.toString(Qt::ISODate);
}
QString encodeValue(const CountryCode &country)
{
    return country.code();
}
QString encodeValue(std::integral auto number)
{
    return QString::number(quint32(number));
}
// bool also satisfies std::integral, but overload resolution prefers this function because it
// isn't a template.
QString encodeValue(bool isBusinessBooker)
{
    return isBusinessBooker ? "business" : "not_selected";
}
// A gender other than these two is sent as the text "null", not as an empty value.
QString encodeValue(Gender gender)
{
    return gender == Gender::Male ? "male" : gender == Gender::Female ? "female" : "null";
}

QString encodeValue(RZUserProfile::Smoking preference)
{
    using enum RZUserProfile::Smoking;
    return preference == NonSmoking ? "1" : preference == Smoking ? "2" : "0";
}

QString encodeValue(const QSet<qint64> &facilities)
{
    QStringList ids;
    // QSet has no fixed order, so the IDs are sorted first: 7 and 3 give "3,7" however they were
    // inserted. Otherwise equal sets could look different.
    for (const qint64 id : std::set(facilities.begin(), facilities.end()))
        ids += QString::number(id);
    return ids.join(',');
}

template <class T>
EditableProperty editable(std::string_view key, T RZUserProfile::*member, const char *argument,
                          const char *businessToolArgument = "")
{
    // The copy takes the whole member, even where the encoding shows just a part of it, as with
    // the list of addresses.
    return {key, argument, businessToolArgument,
            [member](const RZUserProfile &profile) { return encodeValue(profile.*member); },
            [member](const RZUserProfile &from, RZUserProfile &to) { to.*member = from.*member; }};
}

} // namespace

std::span<const EditableProperty> EditableProperty::all()
{
    using Profile = RZUserProfile;
    // Built on the first call and kept until the program ends, so the returned span stays valid.
    static const EditableProperty table[] = {
        editable("firstName", &Profile::firstName, "firstname"),
        editable("lastName", &Profile::lastName, "lastname"),
        editable("phone", &Profile::phone, "phone"),
        editable("email", &Profile::allEmails, "email"),
        editable("dateOfBirth", &Profile::dateOfBirth, "date_of_birth"),
        editable("gender", &Profile::gender, "gender"),
        editable("country", &Profile::country, "cc1"),
        editable("city", &Profile::city, "city"),
        editable("street", &Profile::street, "address"),
        editable("zipCode", &Profile::zipCode, "zip"),
        editable("smokingPreference", &Profile::smokingPreference, "smoke_preference"),
        editable("minimumStarRating", &Profile::minimumStarRating, "preferred_star_rating"),
        editable("minimumBudgetRange", &Profile::minimumBudgetRange, "lower_price_bucket"),
        editable("maximumBudgetRange", &Profile::maximumBudgetRange, "higher_price_bucket"),
        editable("preferredFacilities", &Profile::preferredFacilities, "preferred_facility"),
        editable("isBusinessBooker", &Profile::isBusinessBooker, "preferred_travel_purpose"),
        editable("companyName", &Profile::companyName, "company_name", "bbtool_company_name"),
        editable("companyEmail", &Profile::companyEmail, "company_email", "bbtool_email_address"),
        editable("companyVAT", &Profile::companyVAT, "vat_number", "bbtool_vat_number"),
        editable("companyPhone", &Profile::companyPhone, "bs_phone", "bbtool_telephone"),
        editable("companyStreet", &Profile::companyStreet, "bs_address", "bbtool_street"),
        editable("companyCity", &Profile::companyCity, "bs_city", "bbtool_city"),
        editable("companyZipCode", &Profile::companyZipCode, "bs_zip", "bbtool_zipcode"),
        editable("companyCountry", &Profile::companyCountry, "bs_cc1", "bbtool_country"),
    };
    return table;
}

const QString &EditableProperty::argumentFor(const RZUserProfile &profile) const
{
    // For a user or admin of the tool, companyCity goes out as "bbtool_city", otherwise as
    // "bs_city". firstName has no second name and stays "firstname" for both.
    const bool usesTool = profile.isBusinessToolUser || profile.isBusinessToolAdmin;
    return usesTool && !businessToolArgument.isEmpty() ? businessToolArgument : argument;
}
