/*
 * Declares the object behind the results table and the delegate that its owner implements. The
 * data source receives swipe actions from the cells and passes them to the delegate, which also
 * hears of taps and of changes in the visible rows. Two maps, built by reloadData(), answer for
 * positions: one numbers the relevant properties, the other finds their rows. Both describe the
 * last reload, so lookups can be out of date between a change of the results and the next one.
 */
#pragma once

#include "Core/Stores/Results/HotelResults.h"
#include "UI/DataSources/OCLazyDataSource.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"
#include "iPhoneUI/ViewControllers/Results/Banners/YellowLowAvailabilityView.h"
#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/RZScrollIndicatorController.h"

#include <map>

class HotelResultsTableDataSource;

// Also receives the swipe actions.
class HotelResultsTableDelegate : public HotelCellSwipeDelegate
{
public:
    // Not called for a tap on a swiped row, which only closes it.
    virtual void didSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    // Other rows have become visible.
    virtual void didScrollTableView(HotelResultsTableDataSource &) {}
    virtual void showLumaroIntroduction() {}
};

// Fills the tablet's results list and shows the scroll position on it. The owner calls reloadData() when the results
// change.
class HotelResultsTableDataSource : public Object,
                                    public HotelCellSwipeDelegate,
                                    public UIScrollViewDelegate,
                                    public YellowLowAvailabilityViewDelegate,
                                    public RZScrollIndicatorControllerDataSource
{
public:
    HotelResultsTableDataSource(const std::shared_ptr<UITableView> &table,
                                Weak<MoreSectionControllerDelegate> adjustments);

    // Held weakly and checked before each call, so the list also works without one.
    void setDelegate(Weak<HotelResultsTableDelegate> delegate) { delegate_ = std::move(delegate); }
    void reloadData();

    // Null for other rows.
    std::shared_ptr<Hotel> hotelForIndexPath(const IndexPath &path) const;
    // Empty for a property without a row at the last reload. For one picked outside the results,
    // it is the extra row.
    std::optional<IndexPath> indexPathForHotel(const Hotel &hotel) const;

    // Highlights a property that was picked on the map and scrolls to it. One that isn't among the relevant properties
    // is shown above them. Null clears the selection.
    void selectHotel(const std::shared_ptr<Hotel> &hotel);
    const std::shared_ptr<Hotel> &selectedHotel() const { return selectedHotel_; }
    // Null, or the same object as selectedHotel().
    const std::shared_ptr<Hotel> &extraHotel() const { return extraHotel_; }
    // Leaves the selection as it is and doesn't call reloadData() itself.
    void removeHotel(const Hotel &hotel);

private:
    using CellFactory = std::shared_ptr<OCLazyTableViewCellFactory>;

    OCLazyDataSourceItems extraSection();
    OCLazyDataSourceItems noMatchSection() const;
    std::vector<OCLazyDataSourceItems> primarySections();
    OCLazyDataSourceItems primarySection(const Hotels &hotels);
    OCLazyDataSourceItems aspiringMemberSection();
    OCLazyDataSourceItems extendedSection();
    OCLazyDataSourceItems loadingSection() const;
    OCLazyDataSourceItems moreSection() const;
    CellFactory cardFactory();
    void calculateMappings();
    int numberOf(const Hotel &hotel) const;
    void didSelectHotelCell(const SwipeableHotelCell &cell, const std::shared_ptr<Hotel> &hotel);
    void visibleCellsDidChange();

    void actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) override;
    void actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) override;
    void actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) override;
    void swipeableCellDidChangeIsSwiped(SwipeableHotelCell &cell, bool isSwiped) override;
    // Scrolling updates only the indicator; the delegate is told when rows are displayed.
    void scrollViewDidScroll(UIScrollView &) override { scrollIndicator_->update(true); }
    void dismissedYellowLowAvailabilityView(YellowLowAvailabilityView &) override { reloadData(); }
    int denominatorForScrollIndicator() const override;
    int numeratorForScrollIndicator(const IndexPath &path) const override;

    const std::shared_ptr<UITableView> resultsTable_;
    const MoreSectionController moreSectionController_;
    const std::shared_ptr<OCLazyDataSourceBridge> bridge_;
    const std::shared_ptr<RZScrollIndicatorController> scrollIndicator_;
    // Kept for the life of the data source, since it holds whether the user has dismissed it.
    const std::shared_ptr<YellowLowAvailabilityView> lowAvailabilityHeader_;
    Weak<HotelResultsTableDelegate> delegate_;
    std::shared_ptr<Hotel> selectedHotel_, extraHotel_;
    std::map<qint64, int> numbers_; // of the relevant properties from 1, by ID
    // By ID, from the last reloadData(). Includes the extra property.
    std::map<qint64, IndexPath> indexPaths_;
};
