/*
 * Binds a single switch to the profile's isBusinessBooker. A flip goes to setIsBusinessBooker,
 * which tracks the change and then writes it through the editor.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileBusinessBookerSectionDataSource.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/ProfileFields/Fields/RZUserProfileSwitchField.h"

RZUserProfileBusinessBookerSectionDataSource::RZUserProfileBusinessBookerSectionDataSource()
{
    const auto field = addField<RZUserProfileSwitchField>("isBusinessBooker", "ios_account_travelling_for_business"_tag,
                                                          "businessBooker", &RZUserProfile::isBusinessBooker);
    field->setEditable(true);
    field->setFieldValueChanged(guarded(this, [this](bool isOn) { setIsBusinessBooker(isOn); }));
}

void RZUserProfileBusinessBookerSectionDataSource::setIsBusinessBooker(bool isBusinessBooker)
{
    // A value that the profile already has ends here, so it is neither tracked nor written a
    // second time.
    if (!editor() || profile().isBusinessBooker == isBusinessBooker)
        return;
    if (isBusinessBooker)
        GoogleAnalyticsHelper::trackEvent("account_search_type_to_business", "user_profile", "business");
    else
        GoogleAnalyticsHelper::trackEvent("account_search_type_to_non-business", "user_profile", "non-business");
    // The lambda copies only the new value and doesn't capture the section, and its parameter
    // hides the profile() used above.
    editor()->edit([=](RZUserProfile &profile) { profile.isBusinessBooker = isBusinessBooker; });
}
