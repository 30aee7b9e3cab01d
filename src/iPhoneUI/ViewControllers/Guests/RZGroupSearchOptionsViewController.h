/*
 * Edits guests in a table and tells a delegate about updates, selection and cancellation. The
 * controller owns the guests, the data sources and the sheet for choosing an age, and the default
 * data source calls back through the interface implemented here. Guests and checkout date can be
 * set before the view loads; viewDidLoad then puts the table together.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSourceDefault.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"

class RZComposedDataSource;
class RZDefaultDataSourceDelegate;
class RZGroupSearchOptionsDataSourceSavedGroups;
class RZModalActionViewPresenter;

// The guest picker: rooms, adults, children and their ages. Selecting a saved group fills in all of them.
class RZGroupSearchOptionsViewController : public UITableViewController,
                                           public RZGroupSearchOptionsDataSourceDefaultDelegate
{
public:
    RZGroupSearchOptionsViewController();

    // The screen works on a copy.
    const RZGuestInfo &groupSearchOptions() const { return *groupSearchOptions_; }
    // Replaces the guests object, so a reference taken earlier from groupSearchOptions() may
    // dangle afterwards.
    void setGroupSearchOptions(const RZGuestInfo &options);
    void setCheckoutDate(const QDate &date);
    void setDelegate(Weak<RZGroupSearchOptionsViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    // Ends in a delegate call that may destroy this screen, so don't use it afterwards without
    // holding a reference.
    void apply();
    void cancel();

    void viewDidLoad() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void addSavedGroups();
    void updateNavigationItem();
    void optionsChanged();
    void dataSourceSelectChildAgeAtIndex(RZGroupSearchOptionsDataSourceDefault &source, int child,
                                         AgeChosen completion) override;

    // Shared with dataSourceDefault_, which edits it in place. Both pointers must be replaced
    // together, as setGroupSearchOptions does.
    std::shared_ptr<RZGuestInfo> groupSearchOptions_;
    QDate checkoutDate_;
    Weak<RZGroupSearchOptionsViewControllerDelegate> delegate_;
    // Stays set after the sheet has closed and is replaced when the next age is chosen, so a
    // non-null pointer doesn't mean that a sheet is open.
    std::shared_ptr<RZModalActionViewPresenter> modalPresenter_;
    const std::shared_ptr<RZComposedDataSource> rootDataSource_;
    const std::shared_ptr<RZGroupSearchOptionsDataSourceDefault> dataSourceDefault_;
    std::shared_ptr<RZGroupSearchOptionsDataSourceSavedGroups> dataSourceSavedGroups_; // null when signed out
    std::shared_ptr<RZDefaultDataSourceDelegate> defaultDataSourceDelegate_;
    // Belongs to the current groupSearchOptions_ and is cleared before that object is replaced.
    Subscriptions changes_;
};

// On phones: presents full screen with its own navigation bar.
void presentGroupSearchOptions(UIViewController &from, const RZGuestInfo &guests, const QDate &checkout,
                               const Weak<RZGroupSearchOptionsViewControllerDelegate> &delegate);
