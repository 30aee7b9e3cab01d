/*
 * Creates its fields once, in the constructor, and picks on each update which of them become rows.
 * Administrators get the editable company fields with the membership note and an explanation of
 * the email among them, while other users get only the note and their own email address. The notes
 * contain the company's name and translated text, so updateFields writes them again each time.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileBusinessToolSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Cells/ProfileIcons.h"
#include "UI/ProfileFields/Fields/RZUserProfileCountryField.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

// The static fields are made directly, not with addField, because they edit no property of the
// profile. They are members so that updateFields can reach them later.
RZUserProfileBusinessToolSectionDataSource::RZUserProfileBusinessToolSectionDataSource()
    : membership_(std::make_shared<RZUserProfileStaticField>()), email_(std::make_shared<RZUserProfileStaticField>()),
      emailExplanation_(std::make_shared<RZUserProfileStaticField>())
{
    using Text = RZUserProfileTextField;
    using Profile = RZUserProfile;
    membership_->setImage(companyIcon("bb-briefcase", 18));
    email_->setImage(companyIcon("email", 20));

    const auto email =
        addField<Text>("companyEmail", "bb_ios_company_details_email"_tag, "company.email", &Profile::companyEmail);
    email->setKeyboardType(UIKeyboardType::EmailAddress);
    const auto phone = addField<Text>("companyPhone", "pb_profile_phone"_tag, "company.phone", &Profile::companyPhone);
    phone->setKeyboardType(UIKeyboardType::PhonePad);
    // This list sets the order of an administrator's rows. The email and the phone are created
    // before it, since their keyboards have to be set, but they still appear where they stand
    // here.
    administratorFields_ = {
        membership_,
        addField<Text>("companyName", "bb_ios_company_details_name"_tag, "company.name", &Profile::companyName),
        addField<RZUserProfileCountryField>("companyCountry", "pb_profile_country"_tag, "company.in",
                                            &Profile::companyCountry),
        addField<Text>("companyCity", "pb_profile_city"_tag, "company.city", &Profile::companyCity),
        addField<Text>("companyStreet", "pb_profile_street"_tag, "company.address", &Profile::companyStreet),
        addField<Text>("companyZipCode", "pb_profile_zipcode"_tag, "company.zipCode", &Profile::companyZipCode),
        email,
        emailExplanation_,
        phone,
        addField<Text>("companyVAT", "bb_ios_company_details_vat"_tag, "company.vat", &Profile::companyVAT),
    };
}

void RZUserProfileBusinessToolSectionDataSource::updateFields()
{
    RZUserProfileSectionDataSource::updateFields();
    // Without an editor, orEmpty is given null and supplies the profile that the texts below are
    // made from.
    const RZUserProfile &stored = orEmpty(editor() ? editor()->profile() : nullptr);
    membership_->setTitle(translatedStringForTag("company_membership_format", stored.companyName));
    email_->setTitle(stored.email());
    email_->setSubtitle(translatedStringForTag("company_membership_email_explanation", stored.companyName));
    emailExplanation_->setSubtitle(
        translatedStringForTag("company_membership_email_admin_explanation", stored.companyName));
    // An administrator sees the ten rows of the list, another user two. The choice is made on each
    // update, so a profile that gains or loses the role changes its rows at the next one.
    setRows(stored.isBusinessToolAdmin ? administratorFields_ : RZUserProfileFields{membership_, email_});
}

QString RZUserProfileBusinessToolSectionDataSource::headerTitle() const
{
    // One title with two lines: the name of the business service, then the header of the details.
    return translatedStringForTag("resvana_dot_com_for_business") + u'\n'
        + translatedStringForTag("bb_ios_company_details_header");
}
