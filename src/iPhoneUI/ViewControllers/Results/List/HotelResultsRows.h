#pragma once

#include "UI/DataSources/OCLazyDataSource.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"
#include "iPhoneUI/ViewControllers/Results/List/RZScrollIndicatorController.h"

class Hotel;
class HotelsTable;
struct HotelResultsBanner;

// Hears what is done with the rows.
class HotelResultsRowsDelegate
{
public:
    virtual ~HotelResultsRowsDelegate() = default;
    virtual void hotelCellSelectedAction(const std::shared_ptr<Hotel> &hotel) = 0;
    // Counted from 1, without the rows between the properties.
    virtual void hotelWillBeShown(int number) = 0;
    virtual void presentLoginDialog() = 0;
    virtual void searchAgain() = 0;
};

// The results as rows of a table: the properties with banners between them, and around them what the search still does,
// why there is nothing, and where one could look for more.
class HotelResultsRows : public Object, public RZScrollIndicatorControllerDataSource
{
public:
    HotelResultsRows(const std::shared_ptr<HotelsTable> &table, Weak<MoreSectionControllerDelegate> adjustments,
                     Weak<HotelResultsRowsDelegate> delegate);

    void setScrollViewDelegate(Weak<UIScrollViewDelegate> delegate);
    // Those in sight then stay where they are, whatever comes above them, unless these are others altogether.
    void regenerateTableData(bool keepsPlace);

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
    double topOfRow(const IndexPath &path) const; // from the top of what is seen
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
