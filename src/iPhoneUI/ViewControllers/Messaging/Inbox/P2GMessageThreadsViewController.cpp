/*
 * Shows the inbox straight from the shared threads model, where a row number is also the thread's
 * index. Changes in the list arrive in threadsChanged as a difference and are animated, while
 * changed unread counts and a timer refresh the visible cells in place. Under the experiment,
 * threads without messages keep their rows at zero height, so the indexes still match. The footer
 * leads to the contacts or the reservations, and a delegate may take over taps on threads.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Entities/P2GEntityCollectionDiffResult.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GMessageThreadCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageContactsViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsFooterView.h"

static const QString threadCell = QStringLiteral("P2GMessageThreadCell");
static constexpr double secondsBetweenTimeUpdates = 60;

static P2GMessageThreadsViewModel &threads()
{
    return P2GMessageThreadsViewModel::sharedModel();
}

static std::shared_ptr<UIViewController> makeContacts()
{
    // The contacts screen sets a title and a dismiss button, which need a navigation bar to appear
    // in.
    return std::make_shared<ResvanaNavigationController>(std::make_shared<P2GMessageContactsViewController>());
}

void P2GMessageThreadsViewController::viewDidLoad()
{
    table().registerClassForCellReuseIdentifier<P2GMessageThreadCell>(threadCell);
    P2GThreadListViewController::viewDidLoad();
}

void P2GMessageThreadsViewController::viewWillAppear(bool animated)
{
    P2GThreadListViewController::viewWillAppear(animated);
    observers().on(P2GMessageThreadsViewModelUnreadCountForThreadChangedNotification, [this] { updateVisibleCells(); });
    // Tells the delegate on each appearance too, not just after a change in the threads.
    finishedUpdating();
}

void P2GMessageThreadsViewController::viewDidAppear(bool)
{
    // The cells show relative times, which grow stale without any change in the model. The timer
    // runs from here until viewWillDisappear.
    cellRefreshTimer_ = Clock::every(secondsBetweenTimeUpdates, [this] { updateVisibleCells(); });
}

void P2GMessageThreadsViewController::viewWillDisappear(bool)
{
    cellRefreshTimer_.end();
}

std::shared_ptr<UIView> P2GMessageThreadsViewController::makeFooterView()
{
    // stateChanged uses footerView_ without a null check, so the footer must be made before the
    // first change of state.
    footerView_ = std::make_shared<P2GMessageThreadsFooterView>([this] { openReservationsOrContacts(); });
    return footerView_;
}

void P2GMessageThreadsViewController::openReservationsOrContacts()
{
    trackCustomGoal(1, "msg_fe_ios_contacts");
    const bool opensContacts = trackVariant("msg_fe_ios_contacts") == 1;
    // Captures the choice but not this, since the inbox may be gone once it has been dismissed.
    // The screen to open from is looked up inside for the same reason.
    const auto proceed = [opensContacts] {
        const auto screen = RZUI::shared().visibleScreen();
        if (opensContacts)
            presentScreen(*screen, makeContacts);
        else if (Device::isTablet())
            open(*screen, TabletReservationsRoute{});
        else
            open(*screen, MyResvanasRoute{});
    };
    // The next screen waits for the dismissal to complete; an inbox that nobody presented goes
    // ahead at once.
    if (const auto presenter = presentingViewController())
        presenter->dismissViewController(false, proceed);
    else
        proceed();
}

void P2GMessageThreadsViewController::stateChanged()
{
    footerView_->setTitle(state() == P2GInboxState::Empty
                              ? translatedStringForTag("ios_pb_ss_messages_my_resvanas_new")
                              : translatedStringForTag("ios_pb_ss_messages_my_resvanas_threads"));
}

// The model already holds the new threads when this runs, and the row count comes from it. The
// deletions, insertions and moves must therefore add up to exactly that count, or UITableView
// raises an exception.
void P2GMessageThreadsViewController::threadsChanged(const Notification &notification)
{
    const auto difference = notification.info[P2GMessageThreadsViewModelThreadsChangedNotificationDiffResultKey]
                                .value<P2GEntityCollectionDiffResult>();
    std::vector<int> movedRows;
    table().beginUpdates();
    table().deleteRowsAtIndexPaths(pathsOfRows(difference.deletedIndexes), UITableViewRowAnimation::Automatic);
    for (const auto &[from, to] : difference.movedIndexPairs) {
        table().moveRowAtIndexPath({0, from}, {0, to});
        movedRows.push_back(to);
    }
    table().insertRowsAtIndexPaths(pathsOfRows(difference.insertedIndexes), UITableViewRowAnimation::Automatic);
    table().reloadRowsAtIndexPaths(pathsOfRows(difference.updatedIndexes), UITableViewRowAnimation::None);
    table().endUpdates();
    // Moving a row doesn't refresh its cell, and UITableView rejects a move and a reload of the
    // same row in one batch. So for the pair {3, 0} row 3 first moves to the top, and row 0 is
    // reloaded afterwards.
    table().reloadRowsAtIndexPaths(pathsOfRows(movedRows), UITableViewRowAnimation::None);
    updateState(true);
    adjustPopoverHeight(true);
    finishedUpdating();
}

void P2GMessageThreadsViewController::finishedUpdating()
{
    if (delegate_)
        delegate_->messageThreadsViewControllerDidFinishUpdating(*this);
}

void P2GMessageThreadsViewController::updateVisibleCells()
{
    // An update block without insertions or deletions makes the table measure its rows again, so a
    // text that changed its height, or a row that is no longer hidden, gets the right space.
    table().beginUpdates();
    for (const IndexPath &path : table().indexPathsForVisibleRows()) {
        const auto cell = std::dynamic_pointer_cast<P2GMessageThreadCell>(table().cellForRowAtIndexPath(path));
        // The table can briefly show more rows than the model has: with five rows on screen and
        // four threads left, row 4 is skipped until threadsChanged removes it.
        if (cell && path.row < threads().count())
            cell->setThread(threads()[path.row]);
    }
    table().endUpdates();
}

// Table

int P2GMessageThreadsViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return threads().count();
}

std::shared_ptr<UITableViewCell> P2GMessageThreadsViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                 const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<P2GMessageThreadCell>(threadCell);
    cell->setThread(threads()[path.row]);
    return cell;
}

// Under the experiment, the contacts list offers the properties without messages.
static bool isRowHidden(int row)
{
    // Indexes the model directly, so callers must make sure that the row is below count().
    return trackVariant("msg_fe_ios_contacts") == 1 && threads()[row].messageThread.numberOfMessages == 0;
}

// The row count can't answer this, because hidden rows are included in it: three threads without
// messages make three rows, yet the result is false under the experiment.
bool P2GMessageThreadsViewController::hasVisibleRows()
{
    for (int row = 0; row < threads().count(); ++row) {
        if (!isRowHidden(row))
            return true;
    }
    return false;
}

double P2GMessageThreadsViewController::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The range is checked first, as the table may ask about a row that the model has just lost;
    // such a row gets the automatic height.
    return path.row < threads().count() && isRowHidden(path.row) ? 0 : UITableViewAutomaticDimension;
}

void P2GMessageThreadsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Copied before the delegate is called, so the identifier stays valid even if the delegate's
    // work changes the threads.
    const QString identifier = threads()[path.row].messageThread.identifier;
    trackCustomGoal(2, "msg_fe_ios_contacts");
    // When the delegate returns true it has handled the tap: the row stays selected and no
    // conversation is opened from here.
    if (delegate_ && delegate_->messageThreadsViewControllerDidTapThread(*this, identifier))
        return;
    table.deselectRowAtIndexPath(path, true);
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Inbox");
    open(*this, MessageThreadRoute{identifier});
}
