/*
 * Lists a guide's restaurants with distance, cuisine, prices and whether they are open now. The
 * base class filters them by the filter, texts and events passed to it; this class supplies the
 * cells and their heights. Height and cell are asked for separately, so both derive the open state
 * from the same opening hours.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantsListViewController.h"

#include "Core/Guides/Places/GuidePrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantTableViewCell.h"

static constexpr GuideFilterTexts restaurantsFilterTexts{
    "ios_explorer_restaurants_filter"_tag, "ios_explorer_restaurants_apply"_tag, "ios_explorer_restaurants_all"_tag,
    "ios_explorer_restaurants_sort_user"_tag, "ios_explorer_restaurants_sort_hotel"_tag};

static PlacesListTracking restaurantsTracking()
{
    return {"Cityguide Restaurants", "city_guides_restaurants_list_viewed", "city_guides_restaurants_detail_viewed",
            [](const RZGuideLocation &restaurant) {
                return QStringLiteral("Opened restaurant %1 details").arg(restaurant.locationId);
            }};
}

static const QString restaurantCellIdentifier = QStringLiteral("GuideRestaurantTableViewCell");

// The cell's class is registered here, before cellForPlace can dequeue one under the same
// identifier.
GuideRestaurantsListViewController::GuideRestaurantsListViewController(const CityGuide &guide)
    : FilteredPlacesListViewController(guide, translatedStringForTag("ios_welcome_restaurants"),
                                       restaurantsFilter(guide), restaurantsFilterTexts, restaurantsTracking()),
      showFoursquareRestaurants_(hasFoursquareRestaurants(guide))
{
    tableView().registerCellReuseIdentifier(restaurantCellIdentifier, [] {
        return std::make_shared<GuideRestaurantTableViewCell>(restaurantCellIdentifier);
    });
    setNoResultsColor(resvanaGrayColor01());
}

// Runs at each appearance, so the goal is also reported when the user comes back to the list from
// another screen.
void GuideRestaurantsListViewController::viewWillAppear(bool animated)
{
    FilteredPlacesListViewController::viewWillAppear(animated);
    trackCustomGoal(5, tagForDevice("guides_restaurants_from_foursquare"));
}

double GuideRestaurantsListViewController::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // Must agree with the isOpen that cellForPlace passes on: an open restaurant has one line
    // more, which would not fit in the lower row.
    return GuideRestaurantTableViewCell::heightFor(checkIsOpen(places()[size_t(path.row)]->denormalizedOpeningHours));
}

std::shared_ptr<UITableViewCell> GuideRestaurantsListViewController::cellForPlace(const RZGuideLocation &place)
{
    const auto cell =
        tableView().dequeueReusableCellWithIdentifier<GuideRestaurantTableViewCell>(restaurantCellIdentifier);
    // The cast to RZGuideRestaurant is not checked at run time. It relies on
    // restaurantsFilter(guide) putting nothing but restaurants into this list.
    cell->show({.name = place.locationName,
                .distance = origin().distanceText(place),
                .cuisine = place.locationType,
                .price = priceText(static_cast<const RZGuideRestaurant &>(place)),
                .isOpen = checkIsOpen(place.denormalizedOpeningHours)});
    return cell;
}

// "Mid-range (€€)"
QString GuideRestaurantsListViewController::priceText(const RZGuideRestaurant &restaurant) const
{
    // The currency is the one of the guide's city, not the user's. The title and the symbols both
    // get showFoursquareRestaurants_, so that they read the price range on the same scale.
    const CurrencyCode currency(guide().content->overview.localCurrencyCode);
    return QStringLiteral("%1 (%2)").arg(
        translatedStringForTag(titleOfPriceRange(restaurant.priceRange, showFoursquareRestaurants_)),
        getCurrencyStringForType(restaurant.priceRange, currency, showFoursquareRestaurants_));
}
