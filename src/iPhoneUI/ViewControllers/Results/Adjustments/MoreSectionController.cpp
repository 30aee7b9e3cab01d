/*
 * Offers ways to find more hotels: removing the filters, searching for any number of guests, a
 * wider radius or a place nearby. One static table describes the rows, each with functions that
 * decide whether it shows, build its title and carry it out. Titles and taps find their row
 * through visibleRow(), which runs the checks anew, so an index holds only while the results, the
 * current stay and the nearest location stay the same. The delegate does the actual work, and
 * without one a tap is tracked but changes nothing.
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/NearestCity.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/RadiusTexts.h"

static LocationType typeOf(const std::shared_ptr<const Location> &place)
{
    return place ? place->locationType() : LocationType::None;
}

static bool isForSeveralGuests()
{
    const Resvana &stay = *Resvana::currentResvana();
    // Only adults count, so one adult with two children doesn't get this row.
    return stay.adultsCount() > 1 && typeOf(stay.destination()) != LocationType::Hotel;
}

static bool canSearchElsewhere()
{
    // A missing destination has the type None and so passes the second check.
    return HotelResults::instance().extendedRelevant().empty()
        && typeOf(Resvana::currentResvana()->destination()) != LocationType::Region;
}

// A city with this many properties has enough results within a slightly larger radius.
static bool isInBigCity()
{
    // Only the first city is looked at. With 100 properties it is big, with 99 it isn't, and
    // without any city the answer is no, which leads to the 10 km row.
    const auto cities = HotelResults::instance().cities();
    return !cities.empty() && cities.front()->nr_hotels() >= 100;
}

// The lambdas in the table become plain function pointers and so can't capture anything. What they
// need comes from the controller or delegate they are given, or from shared objects.
struct MoreSectionController::Row
{
    using Controller = const MoreSectionController &;
    using Delegate = MoreSectionControllerDelegate &;

    const char *tag;
    bool (*isVisible)(Controller);
    QString (*text)(Controller);
    const char *label; // for analytics
    void (*action)(Delegate);
};

// The order here is the order of the visible rows. A big city gets the rows for 1 and 5 km, any
// other place the one for 10 km. Each number is an increment that appears in both the title and
// the action, so the two have to be changed together.
const MoreSectionController::Row MoreSectionController::rows[] = {
    {"reset_filters", [](Row::Controller) { return HotelResults::instance().isFiltered(); },
     [](Row::Controller) { return translatedStringForTag("remove_filters"); }, "Remove all filters",
     [](Row::Delegate delegate) {
         EventLog::skrell("reset_filters");
         delegate.actionResetFilters();
         trackCustomGoal(3, "ios_sr_over_filter_bummer_iphone");
     }},
    {"any_guests", [](Row::Controller) { return isForSeveralGuests(); },
     [](Row::Controller) { return translatedStringForTag("search_any_guests"); }, "Search for any number of guests",
     [](Row::Delegate delegate) { delegate.actionResetOccupancy(); }},
    {"ext_1", [](Row::Controller) { return canSearchElsewhere() && isInBigCity(); },
     [](Row::Controller controller) { return controller.widerSearch(1); }, "Search hotels 1km away",
     [](Row::Delegate delegate) { delegate.actionExtendRadius(1); }},
    {"ext_5", [](Row::Controller) { return canSearchElsewhere() && isInBigCity(); },
     [](Row::Controller controller) { return controller.widerSearch(5); }, "Search hotels 5km away",
     [](Row::Delegate delegate) { delegate.actionExtendRadius(5); }},
    {"ext_10", [](Row::Controller) { return canSearchElsewhere() && !isInBigCity(); },
     [](Row::Controller controller) { return controller.widerSearch(10); }, "Search hotels 10km away",
     [](Row::Delegate delegate) { delegate.actionExtendRadius(10); }},
    {"nearest_city",
     [](Row::Controller controller) { return canSearchElsewhere() && nearestCity(controller.nearestLocation()); },
     [](Row::Controller controller) { return controller.searchInNearestCity(); }, "Search nearest city",
     [](Row::Delegate delegate) { delegate.actionNearestCity(); }},
    {"nearest_district",
     [](Row::Controller controller) {
         return canSearchElsewhere() && typeOf(controller.nearestLocation()) == LocationType::District;
     },
     [](Row::Controller controller) { return controller.searchInNearestDistrict(); }, "Search nearest district",
     [](Row::Delegate delegate) { delegate.actionNearestDistrict(); }},
};

std::vector<const MoreSectionController::Row *> MoreSectionController::visibleRows() const
{
    std::vector<const Row *> visible;
    for (const Row &row : rows) {
        if (row.isVisible(*this))
            visible.push_back(&row);
    }
    // The pointers lead into the static table and stay valid after this call.
    return visible;
}

const MoreSectionController::Row *MoreSectionController::visibleRow(int index) const
{
    const auto visible = visibleRows();
    if (index >= 0 && index < int(visible.size()))
        return visible[size_t(index)];
    // final_index tells how far the index lies beyond the visible rows: 4 with three of them gives
    // 1. The count is that of the whole table.
    EventLog::skrell("searchresults_more_section_nil_result",
                     {{"moreSectionItemsCount", int(std::size(rows))}, {"final_index", index - int(visible.size())}});
    return nullptr;
}

QString MoreSectionController::itemTitleAtIndex(int index) const
{
    const Row *row = visibleRow(index);
    return row ? row->text(*this) : QString();
}

void MoreSectionController::executeItemAtIndex(int index) const
{
    const Row *row = visibleRow(index);
    if (!row)
        return;
    GoogleAnalyticsHelper::trackEvent("Tap", "Search Extension", row->label);
    if (delegate_)
        row->action(*delegate_.get());
}

std::shared_ptr<const Location> MoreSectionController::nearestLocation() const
{
    return delegate_ ? delegate_->nearestLocation() : nullptr;
}

static QString nameOfSearchedPlace()
{
    const Resvana &stay = *Resvana::currentResvana();
    const Location &searched = orEmpty(stay.searchLocation());
    // A region on the map gets a general text as its name, unless the search is around the user's
    // current location.
    const bool isRegionOnMap = orEmpty(stay.destination()).ID() == Location::regionOnMap;
    return isRegionOnMap && !searched.isCurrentLocation() ? translatedStringForTag("region_on_map")
                                                          : searched.displayName();
}

QString MoreSectionController::widerSearch(double distance) const
{
    // The increment is added to the extension already in place: after 5 km, the row for 10 more
    // names 15.
    return extendRadiusText((delegate_ ? delegate_->radiusExtend() : 0) + distance, nameOfSearchedPlace());
}

// In the user's unit, as a whole number: an approximation is enough.
static int distanceTo(const Location &place)
{
    const Location &searched = orEmpty(Resvana::currentResvana()->searchLocation());
    // If the searched place has no coordinate, the distance is measured from the centre of the
    // results.
    const double kilometres = haversineDistanceKm(
        searched.hasCoordinate() ? searched.coordinate() : HotelResults::instance().centerCoord(), place.coordinate());
    // The cast drops the fraction: 12.9 becomes 12, and anything below one unit becomes 0.
    return int(inUsersUnit(kilometres));
}

QString MoreSectionController::searchInNearestCity() const
{
    const auto nearest = nearestLocation();
    const auto city = nearestCity(nearest);
    // If the nearest location isn't itself the city, the title names the city without a distance.
    // Below this line both are the same object, and it isn't null as long as the row's check,
    // which needs a city, still holds.
    if (city != nearest)
        return translatedStringForTag("search_nearest_city_short", orEmpty(city).string());
    const int distance = distanceTo(*city);
    // Only the text for miles takes a unit word, chosen to fit the number. The place name is
    // enclosed so that its writing direction doesn't disturb the number after it.
    return RZSettings::shared()->useMiles()
        ? translatedStringForTag("search_nearest_city_miles", bidiEnclose(city->string()), distance,
                                 distanceUnitWord(distance), nameOfSearchedPlace())
        : translatedStringForTag("search_nearest_city", bidiEnclose(city->string()), distance, nameOfSearchedPlace());
}

QString MoreSectionController::searchInNearestDistrict() const
{
    const Location &district = orEmpty(nearestLocation());
    const int distance = distanceTo(district);
    // Less than one unit would read as a distance of 0, so the text without a distance is used.
    if (distance == 0)
        return translatedStringForTag("search_nearest_city_short", district.string());
    return RZSettings::shared()->useMiles()
        ? translatedStringForTag("search_nearest_district_miles", bidiEnclose(district.string()), distance,
                                 distanceUnitWord(distance), nameOfSearchedPlace())
        : translatedStringForTag("search_nearest_district", bidiEnclose(district.string()), distance,
                                 nameOfSearchedPlace());
}

QVariantMap MoreSectionController::logState() const
{
    QStringList tags;
    for (const Row *row : visibleRows())
        tags.append(row->tag);
    const Resvana &stay = *Resvana::currentResvana();
    const auto cities = HotelResults::instance().cities();
    // A missing place is logged as "nil" instead of being left out, so the entries have the same
    // keys whatever is known.
    const auto typeString = [](const auto &place) { return place ? place->typeString() : QStringLiteral("nil"); };
    const auto id = [](const auto &place) { return place ? QVariant(place->ID()) : QVariant("nil"); };
    return {
        {"visibleItems", tags},
        {"isFiltered", HotelResults::instance().isFiltered()},
        {"maxGuestsPerRoom", stay.adultsCount()},
        {"destType", typeString(stay.destination())},
        {"bigCity", isInBigCity() ? "YES" : "NO"},
        {"cityID", id(cities.empty() ? nullptr : cities.front())},
        {"nearestLocationType", typeString(nearestLocation())},
        {"nearestLocationID", id(nearestLocation())},
    };
}
