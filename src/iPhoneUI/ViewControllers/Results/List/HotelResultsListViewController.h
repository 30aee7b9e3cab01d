/*
 * Declares the controller of the results list and the delegate through which its owner follows the
 * scrolling. The controller owns the table, the search bar, the header and the helpers that fill
 * and reload the rows, and is itself the delegate of the rows and of the scroll view. Its views
 * are connected in viewDidLoad, and some members are empty before that.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Flip/RZSceneSwitchItem.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsRows.h"
#include "iPhoneUI/ViewControllers/Results/List/RZHotelTableViewCounter.h"

class HotelNameFilterBar;
class HotelResults;
class HotelsTable;
class RZCollapseController;
class ResultsQuickView;
class ResultsListUpdater;
class SameNightMessage;
class SearchAdjustments;
class YellowLowAvailabilityView;

// Lets the owner follow the list as hotels come into view and the user scrolls.
class HotelResultsListViewControllerDelegate
{
public:
    virtual ~HotelResultsListViewControllerDelegate() = default;
    // The index starts at 0 for the first hotel.
    virtual void hotelResultsListViewControllerWillShowHotelAtIndex(int index) = 0;
    // The user starts to scroll.
    virtual void hotelResultsListViewControllerDidScroll() = 0;
};

// The list of the latest search results, with a name filter.
class HotelResultsListViewController : public UIViewController,
                                       public RZSceneSwitchItem,
                                       public UIScrollViewDelegate,
                                       public HotelResultsRowsDelegate
{
public:
    HotelResultsListViewController();
    ~HotelResultsListViewController() override;

    // The delegate is held weakly, so it may go away first; it is checked before each call.
    void setDelegate(Weak<HotelResultsListViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    // A change of language makes the search form discard the results.
    void reloadDiscardedResults();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    bool prefersStatusBarHidden() const override;
    void languageDidChange() override;
    QString switchActionTitle() const override;

private:
    // The results are shared by the whole app, not owned by this screen.
    static HotelResults &results();

    void arrange();
    void observeResults();
    // Shows, replaces or removes the message, depending on the check-in date of the current
    // search.
    void updateSameNightMessage();
    void hideSameNightMessage();
    void showSameNightMessage(QDate checkin);
    void searchOtherNight(QDate checkin);

    void resultsChanged();
    // Called by updater_, which decides whether the scroll position is kept.
    void reloadHotelsTable(bool keepsPosition);
    void nameFilterChanged();
    void searchBarActiveChanged();
    // Tracks how far the user got and ends the count.
    void reportDepth();
    void showHotel(const std::shared_ptr<Hotel> &hotel);

    void hotelCellSelectedAction(const std::shared_ptr<Hotel> &hotel) override;
    void actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &) override;
    void actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) override;
    void actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &) override;
    void swipeableCellDidChangeIsSwiped(SwipeableHotelCell &cell, bool isSwiped) override;
    void hotelWillBeShown(int number) override;
    void presentLoginDialog() override;
    void showLumaroIntroduction() override;
    void searchAgain() override;
    void scrollViewWillBeginDragging(UIScrollView &) override;
    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target) override;

    const std::shared_ptr<SearchAdjustments> adjustments_;
    // Has to stay above hotelsTable_, which takes it when it is built.
    const std::shared_ptr<HotelNameFilterBar> searchBar_;
    const std::shared_ptr<HotelsTable> hotelsTable_;
    const std::shared_ptr<YellowLowAvailabilityView> lowAvailabilityHeader_;
    // Height of the room for the search bar in the table's header. Null until arrange() has run.
    std::shared_ptr<NSLayoutConstraint> searchBarSpace_;
    // Built from the table and the adjustments, and used by scrollIndicator_ as its data source,
    // so it belongs between them.
    const std::shared_ptr<HotelResultsRows> rows_;
    const std::shared_ptr<RZScrollIndicatorController> scrollIndicator_;
    const std::shared_ptr<ResultsListUpdater> updater_;
    std::shared_ptr<SameNightMessage> sameNightMessage_;
    // The night that the latest message was about, or null if there was nothing to ask. It stays
    // set after the user closes the message.
    QDate askedAboutNight_;
    std::shared_ptr<RZCollapseController> collapseController_; // for the prompt above the table, if any
    // The offset at the previous scroll event, which shows the direction of the next one.
    double scrollOffset_ = 0;

    // Null until the view has loaded.
    std::shared_ptr<ResultsQuickView> quickView_;
    Weak<HotelResultsListViewControllerDelegate> delegate_;
    // Tells the first appearance, which scrolls to the start, from later ones.
    bool hasAppeared_ = false;
    // Has a value only from viewDidAppear to viewWillDisappear, and is replaced when the sort
    // order changes.
    std::optional<RZHotelTableViewCounter> hotelTableViewCounter_;
    Subscriptions changes_;
    Subscriptions lifecycleTracking_; // while the screen is visible
};
