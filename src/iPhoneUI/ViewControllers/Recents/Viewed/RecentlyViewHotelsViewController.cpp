/*
 * Shows the viewed hotels in sections and lets the user collapse a section, resume its search,
 * open a hotel or delete it. rebuildList fills modelDatasource_ from the viewed collection and the
 * current search options; datasource_ is built on that model and feeds the table, while this class
 * supplies the headers and handles taps. Header taps carry the section's search, whereas row taps
 * and deletions carry an index path. Resuming a search and opening a hotel both restore the
 * section's search into the shared current Resvana before they go on. The menu item is told what
 * was seen when the list appears and after a deletion.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewHotelsViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RZRecentlyViewDatasource.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewedMenuItem.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewSectionHeaderView.h"

static void trackRecentlyViewedEvent(const QString &action, const QString &label = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Recently Viewed", label);
}

// Deletions that datasource_ reports come back through the callback to deleteRow, so the model,
// the table and the stores are changed in one place.
RecentlyViewHotelsViewController::RecentlyViewHotelsViewController()
    : datasource_(std::make_shared<RZRecentlyViewDatasource>(modelDatasource_,
                                                             [this](const IndexPath &path) { deleteRow(path); })),
      menuItem_(std::make_shared<RecentlyViewedMenuItem>())
{
    // From this constructor on, a virtual setTitle call reaches the override below, which
    // dereferences menuItem_. The item therefore has to exist before any title is set.
    setSideMenuItem(*this, menuItem_);
    updateTitle();
}

void RecentlyViewHotelsViewController::setTitle(const QString &title)
{
    RecentsViewController::setTitle(title);
    menuItem_->setTitle(title);
}

void RecentlyViewHotelsViewController::viewDidLoad()
{
    hotelsTable().setDataSource(datasource_);
    hotelsTable().setSeparatorColor(Qt::white);
}

void RecentlyViewHotelsViewController::viewWillAppear(bool animated)
{
    RecentsViewController::viewWillAppear(animated);
    trackCustomGoal(1, "ios_recently_view_badges_iphone");
    // The bottom bar is shown only while editing is allowed, and this is asked again on each
    // appearance.
    recentsView().setBottomBarHidden(!RZRecentlyViewDatasource::isEditingAllowed());
}

void RecentlyViewHotelsViewController::viewDidAppear(bool animated)
{
    RecentsViewController::viewDidAppear(animated);
    // The list counts as seen once it has appeared, not when it is loaded or about to appear.
    menuItem_->markAsSeen(modelDatasource_.sections());
    trackRecentlyViewedEvent("hotels in list", QString::number(modelDatasource_.totalHotels()));
    trackRecentlyViewedEvent("cities in list", QString::number(modelDatasource_.sections().size()));
}

RecentsDescription RecentlyViewHotelsViewController::listDescription() const
{
    RecentsSync sync = RecentsSync::viewedHotels();
    // The sections take their dates from the searches.
    sync.update = [updateHotels = sync.update] {
        // The capture copies the original update before sync.update is overwritten. Calling
        // sync.update from inside the lambda instead would not reach the original hotel update.
        // Searches are started first, then hotels.
        RecentsSync::searches().update();
        updateHotels();
    };
    return {.title = "ios_sidebar_menu_viewed"_tag,
            .emptyMessage = "no_recent_message"_tag,
            .analyticsScreen = "My Resvana: Recently Viewed",
            .accessedEvent = "recent_hotels_accessed",
            .experiment = recentlyViewedExperiment,
            .sync = sync};
}

void RecentlyViewHotelsViewController::rebuildList()
{
    // The current search options are dereferenced unchecked, so the current Resvana must have some
    // whenever the list is rebuilt.
    modelDatasource_.updateModelDatasource(recentHotelsInCollection(HotelCollection::Viewed),
                                           *Resvana::currentResvana()->searchOptions());
}

void RecentlyViewHotelsViewController::modelDatasourceReloadDataAtSection(int section)
{
    hotelsTable().reloadSections({section}, UITableViewRowAnimation::None);
}

void RecentlyViewHotelsViewController::collapseOrExpandSection(const RZSearchOptions &search)
{
    // The header passes its search, not its index, because sections can move or vanish after the
    // header was built. The index is looked up at the time of the tap, and a search that no longer
    // has a section is ignored.
    const auto section = modelDatasource_.indexOfSearchOptions(search);
    if (!section)
        return;
    // The collapsed state must change before the reload, since the reload builds a new header from
    // isCollapsed.
    datasource_->collapseOrExpandSection(*section);
    hotelsTable().reloadSections({*section}, UITableViewRowAnimation::Fade);
    trackRecentlyViewedEvent("Collapsed/ expanded city");
}

void RecentlyViewHotelsViewController::resumeSearch(const RZSearchOptions &search)
{
    RZUI::shared().closeHiddenScreens();
    Resvana &stay = *Resvana::currentResvana();
    stay.restoreSearch(search);
    // The search is stored only if performing it returns true. What gets stored are the stay's
    // options after restoreSearch, not the `search` argument.
    if (search_.performAndPresentResultsOfSearch(translatedStringForTag("searching"), true))
        RecentSearchesCloud::instance()->storeSearch(*stay.searchOptions());
    trackRecentlyViewedEvent(stay.checkin() == Calendar::today() ? "Tap on search again dates in the past"
                                                                 : "Tap on search again dates in the future");
}

void RecentlyViewHotelsViewController::deleteRow(const IndexPath &path)
{
    // Fetched before the removal, because afterwards the same path names another row or none, and
    // HotelCloud still needs the hotel below.
    const auto hotel = modelDatasource_.rowAt(path.section, path.row).hotel;
    modelDatasource_.removeHotelAt(path.section, path.row);
    hotelsTable().reloadData();
    updateRecentSearched();
    // Runs on the sections that remain, so the badge is recounted without the deleted hotel.
    menuItem_->markAsSeen(modelDatasource_.sections());
    HotelCloud::instance()->removeHotel(*hotel, HotelCollection::Viewed);
    EventLog::skrell("deleted_recent_viewed");
}

double RecentlyViewHotelsViewController::tableViewHeightForHeaderInSection(UITableView &, int)
{
    // The base height of 86 is scaled like a font size, so the header grows along with its text.
    return scaledFontSizeForSize(RZRecentlyViewSectionHeaderView::usualHeight);
}

std::shared_ptr<UIView> RecentlyViewHotelsViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    // Both closures keep their own copy of this search handle, so they don't depend on the section
    // number staying valid.
    const auto search = modelDatasource_.sections().at(section).searchOptions;
    const RZRecentlyViewSectionHeaderView::Actions actions{
        .didTapOnCollapse = guarded(this, [this, search] { collapseOrExpandSection(*search); }),
        .didTapOnContinueSearch = guarded(this, [this, search] { resumeSearch(*search); })};
    return std::make_shared<RZRecentlyViewSectionHeaderView>(*search, datasource_->isCollapsed(section), actions);
}

void RecentlyViewHotelsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    const auto hotel = modelDatasource_.rowAt(path.section, path.row).hotel;
    RZUI::shared().closeHiddenScreens();
    Resvana &stay = *Resvana::currentResvana();
    stay.trackingParameters.hotelSelectedVia = "recently viewed";
    // Restores the search of the tapped row's section, so that the hotel opens for the stay its
    // price was shown for and not for whatever search was current.
    stay.restoreSearch(*modelDatasource_.sections()[path.section].searchOptions);
    recentlyViewedExperiment.trackGoal(recentlyViewedExperiment.selectedGoal);
    EventLog::skrell("my_resvanas_show_hotel");
    // The page fills its property with offers, which would change the row's price.
    open(*this, HotelRoute{.hotel = hotel->copy(), .reason = "recent_hotels", .listType = 1});
    trackRecentlyViewedEvent("Tap on hotel");
}

QString RecentlyViewHotelsViewController::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &,
                                                                                                     const IndexPath &)
{
    return translatedStringForTag("delete");
}
