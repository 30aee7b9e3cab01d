/*
 * Lists a guide's districts as photo rows, nearest first, and gives the district of the user's
 * stay a caption in place of its distance.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideDistrictsListViewController.h"

#include "Core/Guides/Lists/UserDistrict.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PhotoRows.h"

static PlacesListTracking districtsTracking()
{
    return {"Cityguide Districts", "city_guides_districts_list_viewed", "city_guides_districts_detail_viewed",
            [](const RZGuideLocation &district) {
                return QStringLiteral("Opened district %1 details").arg(district.locationId);
            }};
}

// The base class is not constructed yet while its arguments are computed, so the first order comes
// from nearestOrigin(guide); updateDistances can use origin() later.
GuideDistrictsListViewController::GuideDistrictsListViewController(const CityGuide &guide)
    : RZGuidePlacesListViewController(guide, translatedStringForTag("ios_welcome_districts_v1"),
                                      nearestOrigin(guide).nearestFirst(guide.content->districts), districtsTracking()),
      userDistrictID_(userDistrictID(guide))
{
    showPhotoRows(tableView());
    if (!Device::isTablet())
        trackExposure("guides_attractions_neighborhoods_refactoring_iphone"); // it only changed how the rows were made
}

std::shared_ptr<UITableViewCell> GuideDistrictsListViewController::cellForPlace(const RZGuideLocation &place)
{
    const auto row = dequeuePhotoRow(tableView());
    // The check for 0 keeps a district whose own identifier is 0 from being marked when the user
    // has no district.
    if (userDistrictID_ != 0 && place.locationRecord.identifier == userDistrictID_)
        row->showUserDistrict(place, guide().isPastTrip());
    else
        row->showPlace(place, origin().distanceText(place));
    return row;
}
