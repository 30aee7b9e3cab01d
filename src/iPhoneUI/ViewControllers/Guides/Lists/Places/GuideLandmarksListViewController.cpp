/*
 * Lists a guide's landmarks as photo rows with their type and distance. The filtering comes from
 * the base class, which is given the landmarks' filter, texts and events here.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideLandmarksListViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PhotoRows.h"

static constexpr GuideFilterTexts landmarksFilterTexts{
    "ios_explorer_attractions_filter"_tag, "ios_explorer_attractions_apply"_tag, "ios_explorer_attractions_all"_tag,
    "ios_explorer_attractions_sort_location"_tag, "ios_explorer_attractions_sort_hotel"_tag};

static PlacesListTracking landmarksTracking()
{
    return {"Cityguide Landmarks", "city_guides_attractions_list_viewed", "city_guides_attractions_detail_viewed",
            [](const RZGuideLocation &landmark) {
                // Both values are filled in at once, so a "%2" inside the ID would stay as it is.
                return QStringLiteral("Landmark %1 of type %2 opened").arg(landmark.locationId, landmark.locationType);
            }};
}

GuideLandmarksListViewController::GuideLandmarksListViewController(const CityGuide &guide)
    : FilteredPlacesListViewController(guide, translatedStringForTag("ios_welcome_attractions"), landmarksFilter(guide),
                                       landmarksFilterTexts, landmarksTracking())
{
    showPhotoRows(tableView());
}

std::shared_ptr<UITableViewCell> GuideLandmarksListViewController::cellForPlace(const RZGuideLocation &place)
{
    // A tablet never asks for the variant, because the first condition already decides. On a phone
    // it is asked for each row, and variant 0 puts a bar between type and distance.
    const bool isPlain = Device::isTablet() || trackVariant("guides_attractions_neighborhoods_refactoring_iphone") != 0;
    const auto row = dequeuePhotoRow(tableView());
    row->showPlace(place, origin().distanceText(place), isPlain ? "    " : "   |   ");
    return row;
}
