/*
 * Connects a star control to the minimum star rating in the profile. userChanged copies the stored
 * value into the control, and starsChanged copies the control's value into the profile when the
 * user picks another.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCStarRatingView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceTitle.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/StarRatingControl.h"

RKCStarRatingView::RKCStarRatingView()
    : labelTitle_(makePreferenceTitle()), viewStarRating_(std::make_shared<StarRatingControl>())
{
    addFillingSubview(*this, columnOf({labelTitle_, viewStarRating_}, 8), preferenceMargins);
    viewStarRating_->on(ValueChanged, [this] { starsChanged(); });
    userChanged();
}

void RKCStarRatingView::userChanged()
{
    showTranslation(*labelTitle_, "ios_minimum_star_rating");
    setAccessibilityText(*viewStarRating_, "ios_minimum_star_rating");
    viewStarRating_->setValue(profile().minimumStarRating);
}

void RKCStarRatingView::starsChanged()
{
    // Without a user there is no profile to edit, so the choice is neither stored nor tracked.
    if (!user())
        return;
    // The value is read from the control inside the edit.
    user()->edit([this](RZUserProfile &profile) { profile.minimumStarRating = viewStarRating_->value(); });
    trackPreferenceGoal(2);
}
