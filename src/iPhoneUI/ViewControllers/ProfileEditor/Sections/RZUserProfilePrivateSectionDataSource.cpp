/*
 * Edits the phone number, date of birth, gender and smoking preference. The constructor creates
 * the fields, but the choices of the last two are filled in by updateFields, because their labels
 * are translated and must follow the application's language.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfilePrivateSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Fields/RZUserProfileDateField.h"
#include "UI/ProfileFields/Fields/RZUserProfileOptionsField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

RZUserProfilePrivateSectionDataSource::RZUserProfilePrivateSectionDataSource()
{
    addField<RZUserProfileTextField>("phone", "pb_profile_phone"_tag, "phone", &RZUserProfile::phone)
        ->setKeyboardType(UIKeyboardType::PhonePad);
    addField<RZUserProfileDateField>("dateOfBirth", "pb_profile_birthday"_tag, "dateOfBirth",
                                     &RZUserProfile::dateOfBirth);
    // Kept as a member, like the smoking field, because its options are set on each update.
    gender_ = addField<RZUserProfileOptionsField>("gender", "pb_profile_gender"_tag, "gender", &RZUserProfile::gender);
    smoking_ = addField<RZUserProfileOptionsField>("smokingPreference", "pb_profile_smoking"_tag, "smoking",
                                                   &RZUserProfile::smokingPreference);
}

void RZUserProfilePrivateSectionDataSource::updateFields()
{
    using enum RZUserProfile::Smoking;
    // Each option pairs an enum value, as an int, with its label. Having no preference is a choice
    // of its own here.
    gender_->setOptions({{int(Gender::Male), translatedStringForTag("pb_profile_gender_male")},
                         {int(Gender::Female), translatedStringForTag("pb_profile_gender_female")},
                         {int(Gender::Unknown), translatedStringForTag("pb_profile_gender_no_gender_pref")}});
    smoking_->setOptions({{int(NoPreference), translatedStringForTag("pb_profile_smoking_none")},
                          {int(NonSmoking), translatedStringForTag("pb_profile_smoking_no")},
                          {int(Smoking), translatedStringForTag("pb_profile_smoking_yes")}});
    // Called last, unlike in the sections that choose their rows, so that the options are in place
    // before the base class does its update.
    RZUserProfileSectionDataSource::updateFields();
}

QString RZUserProfilePrivateSectionDataSource::headerTitle() const
{
    return translatedStringForTag("pb_profile_header_details");
}
