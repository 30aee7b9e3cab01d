/*
 * Leaves the subclasses to decide what a tap on a list does and how its row looks, while the base
 * class owns the table, its data and the name prompt. The virtual methods for updates do real work
 * here, so an override has to call them. Lists are read through wishlists(), whose order is that
 * of the rows, and changed through service().
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Core/Stores/Wishlists/RZWishList.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"

class NoInternetView;
class WishListService;

// A table of the wishlists with a row that creates another, pull to refresh and the offline banner.
class WishlistsViewController : public UIViewController,
                                public UITableViewDataSource,
                                public UITableViewDelegate,
                                public ORBRefreshTableHeaderDelegate
{
public:
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

protected:
    // The values are the table's section numbers. Lists has to stay first, because Create is
    // missing while editing or signed out.
    enum Section { Lists, Create };

    // The name identifies the screen in events.
    explicit WishlistsViewController(QString screenName);

    static WishListService &service();
    static bool isOnline();
    // In the current language.
    static void nameLocalList();
    // On phones only.
    static void trackWishlistGoal(int goal);
    // Asks for a name of up to 40 characters. On cancel, the name is null.
    static void askForName(TranslationTag title, TranslationTag message, const QString &buttonTitle,
                           const QString &currentName, std::function<void(const QString &name)> completion);
    const QString &screenName() const { return screenName_; }
    const WishLists &wishlists() const { return wishlists_; }
    UITableView &tableView() const { return *tableView_; }

    // Runs on each appearance and, once the view is loaded, on each change to the lists. Until the
    // base version has run, wishlists() still returns the previous lists.
    virtual void didUpdateWishlists();
    // Runs only between viewWillAppear() and viewWillDisappear(), where the subscription is held.
    virtual void connectionStatusChanged();
    virtual void configureCell(UITableViewCell &cell, const WishListPointer &list);
    virtual void didSelectList(const WishListPointer &list, const IndexPath &path) = 0;
    // Called only when the service has returned a new list, not after a cancelled prompt or an
    // empty name.
    virtual void didCreateList(const WishListPointer &) {}
    int numberOfSectionsInTableView(UITableView &) override;
    QString tableViewTitleForFooterInSection(UITableView &, int section) override;

private:
    static bool isRefreshAvailable();
    void createWishList();
    void updateNoInternetView(bool animated);
    void updateRefreshTableHeaderView(bool animated);

    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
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
    // Empty until the first didUpdateWishlists().
    WishLists wishlists_;
    // The first is set in viewDidLoad() and kept; the second is set at each appearance and cleared
    // when the screen disappears.
    Subscription listChanges_, connectionChanges_;
};
