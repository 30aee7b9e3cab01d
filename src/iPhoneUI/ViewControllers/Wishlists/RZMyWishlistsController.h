#pragma once

#include "Core/Stores/Wishlists/RZWishList.h"
#include "Platform/Scrolling/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"

class NoInternetView;
class WishListService;

// A table of the wishlists with a row that creates another, pull to refresh and the offline banner.
// TODO(wishlists): make it the overview too: a menu entry, opening a list, editing and the sign-in header.
class RZMyWishlistsController : public UIViewController,
                                public UITableViewDataSource,
                                public UITableViewDelegate,
                                public ORBRefreshTableHeaderDelegate
{
public:
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override;

protected:
    enum Section { Lists, Create };

    // The name identifies the screen in events.
    explicit RZMyWishlistsController(QString screenName);

    static WishListService &service();
    const QString &screenName() const { return screenName_; }
    const WishLists &wishlists() const { return wishlists_; }
    UITableView &tableView() const { return *tableView_; }

    virtual void didUpdateWishlists();
    virtual void connectionStatusChanged();
    virtual void configureCell(UITableViewCell &cell, const WishListPointer &list);
    virtual void didSelectList(const WishListPointer &list, const IndexPath &path) = 0;
    virtual void didCreateList(const WishListPointer &) {}

private:
    static bool isRefreshAvailable();
    void createWishList();
    void updateNoInternetView(bool animated);
    void updateRefreshTableHeaderView(bool animated);

    int numberOfSectionsInTableView(UITableView &) override;
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForFooterInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &table) override;
    void scrollViewDidEndDragging(UIScrollView &table, bool decelerates) override;
    bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &) override;
    bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &) override;
    std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &) override;

    const QString screenName_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<NoInternetView> noInternetView_;
    const std::shared_ptr<ORBRefreshTableHeaderView> refreshTableHeaderView_;
    WishLists wishlists_;
    Subscription listChanges_, connectionChanges_;
};
