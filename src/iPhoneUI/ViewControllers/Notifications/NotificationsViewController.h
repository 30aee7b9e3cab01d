/*
 * Declares the screen that joins a child table controller, its data source and a placeholder view
 * for when there are no rows. The screen is the table's delegate, while the data source supplies
 * the cells. One state decides whether the table or the placeholder is visible.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsDataSource.h"

class RZNotificationCenterFooterView;

// The notification centre: the signed-in user's notifications, in a popover that is as tall as they are.
class NotificationsViewController : public UIViewController, public UITableViewDelegate
{
public:
    // The default is as wide as the popover can be.
    void setContentSizeConstraintWidth(double width) { contentSizeConstraintWidth_ = width; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override;
    // Other text sizes change the height of the content, so the popover has to follow.
    void textSizeDidChange() override { updatePopoverSize(false); }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    double tableViewHeightForFooterInSection(UITableView &, int) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int) override;
    QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // Initial means that no state has been applied yet. It is also set to force the placeholder to
    // be rebuilt.
    enum class State { Initial, SignedOut, NotLoaded, NoNotifications, List };

    void notificationsChanged();
    void updateStateIfNeeded();
    std::shared_ptr<UIView> makeNoDataView();
    void updateRefreshControlState();
    void updatePopoverSize(bool animated);
    void handleSettingsTapEvent();

    // 0 stands for no constraint.
    double contentSizeConstraintWidth_ = 0;
    State state_ = State::Initial;
    bool hasSettingsFooter_ = false;
    const std::shared_ptr<UITableViewController> tableViewController_ = std::make_shared<UITableViewController>();
    const std::shared_ptr<NotificationsDataSource> notificationsDataSource_ =
        std::make_shared<NotificationsDataSource>();
    // Null until the table first asks for it, and for good if hasSettingsFooter_ is false.
    std::shared_ptr<RZNotificationCenterFooterView> footerView_;
    std::shared_ptr<UIView> noDataView_; // null while there is a list
    // The callbacks of both subscriptions use the members above. Being declared last, they are
    // destroyed first.
    Subscriptions changes_;
    Subscription ageTimer_;
};
