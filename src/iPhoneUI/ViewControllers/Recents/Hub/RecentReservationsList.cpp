/*
 * Shows the completed reservations by group, one table section per group. rebuild() copies them
 * from AggregateResvanaCloud, and the table methods read that copy by section and row. Hiding a
 * row changes the copy and the table at once, while the store finishes later; until then the
 * number stays in numbersBeingRemoved_ so that a rebuild does not bring the row back. Choosing a
 * row opens the reservation menu instead of a screen.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentReservationsList.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentHotelCell.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentReservationMenu.h"

RecentsDescription RecentReservationsList::listDescription() const
{
    return {.title = "ios_sidebar_menu_resvanas"_tag,
            .emptyMessage = "no_recently_booked"_tag,
            .analyticsScreen = "My Resvana: Booked Hotels",
            .accessedEvent = "recent_booked_accessed",
            .experiment = {},
            .sync = RecentsSync::reservations()};
}

void RecentReservationsList::rebuild()
{
    CompletedResvanas resvanas = AggregateResvanaCloud::instance()->resvanas();
    // The store can still hold a reservation whose removal is under way. Without this filter a
    // rebuild in that time would show the hidden row again.
    std::erase_if(resvanas, [this](const auto &each) { return numbersBeingRemoved_.contains(each->resvana_id); });
    groups_ = groupReservations(resvanas);
}

// Both lookups are checked, so a path that no longer fits the groups throws instead of reading
// past the end.
const std::shared_ptr<RZCompletedResvana> &RecentReservationsList::resvanaAtIndexPath(const IndexPath &path) const
{
    return groups_.at(path.section).resvanas.at(path.row);
}

QString RecentReservationsList::sectionTitle(int section) const
{
    using enum ReservationGroup::Kind;
    switch (groups_.at(section).kind) {
    case Past: return translatedStringForTag("mobile_apps_my_resvana_past");
    case NoShow: return translatedStringForTag("mobile_apps_my_resvana_noshows");
    case Cancelled: return translatedStringForTag("mobile_apps_my_resvana_cancels");
    // Upcoming reservations get the empty title, which means a section without a header.
    case Upcoming: break;
    }
    return {};
}

void RecentReservationsList::select(const IndexPath &path)
{
    Resvana::currentResvana()->trackingParameters.hotelSelectedVia = "recently booked";
    showRecentReservationMenu(screen_, resvanaAtIndexPath(path), screen_.hotelsTable().cellForRowAtIndexPath(path));
}

void RecentReservationsList::remove(UITableView &table, const IndexPath &path)
{
    // A copy of the pointer, not a reference: the erase below destroys the element in the group,
    // and the reservation is still needed for the store.
    const auto resvana = resvanaAtIndexPath(path);
    CompletedResvanas &group = groups_[path.section].resvanas;
    group.erase(group.begin() + path.row);
    // Section 0 stays even without rows, because isEmpty() reads it. With groups of 1 and 1 rows,
    // hiding path (1, 0) deletes the whole second section, while hiding (0, 0) deletes just the
    // row and leaves an empty first section. The data changes before the table call, since
    // UITableView compares its counts with the data source. After the groups_ erase, the reference
    // group must not be used.
    if (group.empty() && path.section > 0) {
        groups_.erase(groups_.begin() + path.section);
        table.deleteSections({path.section}, UITableViewRowAnimation::Left);
    } else {
        table.deleteRowsAtIndexPaths({path}, UITableViewRowAnimation::Left);
    }
    const QString number = resvana->resvana_id;
    // Recorded before the store is called, so that a rebuild set off during the call already
    // leaves the row out.
    numbersBeingRemoved_.insert(number);
    AggregateResvanaCloud::instance()->removeResvana(
        *resvana, guarded(this, [this, number](const Error &error) { removalFinished(number, error); }));
}

void RecentReservationsList::removalFinished(const QString &number, const Error &error)
{
    // The number goes first in both outcomes. After a failure, a rebuild can then show the
    // reservation again.
    numbersBeingRemoved_.erase(number);
    if (!error)
        return EventLog::skrell("deleted_recent_booked");
    screen_.actionSort();
    showError(error);
}

std::shared_ptr<UIBarButtonItem> RecentReservationsList::navigationButton()
{
    const UIImage icon = iconImage("ricon-import", 26, Qt::white);
    auto item = std::make_shared<UIBarButtonItem>(icon, UIBarButtonItemStyle::Plain,
                                                  guarded(this, [this] { importMyResvana(); }));
    // The button has an icon and no text, so a screen reader needs this to name it.
    setAccessibilityText(*item->view(), "recents_add_reservation");
    return item;
}

void RecentReservationsList::importMyResvana()
{
    RZCrashlyticsWrapper::setSelector("importMyResvana", screen_);
    // The event is logged only when the route reports that it opened.
    if (open(screen_, ImportResvanaRoute{.alwaysPushes = true}))
        EventLog::skrell("open_myresvana_import_via_recents");
}

int RecentReservationsList::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(groups_.at(section).resvanas.size());
}

// Replaces the base rule that lets every row be edited: a reservation that may not be hidden gets
// no swipe action.
bool RecentReservationsList::tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return canHideReservation(*resvanaAtIndexPath(path));
}

std::shared_ptr<UITableViewCell> RecentReservationsList::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    const auto cell = RecentHotelCell::cellForTableView(table);
    cell->showReservation(*resvanaAtIndexPath(path));
    return cell;
}
