/*
 * Declares the fields of the address, from the country down to the zip code. It has no
 * updateFields of its own, so refreshing them is left to the base class.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileOtherSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Fields/RZUserProfileCountryField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

RZUserProfileOtherSectionDataSource::RZUserProfileOtherSectionDataSource()
{
    addField<RZUserProfileCountryField>("country", "pb_profile_country"_tag, "country", &RZUserProfile::country);
    addField<RZUserProfileTextField>("city", "pb_profile_city"_tag, "city", &RZUserProfile::city);
    // The street's key path is "address", in line with "company.address" in the company sections.
    addField<RZUserProfileTextField>("street", "pb_profile_street"_tag, "address", &RZUserProfile::street);
    addField<RZUserProfileTextField>("zipCode", "pb_profile_zipcode"_tag, "zipCode", &RZUserProfile::zipCode);
}

QString RZUserProfileOtherSectionDataSource::headerTitle() const
{
    return translatedStringForTag("pb_profile_header_address");
}
