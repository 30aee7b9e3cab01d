/*
 * Declares the city chooser and the delegate interface through which it hands back its result. The
 * controller is data source and delegate of its own table and delegate of its search bar; those
 * callbacks are private, as the views reach them through the interfaces. Counts, rows and headers
 * all come from one data source object, which keeps them in step while the user filters.
 */
#pragma once

#include "Core/Deals/RZDealsDestinationDataSource.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/TextInput/UISearchBarDelegate.h"
#include "Platform/Views/UIViewController.h"

// Declared ahead because the delegate's method names the controller before its class is defined.
class RZDealsDestinationViewController;
class UISearchBar;

class RZDealsDestinationViewControllerDelegate
{
public:
    virtual ~RZDealsDestinationViewControllerDelegate() = default;
    // The chooser then dismisses itself.
    virtual void dealsDestinationViewControllerDidSelectCity(RZDealsDestinationViewController &,
                                                             const std::shared_ptr<const RZContinentCity> &city) = 0;
};

// Chooses one of the cities that have deals. Present it in a navigation controller.
class RZDealsDestinationViewController : public UIViewController,
                                         public UITableViewDataSource,
                                         public UITableViewDelegate,
                                         public UISearchBarDelegate
{
public:
    // The continents are the starting content of the list; the search narrows them down without
    // another request from this class.
    RZDealsDestinationViewController(const RZJSONList<RZContinent> &continents,
                                     Weak<RZDealsDestinationViewControllerDelegate> delegate);
    ~RZDealsDestinationViewController() override;

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    int numberOfSectionsInTableView(UITableView &) override { return dataSource_.numberOfContinents(); }
    // Must match what cityAt answers for the section, as the table asks for a cell for each row
    // counted here.
    int tableViewNumberOfRowsInSection(UITableView &, int section) override
    {
        return dataSource_.numberOfCitiesForSection(section);
    }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void searchBarTextDidChange(UISearchBar &, const QString &text) override;

    RZDealsDestinationDataSource dataSource_;
    // Weak, since the delegate is usually the presenting screen, which the chooser must not keep
    // alive.
    const Weak<RZDealsDestinationViewControllerDelegate> delegate_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<UISearchBar> searchBarTop_;
    // Holds the keyboard adjustment that loadView sets up for the table.
    Subscription keyboardInset_;
};
