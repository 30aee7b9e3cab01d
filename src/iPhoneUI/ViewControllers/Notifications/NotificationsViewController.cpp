/*
 * Shows the model's notifications in a table, or a view that explains why there are none. Model
 * and profile notifications drive the screen: each change refills the data source, then picks the
 * state, then resizes the popover, as the size depends on the view that the state has chosen. User
 * actions go to the model, and their effect on the rows comes back through the same notifications.
 * A timer renews the ages in the visible cells.
 */
#include "iPhoneUI/ViewControllers/Notifications/NotificationsViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Notifications/Center/NotificationActionRouter.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Notifications/Center/NotificationsTracking.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/EmptyStates/RZMessageNotificationsNoDataView.h"
#include "UI/EmptyStates/RZNotificationCenterFooterView.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingsTableViewController.h"

using NotificationsTracking::Origin;

static constexpr auto settingsExperiment = "destos_notification_settings_button";
static constexpr double secondsBetweenAgeUpdates = 60;

static NotificationsModel &model()
{
    return NotificationsModel::sharedModel();
}

static void deleteNotification(const NotificationRecord &notification)
{
    // The record is still needed for tracking after the model has dropped it, so the caller has to
    // pass one that outlives the deletion.
    model().deleteNotifications({notification.identifier});
    NotificationsTracking::trackDeletion(notification, Origin::List);
}

static void refresh()
{
    model().refreshNotifications();
    NotificationsTracking::trackManualRefresh();
}

void NotificationsViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    // Read once and kept, before the table gets its delegate, so that the footer's height and its
    // view follow the same answer.
    hasSettingsFooter_ = trackVariant(settingsExperiment) == 1;
    notificationsDataSource_->didDelete = deleteNotification;
    UITableView &table = *tableViewController_->tableView();
    notificationsDataSource_->registerReusableCellsWithTableView(table);
    table.setDataSource(notificationsDataSource_);
    table.setDelegate(this);
    table.setSeparatorColor(resvanaGrayColor04());
    const auto refreshControl = std::make_shared<UIRefreshControl>();
    refreshControl->on(ValueChanged, refresh);
    tableViewController_->setRefreshControl(refreshControl);
    addChildViewController(tableViewController_);
    addFillingSubview(*view(), tableViewController_->view());
    tableViewController_->didMoveToParentViewController(this);

    changes_.on({NotificationsModelNotificationsChangedNotification, UserProfileChangedNotification},
                [this] { notificationsChanged(); });
    // The end of a load can change the state without changing the notifications: an empty list
    // becomes NotLoaded if the load failed.
    changes_.on(NotificationsModelLoadingChangedNotification, [this] {
        updateRefreshControlState();
        updateStateIfNeeded();
        updatePopoverSize(true);
    });
    ageTimer_ = Clock::every(secondsBetweenAgeUpdates, [this] {
        notificationsDataSource_->updateVisibleCells(*tableViewController_->tableView());
    });
    // The first fill uses the overload without a table, as there are no earlier rows to animate
    // from.
    notificationsDataSource_->setItems(model().notifications());
    updateStateIfNeeded();
    updateRefreshControlState();
}

void NotificationsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    updatePopoverSize(false);
}

void NotificationsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    model().refreshNotificationsIfStale();
}

void NotificationsViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // Marked on leaving rather than on appearing, so that the dots stay while the user looks at
    // the list.
    model().markAllNotificationsAsViewed();
}

void NotificationsViewController::notificationsChanged()
{
    notificationsDataSource_->setItems(model().notifications(), *tableViewController_->tableView());
    updateStateIfNeeded();
    updatePopoverSize(true);
}

// States

void NotificationsViewController::updateStateIfNeeded()
{
    // The order matters. Existing rows win over everything, so a failed refresh doesn't hide them.
    // With no rows, being signed out comes before a failed load, and NoNotifications is what
    // remains.
    const State state = !notificationsDataSource_->isEmpty() ? State::List
        : !RequestIdentity::current().isSignedIn()           ? State::SignedOut
        : model().hasFailedToLoad()                          ? State::NotLoaded
                                                             : State::NoNotifications;
    // Stores the new state before comparing the old one, because makeNoDataView() reads state_. An
    // unchanged state keeps its view.
    if (std::exchange(state_, state) == state)
        return;
    if (noDataView_)
        noDataView_->removeFromSuperview();
    noDataView_ = state == State::List ? nullptr : makeNoDataView();
    tableViewController_->view()->setHidden(state != State::List);
    if (noDataView_)
        addFillingSubview(*view(), noDataView_);
}

