/*
 * Lists the stored searches and runs the chosen one again. Rows come from storedSearches_, a copy
 * that rebuild() takes from RecentSearchesCloud. A chosen search goes to the screen's delegate if
 * there is one; otherwise it is restored into the current stay and performed here. The navigation
 * button clears the whole history after a confirmation, and it is enabled only while there are
 * rows.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentSearchesList.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RZRecentSearchSSVCell.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentSearchCell.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"

// Reuses a cell of the table or makes a new one. Both cell classes share one identifier, which
// works because the kind of device decides the class, so one table does not mix them.
template <class Cell>
static std::shared_ptr<UITableViewCell> searchCell(UITableView &table,
                                                   const std::shared_ptr<const RZRecentSearch> &search)
{
    static const QString identifier = QStringLiteral("RecentSearchCell");
    auto cell = table.dequeueReusableCellWithIdentifier<Cell>(identifier);
    if (!cell)
        cell = std::make_shared<Cell>(identifier);
    cell->setRecentSearch(search);
    return cell;
}

RecentSearchesList::RecentSearchesList(RecentHotelsViewController &screen)
    : RecentsList(screen), search_(screen, SearchReason::ResultsRefreshed, "recent_search")
{
}

RecentsDescription RecentSearchesList::listDescription() const
{
    return {.title = "ios_sidebar_menu_searched"_tag,
            .emptyMessage = "no_recent_searches"_tag,
            .analyticsScreen = "My Resvana: Recent Searches",
            .accessedEvent = "recent_searches_accessed",
            .experiment = recentSearchesExperiment,
            .sync = RecentsSync::searches()};
}

void RecentSearchesList::rebuild()
{
    storedSearches_ = RecentSearchesCloud::instance()->searches();
    // There may be no button yet when the list is first built; navigationButton() sets the same
    // state when it creates one.
    if (const auto &clearButton = navigationItem(screen_).rightBarButtonItem())
        clearButton->setEnabled(!isEmpty());
}

void RecentSearchesList::select(const IndexPath &path)
{
    // Copies the pointer, so the search outlives a rebuild of storedSearches_ while it is being
    // opened.
    const auto search = storedSearches_.at(path.row);
    EventLog::skrell("select_recent_search");
    // With a container the rest is skipped: the current stay is not touched and the search is not
    // stored again from here.
    if (auto *delegate = screen_.delegate())
        return delegate->didSelectRecentSearch(search);
    RZUI::shared().closeHiddenScreens();
    Resvana &stay = *Resvana::currentResvana();
    // Must come before the search, as both the waiting message and the search options are read
    // from the restored stay.
    stay.restoreSearch(*search);
    // The search is stored again only if it could be started, with the options the stay now holds.
    if (search_.performAndPresentResultsOfSearch(waitingMessage(orEmpty(stay.destination())), false))
        RecentSearchesCloud::instance()->storeSearch(*stay.searchOptions());
}

void RecentSearchesList::remove(UITableView &table, const IndexPath &path)
{
    // Kept past the erase, because the store is told the destination afterwards.
    const auto search = storedSearches_.at(path.row);
    storedSearches_.erase(storedSearches_.begin() + path.row);
    table.deleteRowsAtIndexPaths({path}, UITableViewRowAnimation::Left);
    // The store deletes by destination, not by single search, so this can reach further than the
    // one row taken out above.
    RecentSearchesCloud::instance()->deleteSearchesFor(search->destinationUfi());
}

std::shared_ptr<UIBarButtonItem> RecentSearchesList::navigationButton()
{
    auto button = barButton("ios_clear_search_history", guarded(this, [this] { clearSearchHistoryDialog(); }));
    button->setEnabled(!isEmpty());
    return button;
}

void RecentSearchesList::clearSearchHistoryDialog()
{
    // Counts the tap on the button, before the user has confirmed; the event in
    // clearSearchHistory() counts the confirmed ones.
    recentSearchesExperiment.trackGoal(RecentsExperiment::clearGoal);
    showConfirmation(translatedStringForTag("ios_confirm_clear_history_message"),
                     translatedStringForTag("ios_confirm_clear_history_title"),
                     guarded(this, [this] { clearSearchHistory(); }));
}

void RecentSearchesList::clearSearchHistory()
{
    EventLog::skrell("clear_search_history");
    GoogleAnalyticsHelper::trackEvent("clear_search_history", "recent_searches_view_events");
    // Kept in a member because the loading view has to outlast this function. It is assigned
    // before the store is called, so that the callback has something to hide.
    clearing_ =
        ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("clearing_search_history"));
    RecentSearchesCloud::instance()->clearSearchHistory(guarded(this, [this](const Error &error) {
        // Hidden on success and failure alike, and before an error is shown, so the alert does not
        // compete with the loading view. The rows are not touched here; they change with the next
        // rebuild().
        clearing_.hide();
        if (error)
            showError(error);
    }));
}

std::shared_ptr<UITableViewCell> RecentSearchesList::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                    const IndexPath &path)
{
    const auto &search = storedSearches_.at(path.row);
    return Device::isTablet() ? searchCell<RecentSearchCell>(table, search)
                              : searchCell<RZRecentSearchSSVCell>(table, search);
}
