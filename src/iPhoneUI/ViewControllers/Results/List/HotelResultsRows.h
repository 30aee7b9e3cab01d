#pragma once

#include "UI/DataSources/OCLazyDataSource.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"
#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/RZScrollIndicatorController.h"

class Hotel;
class HotelsTable;
struct HotelResultsBanner;

// Receives row events.
class HotelResultsRowsDelegate : public HotelCellSwipeDelegate
{
public:
    virtual void hotelCellSelectedAction(const std::shared_ptr<Hotel> &hotel) = 0;
    // 1-based, counting only property rows.
    virtual void hotelWillBeShown(int number) = 0;
    virtual void presentLoginDialog() = 0;
    virtual void showLumaroIntroduction() = 0;
    virtual void searchAgain() = 0;
};

// Builds the results table: properties with banners between them, plus the loading, empty, error and "find more" rows.
class HotelResultsRows : public Object, public RZScrollIndicatorControllerDataSource
{
public:
    HotelResultsRows(const std::shared_ptr<HotelsTable> &table, Weak<MoreSectionControllerDelegate> adjustments,
                     Weak<HotelResultsRowsDelegate> delegate);

    void setScrollViewDelegate(Weak<UIScrollViewDelegate> delegate);
    // With `keepsScrollPosition`, visible rows stay in place when rows are inserted above, unless the results are
    // entirely different.
    void regenerateTableData(bool keepsScrollPosition);

    int denominatorForScrollIndicator() const override;
    int numeratorForScrollIndicator(const IndexPath &path) const override;

private:
    using CellFactory = std::shared_ptr<OCLazyTableViewCellFactory>;
    struct Landmark
    {
        qint64 hotelID;
        double top;
    };

    OCLazyDataSourceItems overFilterBanner() const;
    OCLazyDataSourceItems lumaroBanner() const;
    OCLazyDataSourceItems messages() const;
    OCLazyDataSourceItems sortByMatchedPreferences();
    OCLazyDataSourceItems primaryHotelsAndBanners() const;
    OCLazyDataSourceItems extendedHotelsAndBanners() const;
    OCLazyDataSourceItems withBanners(OCLazyDataSourceItems hotels,
                                      const std::vector<HotelResultsBanner> &candidates) const;
    OCLazyDataSourceItems trailingMargin() const;
    OCLazyDataSourceItems loading() const;
    OCLazyDataSourceItems missingHotels() const;
    OCLazyDataSourceItems moreSection() const;
    CellFactory hotelCellFactory() const;
    CellFactory errorCellFactory(const QString &icon) const;

    std::shared_ptr<Hotel> hotelAtIndexPath(const IndexPath &path) const;
    double topOfRow(const IndexPath &path) const; // relative to the top of the visible area
    std::vector<Landmark> landmarks() const;
    bool returnTo(const std::vector<Landmark> &landmarks);
    const std::vector<IndexPath> &hotelPaths() const; // from top to bottom

    const std::shared_ptr<HotelsTable> table_;
    const Weak<HotelResultsRowsDelegate> delegate_;
    const MoreSectionController moreSectionController_;
    const std::shared_ptr<OCLazyDataSourceBridge> lazyDataSourceBridge_;
    const std::shared_ptr<OCLazyDataSource> lazyDataSource_;
    mutable std::optional<std::vector<IndexPath>> hotelPaths_;
    bool hideSortByMatchedPreferences_ = false;
};
