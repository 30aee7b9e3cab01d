/*
 * Lets the user choose a minimum star rating and describes the choice in words. The star control
 * and the named actions both end in setMinimumStarRating, which edits the profile. userChanged
 * turns the stored rating into the title, description and value that the layout binds to.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountStarRatingView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/StarRatingControl.h"

// The entry at index i belongs to i + 1 stars, and the first one stands for no preference.
static constexpr std::array starRatingDescriptions{
    "ios_profile_star_rating_no_preference"_tag,
    "ios_profile_star_rating_description_selected_2star"_tag,
    "ios_profile_star_rating_description_selected_3star"_tag,
    "ios_profile_star_rating_description_selected_4star"_tag,
    "ios_profile_star_rating_description_selected_5star"_tag,
};

const SSVShippedLayout RZAccountStarRatingView::shippedLayout("RZAccountStarRatingView",
                                                              &RZAccountStarRatingView::makeLayout);

RZAccountStarRatingView::RZAccountStarRatingView() : SSVContainerView("RZAccountStarRatingView")
{
    // Registers update1StarRating to update5StarRating, one for each description.
    for (int stars = 1; stars <= int(starRatingDescriptions.size()); ++stars)
        addAction(QString("update%1StarRating").arg(stars), [this, stars] { setMinimumStarRating(stars); });
    bindPreferenceStyles(*boundObjects());
    loadServerSideView();
    userChanged();
}

std::shared_ptr<UIView> RZAccountStarRatingView::makeLayout()
{
    const auto stars = std::make_shared<StarRatingControl>();
    declareBinding(*stars, "accessibilityLabelKeypath", "title");
    // The handler is kept by the control itself, so it captures a plain pointer; a shared one
    // would keep the control alive forever.
    stars->on(ValueChanged, [this, stars = stars.get()] { setMinimumStarRating(stars->value()); });
    declareBinding(*stars, "valueKeypath", "starRating");
    return makePreferenceLayout({stars});
}

void RZAccountStarRatingView::setMinimumStarRating(int stars)
{
    // Without a user nothing is stored or tracked.
    if (!user())
        return;
    user()->edit([stars](RZUserProfile &profile) { profile.minimumStarRating = stars; });
    trackPreferenceGoal(2);
}

void RZAccountStarRatingView::userChanged()
{
    // Ratings above the list use its last entry: 3 gives index 2, and 7 is cut to 5 and gives
    // index 4. minimumStarRating returns at least 1, so the subtraction can't wrap around.
    const size_t description = std::min(size_t(minimumStarRating()), starRatingDescriptions.size()) - 1;
    boundObjects()->set("title", translatedStringForTag("ios_minimum_star_rating"));
    boundObjects()->set("detail", translatedStringForTag(starRatingDescriptions[description]));
    boundObjects()->set("starRating", minimumStarRating());
    // The values set above reach the views only here.
    rebindProperties();
}