void NotificationsViewController::languageDidChange()
{
    // updateStateIfNeeded() never picks Initial, so the comparison there fails and the view is
    // built again with texts in the new language.
    state_ = State::Initial;
    updateStateIfNeeded();
}

std::shared_ptr<UIView> NotificationsViewController::makeNoDataView()
{
    const UIImage icon = iconImage("ricon-bell", 72, resvanaGrayColor04());
    if (state_ == State::SignedOut) {
        return std::make_shared<RZMessageNotificationsNoDataView>(
            icon, translatedStringForTag("ios_new_mn_welcome_notifications_header"),
            translatedStringForTag("ios_new_mn_welcome_n_sign_in"));
    }
    // The retry is the same refresh as pulling the table, so it is tracked as a manual one too.
    if (state_ == State::NotLoaded)
        return failedLoadView(icon, refresh);
    const auto view = std::make_shared<RZMessageNotificationsNoDataView>(
        icon, titleGreetingUser(translatedStringForTag("ios_new_mn_no_nots")),
        translatedStringForTag("ios_new_mn_notifications_what"));
    // This footer doesn't depend on hasSettingsFooter_, which governs only the one below the
    // table.
    view->showFooter([this] { handleSettingsTapEvent(); });
    return view;
}

void NotificationsViewController::updateRefreshControlState()
{
    UIRefreshControl &control = *tableViewController_->refreshControl();
    // Acts only when the two disagree. After a pull the control is already refreshing, so it isn't
    // started a second time.
    if (model().isLoading() != control.isRefreshing())
        model().isLoading() ? control.beginRefreshing() : control.endRefreshing();
}

void NotificationsViewController::updatePopoverSize(bool animated)
{
    // Outside a popover, or while the available size is unknown, there is nothing to resize.
    RZPopoverViewController *const popover = rzPopoverViewController(*this);
    const auto available = popover ? popover->maxAvailableContentSize() : std::nullopt;
    if (!available)
        return;
    // With 375 available, a constraint of 320 gives 320 and the default of 0 gives 375.
    const double width = contentSizeConstraintWidth_ != 0 ? contentSizeConstraintWidth_ : available->width();
    // The table's content size is read below, so pending layout has to be done first.
    view()->layoutIfNeeded();
    // The width is required and the height yields, which gives the least height that fits the
    // content at that width.
    const double height = noDataView_
        ? noDataView_->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired, UILayoutPriorityFittingSizeLevel)
              .height()
        : tableViewController_->tableView()->contentSize().height();
    popover->setDesiredContentSize({width, height}, animated);
}

// Settings

void NotificationsViewController::handleSettingsTapEvent()
{
    trackStage(1, settingsExperiment);
    trackCustomGoal(1, settingsExperiment);
    presentViewController(inFormSheet(std::make_shared<RZNotificationSettingsTableViewController>()), true);
}

double NotificationsViewController::tableViewHeightForFooterInSection(UITableView &, int)
{
    return hasSettingsFooter_ ? RZNotificationCenterFooterView::height : 0;
}

std::shared_ptr<UIView> NotificationsViewController::tableViewViewForFooterInSection(UITableView &, int)
{
    // Created at the first request and reused afterwards. Without the footer this stays null,
    // matching the height of 0.
    if (hasSettingsFooter_ && !footerView_)
        footerView_ = std::make_shared<RZNotificationCenterFooterView>([this] { handleSettingsTapEvent(); });
    return footerView_;
}

// Rows

QString NotificationsViewController::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &,
                                                                                                const IndexPath &)
{
    return translatedStringForTag("ios_new_mn_dismiss");
}

void NotificationsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // A copy, because handling the notification or marking it can refill the data source, and a
    // reference into its items would then dangle before the tracking below.
    const NotificationRecord notification = notificationsDataSource_->itemAtIndexPath(path);
    NotificationActionRouter::shared().handleNotification(notification);
    model().markNotificationsAsActedUpon({notification.identifier});
    NotificationsTracking::trackAction(notification, Origin::List);
    trackPredefinedGoal("notification_opened_in_app");
}
