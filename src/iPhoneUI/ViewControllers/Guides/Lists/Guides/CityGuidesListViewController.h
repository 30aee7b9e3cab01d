#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesListDataSource.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/GuidesListActions.h"

class CityGuidesMenuItem;

// The guides for the user's stays, and the other cities that have one. On a tablet, guides are downloaded and removed
// here.
class CityGuidesListViewController : public UIViewController,
                                     public UITableViewDelegate,
                                     public ORBRefreshTableHeaderDelegate
{
public:
    // The list scrolls to this city when it first appears.
    explicit CityGuidesListViewController(qint64 scrollToUfi = 0);

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override { loadDataSource(); }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &table) override;
    void scrollViewDidEndDragging(UIScrollView &table, bool willDecelerate) override;

    bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &) override;
    bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &) override { return isLoadingCatalogue_; }
    std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &) override;

private:
    void observeApplication();
    // Also requests the catalogue if it is missing.
    void updateCityGuidesList();
    void loadDataSource();
    void loadCatalogue();
    void finishRefreshing();
    void closeInspiration();

    const std::shared_ptr<GuidesListActions> actions_;
    std::shared_ptr<CityGuidesListDataSource> dataSource_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<ORBRefreshTableHeaderView> refreshHeaderView_;
    const std::shared_ptr<UILabel> noGuidesLabel_;
    const std::shared_ptr<CityGuidesMenuItem> menuItem_;
    qint64 scrollToUfi_; // 0 once the list has scrolled
    bool isLoadingCatalogue_ = false;
    QDateTime lastViewed_; // when the application went to the background
    Subscriptions notifications_;
    Subscription refreshEnd_;
};
