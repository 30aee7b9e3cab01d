/*
 * Shows the views of the profile in a catalogue sheet. The views that depend on a user share one
 * sample profile, so they show matching data; the others are added as they are.
 */
#include "iPhoneUI/ViewControllers/Profile/Catalogue/ProfilePage.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/RZAccountAvatarView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCAmenitiesView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCHotelCardPlaceholderView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCStarRatingView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountPriceRangeView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountTravellerTypeView.h"

static std::shared_ptr<RZUserProfileData> makeSampleUser()
{
    const auto profile = std::make_shared<RZUserProfile>();
    profile->firstName = "Ada";
    profile->lastName = "Lovelace";
    profile->isLumaro = true;
    profile->minimumStarRating = 3;
    // Facility 2 is in both lists and the other five only in the first, so the sample covers both
    // cases.
    profile->preferrableFacilities = {107, 2, 3, 4, 11, 16};
    profile->preferredFacilities = {2};
    return std::make_shared<RZUserProfileData>(profile);
}

void showProfileViews(CatalogueSheet &sheet)
{
    const auto user = makeSampleUser();
    // Works for any view with a setUser method, and sets the user before the view joins the sheet.
    // Views without user data go to the sheet directly.
    const auto add = [&](const auto &view) {
        view->setUser(user);
        sheet.add(view);
    };
    sheet.card("Header with tabs");
    add(std::make_shared<RZAccountAvatarView>());
    sheet.card("Preferences");
    add(std::make_shared<RKCStarRatingView>());
    add(std::make_shared<RKCAmenitiesView>());
    sheet.card("Price range");
    add(std::make_shared<RZAccountPriceRangeView>());
    sheet.card("Traveller type");
    sheet.add(std::make_shared<RZAccountTravellerTypeView>());
    sheet.card("Example of a match");
    sheet.add(std::make_shared<RKCHotelCardPlaceholderView>());
    // A second placeholder, without its image and with the shimmer on, so that both states can be
    // compared.
    const auto shimmering = std::make_shared<RKCHotelCardPlaceholderView>();
    shimmering->setShowPlaceholderImage(false);
    shimmering->setShimmeringEffect(true);
    sheet.add(shimmering);
}
