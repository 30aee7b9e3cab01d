/*
 * Declares the tablet's property page and the delegate it reports to. The page is the table's
 * delegate, receives the updates of its data sources and is the screen on which the sections act;
 * the rows themselves come from the root data source. A load is announced by
 * hotelViewControllerWillLoadContent() and closed by hotelViewControllerDidLoadContent(), unless
 * another reload cuts in.
 */
#pragma once

#include "Core/DataModel/Search/PricedStay.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPadUI/Property/DataSources/RZHotelRootDataSource.h"

class HotelPagePopovers;
class NSLayoutConstraint;
class RZHotelDescriptionReviewsDataSource;
class RZHotelFacilitiesPoliciesDataSource;
class RZHotelRoomsDataSource;
class RZReservationFlowTrackingContext;

// Hears about loads and takes over what the page doesn't do itself, such as changing the dates.
// The page holds it weakly and doesn't keep it alive.
class RZHotelViewControllerDelegate
{
public:
    virtual ~RZHotelViewControllerDelegate() = default;
    // Sent at the end of reloadContent(), when the old content is gone. It can come twice in a row
    // if a load is started again before it ends.
    virtual void hotelViewControllerWillLoadContent() = 0;
    // All sections have finished. The error is the first one of the load.
    virtual void hotelViewControllerDidLoadContent(const Error &error) = 0;
    // Also sent when the user proceeds from a room's page, before the form opens.
    virtual void hotelViewControllerDidChangeResvana() = 0;
    // Reserves the selected rooms, after the usual checks.
    virtual void actionBook() = 0;
    virtual void actionChangeCheckInDate(const std::shared_ptr<UIView> &source) = 0;
    virtual void actionChangeCheckOutDate(const std::shared_ptr<UIView> &source) = 0;
};

// Posted when all sections have loaded without an error.
inline const QString RZHotelViewControllerEventFinishedLoading =
    QStringLiteral("RZHotelViewControllerEventFinishedLoading");

// The tablet's property page: a table whose sections load their own content. A skeleton covers all but the header until
// they have finished.
class RZHotelViewController : public UIViewController,
                              public RZHotelDataSourceViewController,
                              public RZDataSourceDelegate,
                              public RZHotelDataSourceDelegate,
                              public UITableViewDelegate
{
public:
    RZHotelViewController(std::shared_ptr<Hotel> hotel, std::shared_ptr<Resvana> resvana,
                          Weak<RZHotelViewControllerDelegate> delegate);

    // Refers to the pointer inside the context, which setHotel() replaces. Copy it to keep a hotel
    // beyond that.
    const std::shared_ptr<Hotel> &hotel() const { return context_->hotel; }
    const std::shared_ptr<Resvana> &resvana() const { return context_->resvana; }
    RZReservationFlowTrackingContext &reservationFlowTrackingContext() const { return *trackingContext_; }
    // The same object is ignored; a different one is loaded even if it stands for the same
    // property. Drops a waiting follow-up.
    void setHotel(const std::shared_ptr<Hotel> &hotel);
    // Drops the content and loads it again. Calls in one turn of the run loop result in one load.
    void reloadContent();
    bool isPlaceholderVisible() const { return placeholderVisible_; }
    // Waits until the page has appeared and its load has ended. A later call replaces a waiting one.
    void perform(const HotelFollowUp &followUp);
    void openReviews(const HotelReviewSelection &selection) { perform({HotelFollowUp::Kind::Reviews, selection}); }

    UIViewController &screen() override { return *this; }
    void presentPopoverWithContext(const std::shared_ptr<RZPopoverPresentationContext> &context) override;
    bool checkInternetConnection(bool isSilent) override;
    // Null stands for the first row of the rooms. The completion may be empty, and is also called
    // if no scroll is needed.
    void scrollToRoom(const RZRoomBlock *room, bool animated, std::function<void()> completion) override;
    void scrollToFacilitiesSection() override;
    void actionChangeCheckInDate(const std::shared_ptr<UIView> &source) override;
    void actionChangeCheckOutDate(const std::shared_ptr<UIView> &source) override;
    // Opens the form directly and makes no checks of its own.
    void confirmActionBook() override;
    void bookRecommended() override;
    void roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &room) override;

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;

private:
    void addSections();
    void checkStay();
    void setPlaceholderVisible(bool visible);
    void placePlaceholder();
    bool showsRooms() const;
    void recordVisit();
    // Does nothing while the page is hidden or loading, so it can be called whenever one of these
    // may have changed.
    void performPendingDeeplinkAction();

    void dataSourceDidReloadData(RZDataSource &) override { tableView_->reloadData(); }
    void dataSourceDidInsertItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths) override;
    void dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths) override;
    void dataSourceDidRefreshSections(RZDataSource &, const std::vector<int> &sections) override;
    void dataSourceDidLoadContentWithError(RZDataSource &, const Error &error) override;
    UITableView *tableViewForDataSource(RZDataSource &) override { return tableView_.get(); }
    // The block runs at once, with the page as its argument.
    void dataSourcePerformBlock(RZDataSource &, const std::function<void(Object &)> &block) override { block(*this); }
    void hotelDataSourceDidChangeHotel(RZDataSource &sender) override { root_->didUpdateHotel(sender); }
    void hotelDataSourceDidChangeResvana() override { delegate_->hotelViewControllerDidChangeResvana(); }

    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;

    const Weak<RZHotelViewControllerDelegate> delegate_;
    // Shared with the sections. The pointer is fixed, so a new hotel is put into the existing
    // context.
    const std::shared_ptr<HotelPageContext> context_;
    // Goes to the rooms section and on to the reservation form, so both work with the same record
    // of selected rooms.
    const std::shared_ptr<RZReservationFlowTrackingContext> trackingContext_;
    const std::shared_ptr<RZHotelRootDataSource> root_ = std::make_shared<RZHotelRootDataSource>();
    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    const std::shared_ptr<UIView> skeletonView_;
    // Must stay below root_ and tableView_: members are built in the order of their declaration,
    // and this one is given both.
    const std::shared_ptr<HotelPagePopovers> popovers_;
    std::shared_ptr<RZHotelDescriptionReviewsDataSource> descriptionReviewsDataSource_;
    std::shared_ptr<RZHotelRoomsDataSource> roomsDataSource_;
    std::shared_ptr<RZHotelFacilitiesPoliciesDataSource> facilitiesPoliciesDataSource_;
    std::shared_ptr<NSLayoutConstraint> placeholderTop_;
    HotelFollowUp pendingFollowUp_;
    // Cleared when a load starts and when it is handed to the delegate.
    Error firstError_;
    double tableWidth_ = 0; // for which the rows were measured
    // True from the start, so that follow-ups and scrolls wait even before the view has loaded.
    bool placeholderVisible_ = true;
    // Set when a reload starts with the rooms on screen, or by scrollToRoom() during a load.
    bool returnsToRooms_ = false; // after the load
    PricedStay loadedStay_;
    // Declared last and so destroyed first, before the members that the callbacks use.
    Subscription profileChanges_, dayChanges_, retention_;
};
