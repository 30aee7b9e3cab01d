/*
 * Creates the two name fields once and only changes their order afterwards. The language is asked
 * on each update, so a change of it shows at the next updateFields.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileNameSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

RZUserProfileNameSectionDataSource::RZUserProfileNameSectionDataSource()
    : firstName_(addField<RZUserProfileTextField>("firstName", "pb_profile_first_name"_tag, "firstName",
                                                  &RZUserProfile::firstName)),
      lastName_(addField<RZUserProfileTextField>("lastName", "pb_profile_last_name"_tag, "lastName",
                                                 &RZUserProfile::lastName))
{
}

void RZUserProfileNameSectionDataSource::updateFields()
{
    RZUserProfileSectionDataSource::updateFields();
    const bool isLastNameFirst = ResvanaI18N::currentLanguageCode().isFamilyNameFirst();
    // Both lists hold the same two field objects, so swapping the rows creates no new fields. This
    // runs after the base class's update, so the order chosen here is the last one set.
    setRows(isLastNameFirst ? RZUserProfileFields{lastName_, firstName_} : RZUserProfileFields{firstName_, lastName_});
}

QString RZUserProfileNameSectionDataSource::headerTitle() const
{
    return translatedStringForTag("pb_profile_header_name");
}
