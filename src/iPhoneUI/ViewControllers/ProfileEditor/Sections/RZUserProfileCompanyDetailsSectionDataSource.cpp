/*
 * Declares the editable fields of the company, each tying a title tag and a key path to a member
 * of the profile. It doesn't override updateFields, so refreshing them is left to the base class.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileCompanyDetailsSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Fields/RZUserProfileCountryField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

RZUserProfileCompanyDetailsSectionDataSource::RZUserProfileCompanyDetailsSectionDataSource()
{
    using Text = RZUserProfileTextField;
    using Profile = RZUserProfile;
    // The key path doesn't always resemble the member's name: the country goes by "company.in" and
    // the street by "company.address". The business tool section uses the same paths, so change
    // them in both.
    addField<Text>("companyName", "bb_ios_company_details_name"_tag, "company.name", &Profile::companyName);
    addField<Text>("companyVAT", "bb_ios_company_details_vat"_tag, "company.vat", &Profile::companyVAT);
    addField<RZUserProfileCountryField>("companyCountry", "pb_profile_country"_tag, "company.in",
                                        &Profile::companyCountry);
    addField<Text>("companyCity", "pb_profile_city"_tag, "company.city", &Profile::companyCity);
    addField<Text>("companyStreet", "pb_profile_street"_tag, "company.address", &Profile::companyStreet);
    addField<Text>("companyZipCode", "pb_profile_zipcode"_tag, "company.zipCode", &Profile::companyZipCode);
    // addField returns the new field, which lets the keyboard be chosen in the same statement.
    addField<Text>("companyPhone", "pb_profile_phone"_tag, "company.phone", &Profile::companyPhone)
        ->setKeyboardType(UIKeyboardType::PhonePad);
}

QString RZUserProfileCompanyDetailsSectionDataSource::headerTitle() const
{
    return translatedStringForTag("bb_ios_company_details_header");
}
