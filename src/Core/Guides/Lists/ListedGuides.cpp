/*
 * Joins the catalogue of available guides with the user's stays and the state of the stored
 * guides. listedGuides arranges the result in groups, while newGuidesCount compares how many
 * guides for stays are still to be downloaded with the number that markGuidesAsSeen saved. Only
 * that number is saved; the rest is worked out at each call.
 */
#include "Core/Guides/Lists/ListedGuides.h"

#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Support/Storage/KeyValueStorage.h"

#include <algorithm>

static const QString seenGuidesKey = QStringLiteral("RZCityGuidesListControllerBadgeCountBalancerKey");

static GuideGroup groupOf(const ListedGuide &guide)
{
    // The stay is looked at only once it is known to exist, and one that is neither current nor
    // upcoming counts as past.
    return !guide.stay             ? GuideGroup::OtherCities
        : guide.stay->isCurrent()  ? GuideGroup::CurrentStays
        : guide.stay->isUpcoming() ? GuideGroup::UpcomingStays
                                   : GuideGroup::PastStays;
}

ListedGuides listedGuides()
{
    ListedGuides groups;
    for (const RZTravelGuideCity &city : RZTravelGuidesCityService::sharedInstance().availableGuides()) {
        ListedGuide guide{city, GuideStays::instance()->currentResvanaInfoForUFI(city.cityUFI),
                          CityGuidesPersistence::sharedPersistence()->validateGuideStateForCity(city.cityUFI)};
        groups[size_t(groupOf(guide))].push_back(std::move(guide));
    }
    // Reads the stay without a check. That holds for the first three groups, because groupOf puts
    // guides without a stay into OtherCities.
    const auto checkIn = [](const ListedGuide &guide) { return guide.stay->checkIn; };
    std::ranges::stable_sort(groups[size_t(GuideGroup::CurrentStays)], {}, checkIn);
    std::ranges::stable_sort(groups[size_t(GuideGroup::UpcomingStays)], {}, checkIn);
    std::ranges::stable_sort(groups[size_t(GuideGroup::PastStays)], std::greater(), checkIn);
    sortAlphabetically(groups[size_t(GuideGroup::OtherCities)],
                       [](const ListedGuide &guide) { return guide.city.cityName; });
    return groups;
}

static int guidesToDownload()
{
    // Any state but Stored counts, whatever the dates of the stay.
    int count = 0;
    for (const RZTravelGuideCity &city : RZTravelGuidesCityService::sharedInstance().availableGuides())
        count += GuideStays::instance()->currentResvanaInfoForUFI(city.cityUFI)
            && CityGuidesPersistence::sharedPersistence()->validateGuideStateForCity(city.cityUFI)
                != CityGuideState::Stored;
    return count;
}

int newGuidesCount()
{
    const int toDownload = guidesToDownload();
    const int seen = KeyValueStorage::defaultStorage().objectForKey(seenGuidesKey, KeyValueStorageUserDomain).toInt();
    // With 3 seen and 1 left to download, the saved number drops to 1 and this call returns 0.
    // After one more guide, 2 - 1 gives 1, where 2 - 3 would have given 0.
    if (seen > toDownload)
        markGuidesAsSeen(); // so that the next new guide counts
    return std::max(0, toDownload - seen);
}

void markGuidesAsSeen()
{
    KeyValueStorage::defaultStorage().storeObject(guidesToDownload(), seenGuidesKey, KeyValueStorageUserDomain);
}
