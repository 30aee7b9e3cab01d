/*
 * Table screen that holds one RecentsList for its whole life and passes the work on rows to it.
 * The list calls back through the public part: the table, a refresh of the content, the delegate
 * and the opening of a property. tab_ and list_ are const, while showOnlyFavorites_ can still
 * change, so a list must ask for it on each use instead of keeping a copy.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsViewController.h"

class RecentsList;
class ResvanasListLoadingMoreResvanasView;

// The recents hub. Its mode is fixed: it lists the viewed or favourite properties, the reservations or the searches.
class RecentHotelsViewController : public RecentsViewController
{
public:
    enum class Tab { Viewed, Reservations, Searches };

    explicit RecentHotelsViewController(Tab tab, bool showOnlyFavorites = false);

    // Held weakly, so delegate() can give null. Callers must test it, as
    // RecentSearchesList::select does before it falls back to running the search itself.
    void setDelegate(Weak<RecentHotelsViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    RecentHotelsViewControllerDelegate *delegate() const { return delegate_.get(); }
    bool showOnlyFavorites() const { return showOnlyFavorites_; }

    // For the list.
    using RecentsViewController::hotelsTable;
    using RecentsViewController::updateRecentSearched;
    // ViewedHotelsList passes 1 as listType and the reservation menu passes 2.
    void showSelectedHotel(const Hotel &hotel, int listType);

    void viewDidLoad() override;
    void languageDidChange() override;

private:
    std::shared_ptr<RecentsList> makeList();
    void addFavoritesButton();
    void toggleFavorites();
    void addLoadingMoreFooter();
    void updateDownloadingMoreResvanasView();
    void downloadMoreResvanasIfNeeded();
    bool isScrolledToBottom() const;

    RecentsDescription listDescription() const override;
    void rebuildList() override;
    bool isListEmpty() const override;

    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &) override;
    void scrollViewDidEndDragging(UIScrollView &table, bool decelerates) override;
    void scrollViewDidEndDecelerating(UIScrollView &) override { downloadMoreResvanasIfNeeded(); }

    const Tab tab_;
    bool showOnlyFavorites_;
    // Declared after tab_ and showOnlyFavorites_, so both already have their values when this
    // member is initialised.
    const std::shared_ptr<RecentsList> list_;
    Weak<RecentHotelsViewControllerDelegate> delegate_;
    std::shared_ptr<UIButton> favesButton_;
    std::shared_ptr<ResvanasListLoadingMoreResvanasView> loadingMoreView_;
    Subscription downloadingMoreChanges_;
};
