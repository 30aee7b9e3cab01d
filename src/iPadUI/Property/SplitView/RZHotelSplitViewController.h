#pragma once

#include "Core/Networking/HotelCalls/AvailabilityHotelDownloader.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Tabs/RZHotelTabsViewController.h"

class BlueNotificationView;
class HotelSplitView;
class NoInternetView;
class Resvana;
class RZHotelContainerViewController;
class SmallHotelResultsList;

// The screen in which properties open on a tablet: their tabs above the selected property's page and the results.
class RZHotelSplitViewController : public IPadViewController, public RZHotelTabsViewControllerDelegate
{
public:
    // `isRecentHotel`: the property doesn't come from the search results, which are then neither shown nor reloaded.
    // `hasMenuButtons`: false above a popover, where a change of user wouldn't close what the menu opens.
    RZHotelSplitViewController(std::shared_ptr<Resvana> resvana, bool isRecentHotel, bool hasMenuButtons = true);

    const std::shared_ptr<Resvana> &resvana() const { return resvana_; }
    // Both open the property in its own tab.
    void setHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason);
    void loadHotelWithId(qint64 id);
    // Waits for the property to load.
    void perform(const HotelFollowUp &followUp);
    // Scrolls to the offer, or to the start of the rooms if it is null.
    void scrollToRoom(const RZRoomBlock *room);

    // Both load the page again, without the cached responses.
    void reloadHotels() override;
    void reloadPrices() override { reloadHotels(); }
    // Restores the dates with which the screen was opened.
    void resetDates() override;

    void viewDidLoad() override;
    void viewWillLayoutSubviews() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override;
    bool accessibilityPerformEscape() override;
    void willDismissModelViewController(IPadModelViewController &sheet) override;

private:
    using Dates = std::pair<QDate, QDate>;
    using HotelHandler = std::function<void(const std::shared_ptr<Hotel> &)>;

    bool hasMenuButtons() const override { return hasMenuButtons_; }
    Dates currentDates() const;
    void restoreDates(const Dates &dates);
    void announceDatesChange();
    void doneWithDatesChange();
    void leavePastNight();
    void loadForNewDates(const std::function<void()> &abandoned);
    void download(qint64 id, const HotelHandler &loaded, const std::function<void()> &abandoned);
    void setDownloading(bool isDownloading);
    void showHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason);
    void makeContainer();
    void updateListButton();
    void countVisitors();

    void hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel) override;
    void hotelTabsViewControllerRemovedHotel(bool wasSelected) override;

    const std::shared_ptr<Resvana> resvana_;
    const bool isRecentHotel_, hasMenuButtons_;
    const Dates openingDates_;
    Dates pageDates_; // for which the page has its prices
    const std::shared_ptr<RZHotelTabsViewController> tabs_;
    const std::shared_ptr<UIView> hotelContainerView_, skeletonView_;
    std::shared_ptr<SmallHotelResultsList> results_; // null for a recent property
    std::shared_ptr<HotelSplitView> splitView_;
    std::shared_ptr<RZHotelContainerViewController> container_; // null until there is a property
    std::shared_ptr<Hotel> hotel_;
    const std::shared_ptr<NoInternetView> offlineBanner_;
    const std::shared_ptr<BlueNotificationView> visitorsBanner_;
    HotelFollowUp pendingFollowUp_;
    AvailabilityHotelDownloader downloader_;
    RequestHandle visitorsRequest_;
    Subscription connectionChanges_, userChange_, nightChanges_, nextNightCheck_, pageLoads_;
};
