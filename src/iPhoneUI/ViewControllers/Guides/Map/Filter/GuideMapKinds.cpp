#include "iPhoneUI/ViewControllers/Guides/Map/Filter/GuideMapKinds.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/UserDefaults.h"

#include <QStringList>

static const QString filterKey = QStringLiteral("com.resvana.guides.mapViewFilters");

static QString storedName(GuideMapKind kind)
{
    switch (kind) {
    case GuideMapKind::Districts: return "RZGuideMapAnnotationPreferenceDistricts";
    case GuideMapKind::Landmarks: return "RZGuideMapAnnotationPreferenceLandmarks";
    case GuideMapKind::Restaurants: return "RZGuideMapAnnotationPreferenceRestaurants";
    case GuideMapKind::CitySecrets: return "RZGuideMapAnnotationPreferenceCitySecrets";
    case GuideMapKind::Favourites: return "RZGuideMapAnnotationPreferenceFavourites";
    }
    Q_UNREACHABLE();
}

TranslationTag titleOfMapKind(GuideMapKind kind)
{
    switch (kind) {
    case GuideMapKind::Districts: return "ios_explorer_maps_filter_districts"_tag;
    case GuideMapKind::Landmarks: return "ios_explorer_maps_filter_attractions"_tag;
    case GuideMapKind::Restaurants: return "ios_explorer_maps_filter_restaurants"_tag;
    case GuideMapKind::CitySecrets: return "ios_explorer_maps_filter_secrets"_tag;
    case GuideMapKind::Favourites: return "ios_guides_map_filter_saved_places"_tag;
    }
    Q_UNREACHABLE();
}

GuideMapKinds availableMapKinds()
{
    using enum GuideMapKind;
    GuideMapKinds kinds{Districts, Landmarks, Restaurants, CitySecrets};
    if (RZFlatExperimentsController::sharedController().trackVariantByDeviceType("guide_saved_places_on_map") != 0)
        kinds.insert(Favourites);
    return kinds;
}

GuideMapKinds loadLastFilter()
{
    const GuideMapKinds available = availableMapKinds();
    const QStringList stored = UserDefaults::standard()->object(filterKey).toStringList();
    GuideMapKinds filter = available;
    std::erase_if(filter, [&](GuideMapKind kind) { return !stored.contains(storedName(kind)); });
    // Nothing is left if only saved places were chosen and the experiment has ended.
    return filter.empty() ? available : filter;
}

void storeCurrentFilter(const GuideMapKinds &filter)
{
    QStringList names;
    for (const GuideMapKind kind : filter)
        names += storedName(kind);
    UserDefaults::standard()->set(filterKey, names);
}

Subscription observeFilter(std::function<void()> changed)
{
    return UserDefaults::standard()->observe(filterKey, std::move(changed));
}
