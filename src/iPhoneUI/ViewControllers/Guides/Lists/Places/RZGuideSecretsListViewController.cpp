#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideSecretsListViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PhotoRows.h"

RZGuideSecretsListViewController::RZGuideSecretsListViewController(const CityGuide &guide)
    : RZGuidePlacesListViewController(guide, translatedStringForTag("ios_explorer_city_secrets_title"),
                                      nearestOrigin(guide).nearestFirst(guide.content->citySecrets),
                                      PlacesListTracking{"Cityguide City Secrets",
                                                         "city_guides_city_secrets_list_viewed",
                                                         "city_guides_secret_detail_viewed"})
{
    showPhotoRows(tableView());
}

std::shared_ptr<UITableViewCell> RZGuideSecretsListViewController::cellForPlace(const RZGuideLocation &place)
{
    const auto row = dequeuePhotoRow(tableView());
    row->showPlace(place, origin().distanceText(place));
    return row;
}
