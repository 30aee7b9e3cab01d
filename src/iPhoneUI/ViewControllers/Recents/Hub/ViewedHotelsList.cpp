/*
 * Lists viewed or favourite properties with prices for the current stay. The screen's favourites
 * flag picks the collection, and it is read anew on each call, so the same list serves both after
 * a switch and a rebuild(). Prices arrive separately from the rows: RecentHotelPrices calls back
 * and the table reloads.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/ViewedHotelsList.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Tracking/EventLog.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentHotelCell.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"

// The callback goes through screen_, which the base class has already set by the time prices_ is
// built.
ViewedHotelsList::ViewedHotelsList(RecentHotelsViewController &screen)
    : RecentsList(screen), prices_([this] { screen_.hotelsTable().reloadData(); })
{
}

HotelCollection ViewedHotelsList::collection() const
{
    return screen_.showOnlyFavorites() ? HotelCollection::Favorites : HotelCollection::Viewed;
}

RecentsDescription ViewedHotelsList::listDescription() const
{
    // Favourites have their own texts, event and sync and cannot be pulled to refresh. The
    // analytics screen name and the experiment are the same for both.
    const bool isFavorites = screen_.showOnlyFavorites();
    return {.title = isFavorites ? "my_favourite_hotels_ios"_tag : "ios_sidebar_menu_viewed"_tag,
            .emptyMessage = isFavorites ? "no_favorites"_tag : "no_recent_message"_tag,
            .analyticsScreen = "My Resvana: Recently Viewed",
            .accessedEvent = isFavorites ? "favorites_accessed" : "recent_hotels_accessed",
            .experiment = recentlyViewedExperiment,
            .sync = isFavorites ? RecentsSync::favoriteHotels() : RecentsSync::viewedHotels(),
            .canPullToRefresh = !isFavorites};
}

void ViewedHotelsList::rebuild()
{
    displayingHotels_ = recentHotelsInCollection(collection());
    // Comes after the new rows are in place, so prices are requested for exactly the properties on
    // display and for the dates and guests of the current search options.
    prices_.reloadPrices(displayingHotels_, *Resvana::currentResvana()->searchOptions());
}

void ViewedHotelsList::select(const IndexPath &path)
{
    Resvana::currentResvana()->trackingParameters.hotelSelectedVia = "recently viewed";
    screen_.showSelectedHotel(*displayingHotels_.at(path.row), 1);
}

void ViewedHotelsList::remove(UITableView &table, const IndexPath &path)
{
    // The copy keeps the property alive after the erase, for the store call below.
    const auto hotel = displayingHotels_.at(path.row);
    displayingHotels_.erase(displayingHotels_.begin() + path.row);
    table.deleteRowsAtIndexPaths({path}, UITableViewRowAnimation::Left);
    // Removes it from the collection on display only: deleting a favourite asks for Favorites and
    // does not name Viewed.
    HotelCloud::instance()->removeHotel(*hotel, collection());
    EventLog::skrell(screen_.showOnlyFavorites() ? "deleted_favorite" : "deleted_recent_viewed");
}

std::shared_ptr<UITableViewCell> ViewedHotelsList::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                  const IndexPath &path)
{
    const Hotel &hotel = *displayingHotels_.at(path.row);
    const auto cell = RecentHotelCell::cellForTableView(table);
    // A cell is given the updating flag along with the amount, so it can tell a price still on its
    // way from one that is missing.
    cell->showViewedHotel(hotel, prices_.amountForHotel(hotel), prices_.isUpdatingAvailability());
    return cell;
}
