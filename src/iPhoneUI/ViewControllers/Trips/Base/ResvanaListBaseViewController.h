#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

class ResvanasListNoDataButtonsView;
class ResvanasListNoDataTextView;

// The base of the screens that list reservations. It follows the store while it is visible, and provides pull to
// refresh, the import button and the empty state. A subclass fills the table.
class ResvanaListBaseViewController : public UIViewController
{
public:
    static TranslationTag menuTitle();

    ResvanaListBaseViewController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }
    void languageDidChange() override;

protected:
    virtual void updateResvanas() = 0;
    virtual void updateDownloadingMoreResvanasView() {}
    virtual void showPreviousTrip() {}
    virtual bool showsEmptyState() const;
    virtual bool greetsUser() const { return true; }

    UITableView &table() const { return *tableViewController_->tableView(); }

    const std::shared_ptr<UITableViewController> tableViewController_ = std::make_shared<UITableViewController>();

private:
    void createAndAddNoDataViews();
    void subscribeToNotifications();
    void reload();
    void updateNavigationItem();
    void updateNoDataViews();
    void updateRefreshControl();
    void importResvanaAction();
    void signInAction();
    static void trackEventWithName(const QString &name);

    std::shared_ptr<ResvanasListNoDataTextView> noDataTextView_;
    std::shared_ptr<ResvanasListNoDataButtonsView> noDataButtonsView_;
    Subscription userChange_;
    Subscriptions observers_; // while visible
};
