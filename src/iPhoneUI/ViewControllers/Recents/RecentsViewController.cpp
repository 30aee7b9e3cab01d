/*
 * Runs a recents screen whose list, texts and tracking names come from a subclass. loadView()
 * builds the view and its refresh header, and viewWillAppear() subscribes to the changes that
 * matter while the screen is visible. Changes of the store, the day or the connection lead to
 * actionSort(), which rebuilds the list, reloads the table and then updates the empty state. A
 * currency change only reloads the table, as the rows stay the same. viewWillDisappear() ends
 * these subscriptions, and the next appearance rebuilds everything.
 */
#include "iPhoneUI/ViewControllers/Recents/RecentsViewController.h"

#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/PropertyPage/DatesChange.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsRefreshHeader.h"

void RecentsExperiment::trackGoal(int goal) const
{
    if (!tag.empty())
        trackCustomGoal(goal, tag);
}

RecentsViewController::RecentsViewController()
{
    setEdgesForExtendedLayout({});
}

void RecentsViewController::loadView()
{
    // The view comes first, because both the header and hotelsTable() need it.
    recentsView_ = std::make_shared<RecentsView>();
    refreshHeader_ = std::make_shared<RecentsRefreshHeader>(recentsView_->hotelsTable());
    setView(recentsView_);
    hotelsTable().setDelegate(this);
    recentsView_->editButton().onTap(guarded(this, [this] { actionEdit(); }));
    // Subscribed here and not in viewWillAppear(), so that it goes on while another page of the
    // stack covers this one.
    dateChanges_ = NotificationCenter::observe(HotelViewControllerDidChangeDatesNotification,
                                               [this](const Notification &note) { datesChanged(note.object.get()); });
    updateTitle();
}

void RecentsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification,
                                                     [this](const Notification &) { connectionStatusChanged(); });
    currencyChanges_ = NotificationCenter::observe(PricesNeedReloadingNotification,
                                                   [this](const Notification &) { hotelsTable().reloadData(); });
    // Viewed properties are priced for today once their check-in has passed.
    const auto refresh = [this] {
        actionSort();
        startRefreshing();
    };
    dayChanges_ = Calendar::observeToday(refresh);
    nightChanges_ = observeEarliestCheckin(refresh);
    recentsView_->setOffline(!ApplicationServices::shared().online(), false);
    // Shows what the store already holds before the refresh starts, so the user needn't wait for
    // the account.
    actionSort();
    scrollToTop(hotelsTable(), false);
    startRefreshing();

    const RecentsDescription list = listDescription();
    if (!list.experiment.tag.empty())
        trackExposure(list.experiment.tag);
    GoogleAnalyticsHelper::trackScreen(list.analyticsScreen);
}

void RecentsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    Resvana::currentResvana()->clearBookedCountForAllRooms();
    EventLog::skrell("open_recent_hotels_page");
    EventLog::skrell(listDescription().accessedEvent);
}

void RecentsViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Changes missed from here on do no harm: viewWillAppear() reads the connection again and
    // rebuilds the list.
    storeChanges_.end();
    connectionChanges_.end();
    currencyChanges_.end();
    dayChanges_.end();
    nightChanges_.end();
    refreshHeader_->endLoading();
    setEditingList(false, false);
}

void RecentsViewController::actionSort()
{
    // A language change may call this while recentsView_ is still null, and hotelsTable() would
    // then dereference it.
    if (!isViewLoaded())
        return;
    rebuildList();
    hotelsTable().reloadData(); // first, because the update can ask the table for rows that are gone
    updateRecentSearched();
}

void RecentsViewController::updateTitle()
{
    showTranslation(*this, listDescription().title);
}

void RecentsViewController::startRefreshing()
{
    const RecentsDescription list = listDescription();
    // Subscribes before the header starts, so that an update announced during the start isn't
    // missed. A notification with an "error" entry leaves the present list alone.
    storeChanges_ = NotificationCenter::observe(list.sync.updatedNotification, [this](const Notification &note) {
        if (!note.info.contains("error"))
            actionSort();
    });
    refreshHeader_->start(list.sync, list.canPullToRefresh);
}

void RecentsViewController::updateRecentSearched()
{
    const bool isEmpty = isListEmpty();
    recentsView_->setEmptyMessage(isEmpty ? translatedStringForTag(listDescription().emptyMessage) : QString());
    // Nothing is left to edit once the last row is deleted, so both the table and the bar leave
    // editing. With rows left, the bar follows the table.
    if (isEmpty)
        setEditingList(false, false);
    else
        recentsView_->showEditing(hotelsTable().isEditing());
}

void RecentsViewController::handleError(const Error &error)
{
    if (!isNotConnectedToNetworkError(error))
        showError(error);
}

void RecentsViewController::actionEdit()
{
    listDescription().experiment.trackGoal(RecentsExperiment::editGoal);
    // Toggles what the button says, not what the table reports. If a swiped row has made the bar
    // say "stop editing", a tap ends the editing instead of starting it for the whole table.
    setEditingList(!recentsView_->showsEditing(), true);
}

void RecentsViewController::setEditingList(bool isEditing, bool animated)
{
    hotelsTable().setEditing(isEditing, animated);
    recentsView_->showEditing(isEditing);
}

void RecentsViewController::connectionStatusChanged()
{
    const bool isOnline = ApplicationServices::shared().online();
    recentsView_->setOffline(!isOnline, true);
    // Going offline keeps the rows and only adds the banner.
    if (isOnline)
        actionSort();
}

void RecentsViewController::datesChanged(const Object *page)
{
    // The notification comes from any page whose dates change, but only one in the navigation
    // stack of this list counts for its experiment. A page without a stack is turned away first,
    // as two null stacks would compare equal.
    const auto *controller = dynamic_cast<const UIViewController *>(page);
    const UINavigationController *stack = controller ? navigationController(*controller) : nullptr;
    if (!stack || stack != navigationController(*this))
        return;
    const RecentsExperiment experiment = listDescription().experiment;
    // The number differs between the lists: 2 for recently viewed properties, 1 for recent
    // searches.
    experiment.trackGoal(experiment.changedDatesGoal);
}

// A swipe opens a single row without going through setEditingList(), so the bar is told here and
// in the matching end method.
void RecentsViewController::tableViewWillBeginEditingRowAtIndexPath(UITableView &, const IndexPath &)
{
    recentsView_->showEditing(true);
}

void RecentsViewController::tableViewDidEndEditingRowAtIndexPath(UITableView &, const IndexPath &)
{
    recentsView_->showEditing(hotelsTable().isEditing());
}

void RecentsViewController::scrollViewDidScroll(UIScrollView &)
{
    refreshHeader_->scrollViewDidScroll();
}

void RecentsViewController::scrollViewDidEndDragging(UIScrollView &, bool)
{
    refreshHeader_->scrollViewDidEndDragging();
}
