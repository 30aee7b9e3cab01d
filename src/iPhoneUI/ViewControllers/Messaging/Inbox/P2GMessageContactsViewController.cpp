/*
 * Lists the threads of the shared model as contacts, sorted by check-in date, and opens the
 * conversation of the tapped one. prepareRows copies the threads into contacts_, and the table
 * methods read that copy, not the model. A change in the model therefore reaches the table through
 * threadsChanged, which rebuilds the copy.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageContactsViewController.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GContactsListTableViewCell.h"

static const QString contactCell = QStringLiteral("P2GContactsListTableViewCell");

void P2GMessageContactsViewController::viewDidLoad()
{
    showTranslation(*this, "Contacts");
    addDismissButton(*this);
    // Registered before the base class sets up the screen, so the identifier is known once the
    // table asks for cells.
    table().registerClassForCellReuseIdentifier<P2GContactsListTableViewCell>(contactCell);
    P2GThreadListViewController::viewDidLoad();
}

void P2GMessageContactsViewController::prepareRows()
{
    const P2GMessageThreadsViewModel &model = P2GMessageThreadsViewModel::sharedModel();
    contacts_.clear();
    for (int index = 0; index < model.count(); ++index)
        contacts_.push_back(model[index].messageThread);
    // Sorts in descending order, and equal dates keep the model's order: check-ins on days 3, 10
    // and 3 become 10, first 3, second 3.
    std::ranges::stable_sort(contacts_, std::greater(), &P2GMessageThread::checkinDate);
}

void P2GMessageContactsViewController::threadsChanged(const Notification &)
{
    // Must precede reloadData, which takes the row count and the cells from contacts_. The order
    // may change completely, so the table is reloaded instead of animating single rows.
    prepareRows();
    table().reloadData();
    updateState(true);
    adjustPopoverHeight(true);
}

std::shared_ptr<UITableViewCell> P2GMessageContactsViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                  const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<P2GContactsListTableViewCell>(contactCell);
    cell->setThread(contacts_[size_t(path.row)]);
    return cell;
}

void P2GMessageContactsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    trackCustomGoal(2, "msg_fe_ios_contacts");
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Contact");
    // The route carries the thread's identifier, because a row number here differs from the index
    // in the model.
    open(*this, MessageThreadRoute{contacts_[size_t(path.row)].identifier});
}
