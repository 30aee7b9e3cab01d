/*
 * Runs a list of message threads on top of the shared P2GMessageThreadsViewModel. Loading the view
 * builds the table, the empty-state container and the footer; each appearance reloads the rows and
 * subscribes to the model, and disappearing drops the subscriptions. What is visible hangs on
 * state_, which updateState derives from the rows and the model. prepareRows runs before the state
 * is worked out, so a subclass can bring its rows up to date first.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GThreadListViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/EmptyStates/RZMessageNotificationsNoDataView.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GPropertyTableViewCell.h"

static void refresh()
{
    P2GMessageThreadsViewModel::sharedModel().refreshThreads();
}

static std::shared_ptr<UIView> makeNoDataView(P2GInboxState state)
{
    const UIImage icon = UIImage::named("mail");
    if (state == P2GInboxState::NotLoaded)
        return failedLoadView(icon, refresh);
    return std::make_shared<RZMessageNotificationsNoDataView>(
        icon, titleGreetingUser(translatedStringForTag("ios_p2g_entrypoint_icon_no_msg_welcome2")),
        translatedStringForTag("ios_p2g_entrypoint_icon_no_msg"));
}

static constexpr double widestPopover = 400; // for tablets

void P2GThreadListViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    addChildViewController(tableViewController_);
    table().setDataSource(this);
    table().setDelegate(this);
    table().setSeparatorColor(resvanaGrayColor04());
    table().setEstimatedRowHeight(100);
    table().setTableFooterView(std::make_shared<UIView>());
    const auto refreshControl = std::make_shared<UIRefreshControl>();
    refreshControl->on(ValueChanged, [this] {
        refresh();
        updateRefreshControl(); // nothing is loaded while the session has expired
    });
    tableViewController_->setRefreshControl(refreshControl);

    // Has to exist before the constraints below, which end the table and the empty state at the
    // footer's top.
    footerView_ = makeFooterView();
    addConstrainedSubviews(*view(), {tableViewController_->view(), noDataView_, footerView_});
    tableViewController_->didMoveToParentViewController(this);
    // Kept as a member so that setCoveredHeight can move the footer later.
    bottomConstraint_ = footerView_->bottom() == bottomLayoutGuide()->top();
    for (const auto &part : view()->subviews())
        activate({part->leading() == view()->leading(), part->trailing() == view()->trailing()});
    // The table and the empty state fill the same area, and updateState hides one of them. The
    // footer's zero height has a low priority: an empty footer collapses, while one with content
    // keeps the height it needs.
    activate({
        table().top() == topLayoutGuide()->bottom(),
        table().bottom() == footerView_->top(),
        noDataView_->top() == topLayoutGuide()->bottom(),
        noDataView_->bottom() == footerView_->top(),
        bottomConstraint_,
        (footerView_->height() == 0).withPriority(UILayoutPriorityFittingSizeLevel),
    });
    prepareRows();
    updateState(false);
}

void P2GThreadListViewController::viewWillAppear(bool)
{
    P2GMessageThreadsViewModel::sharedModel().refreshThreadsIfNeeded();
    // The threads may have changed while the screen was covered.
    reload();
    updateRefreshControl();
    adjustPopoverHeight(false);
    // In UIKit a screen can be about to appear again without having disappeared, for example after
    // a cancelled swipe back. Clearing first keeps the handlers from being registered twice.
    observers_.clear();
    observers_.on(P2GMessageThreadsViewModelThreadsChangedNotification,
                  [this](const Notification &notification) { threadsChanged(notification); });
    observers_.on({P2GMessageThreadsViewModelRefreshingThreadsChangedNotification,
                   P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification},
                  [this] {
                      updateRefreshControl();
                      updateState(true);
                      adjustPopoverHeight(true);
                  });
    GoogleAnalyticsHelper::trackEvent("View Appeared", "iOS Messaging", "Inbox");
}

void P2GThreadListViewController::viewDidDisappear(bool)
{
    observers_.clear();
}

void P2GThreadListViewController::setCoveredHeight(double height)
{
    // Upward is negative: a covered height of 50 puts the footer's bottom 50 points above the
    // guide, and the table, which ends at the footer, shrinks with it.
    bottomConstraint_->setConstant(-height);
    view()->layoutIfNeeded();
}

void P2GThreadListViewController::reload()
{
    prepareRows();
    table().reloadData();
    updateState(false);
}

void P2GThreadListViewController::updateState(bool animated)
{
    // Rows win over a failed load: threads already at hand stay visible, and the failure shows
    // only when there are none.
    const P2GInboxState state = hasVisibleRows()                      ? P2GInboxState::Threads
        : P2GMessageThreadsViewModel::sharedModel().hasFailedToLoad() ? P2GInboxState::NotLoaded
                                                                      : P2GInboxState::Empty;
    // The exchange stores the new state and returns the old one, so an unchanged state neither
    // rebuilds the empty state nor calls stateChanged. The first call gets through because Initial
    // is not among the results above.
    if (std::exchange(state_, state) == state)
        return;
    const auto show = [this] {
        const bool hasThreads = state_ == P2GInboxState::Threads;
        table().setHidden(!hasThreads);
        noDataView_->setHidden(hasThreads);
        removeAllSubviews(*noDataView_);
        if (!hasThreads)
            addFillingSubview(*noDataView_, makeNoDataView(state_));
        stateChanged();
    };
    if (animated)
        UIView::transition(view(), 0.5, UIViewTransition::CrossDissolve, show);
    else
        show();
}

void P2GThreadListViewController::languageDidChange()
{
    // The empty state's texts are translated when its view is made. Going back to Initial makes
    // updateState see a change and build that view again in the new language.
    state_ = P2GInboxState::Initial;
    updateState(false);
}

void P2GThreadListViewController::updateRefreshControl()
{
    const P2GMessageThreadsViewModel &model = P2GMessageThreadsViewModel::sharedModel();
    const bool isBusy = model.isRefreshingThreads() || model.isLoadingPersistedThreads();
    UIRefreshControl &control = *tableViewController_->refreshControl();
    // Acting only on a difference avoids starting a spinner that the user's pull has already
    // started, or ending an idle one.
    if (isBusy != control.isRefreshing())
        isBusy ? control.beginRefreshing() : control.endRefreshing();
}

void P2GThreadListViewController::tableViewDidEndDisplayingCell(UITableView &, UITableViewCell &cell, const IndexPath &)
{
    static_cast<P2GPropertyTableViewCell &>(cell).stopLoadingPicture();
}

void P2GThreadListViewController::adjustPopoverHeight(bool animated)
{
    RZPopoverViewController *popover = rzPopoverViewController(*this);
    const auto available = popover ? popover->maxAvailableContentSize() : std::nullopt;
    // Outside a popover, or without a known limit, there is no size to adjust.
    if (!available)
        return;
    // A popover with room for 600 points becomes 400 wide, one with room for 320 stays at 320.
    const double width = std::min(available->width(), widestPopover);
    // The width is required and the height is a weak wish, so wrapping text gets the height it
    // needs at the popover's width.
    const auto fittingHeight = [&](UIView &part) {
        return part.systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired, 50).height();
    };
    // The table's content height depends on the row layout, so pending layout has to be done
    // before it is read.
    view()->layoutIfNeeded();
    const double content =
        state_ == P2GInboxState::Threads ? table().contentSize().height() : fittingHeight(*noDataView_);
    popover->setDesiredContentSize({width, content + fittingHeight(*footerView_)}, animated);
}
