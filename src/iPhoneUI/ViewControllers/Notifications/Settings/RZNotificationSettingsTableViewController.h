/*
 * Declares a table screen whose sections are the entries of settings_, so a section number is an
 * index into that list and an empty list gives a table without sections. The class is also the
 * delegate type that setting cells report to: a changed cell passes itself and its new state to
 * notificationSettingCellEnabled. The request, the loading token and the subscriptions are
 * members, so their handles live as long as the screen does.
 */
#pragma once

#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingTableViewCell.h"

// Which notifications the signed-in user receives. Each change is sent at once. It has a close button unless it is
// pushed.
class RZNotificationSettingsTableViewController : public UITableViewController, public RZNotificationSettingDelegate
{
public:
    RZNotificationSettingsTableViewController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override { reloadInBackground(); }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    // Converted to int for the table interface. Whatever replaces settings_ has to be followed by
    // a table reload, or the table would go on asking with the old section numbers.
    int numberOfSectionsInTableView(UITableView &) override { return int(settings_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int section) override;

    void notificationSettingCellEnabled(RZNotificationSettingTableViewCell &cell, bool isEnabled) override;

private:
    void refresh();
    void reloadInBackground();
    void received(const Error &error);
    void showSettings();
    void showNotLoggedIn();
    void showErrorLabel(const QString &text);
    void showFeedbackPressed();

    RZNotificationsSettingsManager::Groups settings_; // with changes that are being sent
    std::shared_ptr<UIView> header_, footer_;
    LoadingToken loading_;
    RequestHandle request_;
    Subscription sessionEnd_;
    Subscriptions contextChanges_;
};
