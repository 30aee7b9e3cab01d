#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/Results/Filters/HotelFilters.h"
#include "Core/Stores/Results/HotelDownloader.h"
#include "Core/Stores/Results/HotelResultsSortOptions.h"
#include "Core/Stores/Results/MapAreaDownload.h"
#include "Platform/MapView/MKMapType.h"

// Posted by the results.
inline const QString RZHotelResultsDidStartLoadingNotification =
    QStringLiteral("RZHotelResultsDidStartLoadingNotification");
inline const QString HotelResultsDidChangeRelevantNotification = QStringLiteral("didChangeRelevant");
inline const QString HotelResultsDidFinishParsingNotification = QStringLiteral("didFinishParsing");
inline const QString HotelSortTypeChangedNotification = QStringLiteral("HotelSortTypeChangedNotification");

class CurrencyManager;

using Hotels = std::vector<std::shared_ptr<Hotel>>;

// The results of the latest search, shared by all screens: properties in and near the destination, filtered and sorted.
// Main thread only.
class HotelResults : public Object, public HotelDownloaderParent
{
public:
    static HotelResults &instance();
    ~HotelResults() override;
    const Fields &fields() const override;

    // A new search cancels a running one. Earlier results are either kept or replaced when its first response arrives.
    enum class Earlier { Stay, Replace };
    std::shared_ptr<HotelSearchCall> search(const std::shared_ptr<RZSearchOptions> &options, const QString &searchTag,
                                            const RZHotelDownloadUserData &userData = {},
                                            Weak<HotelSearchCallDelegate> delegate = {},
                                            Earlier earlier = Earlier::Stay);
    const std::shared_ptr<RZSearchOptions> &searchOptions() const { return searchOptions_; }
    // Reserved by the user before: they come first.
    void setBookedHotelIDs(const std::vector<qint64> &ids) { bookedHotelIDs_ = ids; }
    bool isLoading() const { return downloader_ != nullptr; }
    // The error that ended the latest search.
    const Error &error() const { return error_; }

    // Clears the results but keeps the filters.
    void clear();

    // The destination of these results. A running search may be for another one.
    const std::shared_ptr<const Location> &place() const { return place_; }
    // The server's total for the search; -1 until the first response.
    int totalHotelsCount() const { return totalHotelsCount_; }
    bool hasAnyResults() const { return totalHotelsCount_ >= 0; }
    // The total after filtering; -1 while unknown.
    int relevantHotelsCount() const;
    const Hotels &primaryRelevant() const { return primaryRelevant_; }
    const Hotels &extendedRelevant() const { return extendedRelevant_; }
    Hotels allRelevant() const;
    const Hotels &unfiltered() const { return hotels_; }
    std::shared_ptr<Hotel> hotelForID(qint64 id) const;
    // The position in allRelevant().
    std::optional<size_t> indexOfHotel(const Hotel &hotel) const;
    const std::vector<HotelResultsBanner> &primaryBanners() const { return primaryBanners_; }
    const std::vector<HotelResultsBanner> &extendedBanners() const { return extendedBanners_; }

    HotelSortType sortType() const { return sortType_; }
    void setSortType(HotelSortType type);
    bool hasMatchedHotelsInPrimaryResults() const;

    // Changing a filter updates the relevant properties.
    HotelFilters &filters() { return filters_; }
    HotelLocalFilter &filterForType(HotelFilterType type) const { return filters_.filterForType(type); }
    bool isFiltered() const { return !filters_.active().empty(); }
    void resetFilters() { filters_.reset(); }
    void hideHotel(const Hotel &hotel);
    // Converts the price filter to the currency in which the prices are now shown.
    void updateFiltersWithCurrencyManager(const CurrencyManager &manager);
    void eventLogCurrentFilters() const;
    // For the next search.
    void saveFilters() const;
    void loadFilters();

    bool lowAvailabilityInResults() const { return latest_.lowAvailability; }
    double availablePercentage() const { return latest_.availablePercentage; }
    double unavailablePercentage() const { return latest_.unavailablePercentage; }
    const QList<QVariantMap> &roomBreakdown() const { return latest_.roomBreakdown; }
    // Business travellers see their company's budget.
    bool providesBudgetsUI() const { return !latest_.budgets.isEmpty(); }
    std::optional<RZBudget> budgetNamed(const QString &name) const;

    // Of the properties; empty when there are none.
    CurrencyCode hotelCurrency() const;
    CLLocationCoordinate2D centerCoord() const;
    double hotelsRadius() const; // from the place that was searched to the property furthest away, in kilometres
    std::vector<std::shared_ptr<const City>> cities() const;
    // An alternative destination nearby, or null.
    const std::shared_ptr<const Location> &nearestLocation() const { return nearestLocation_; }

    // The properties in the map's region, other than the relevant ones. Both getters are observable.
    const Hotels &mapHotels() const { return mapHotels_; }
    bool isLoadingMapHotels() const { return isLoadingMapHotels_; }
    const MKCoordinateRegion &mapRegion() const { return mapArea_.region(); }
    void setMapRegion(const MKCoordinateRegion &region) { mapArea_.setRegion(region); }
    void setMapIsVisible(bool isVisible) { mapArea_.setMapIsVisible(isVisible); }
    // The map type that the user chose last.
    MKMapType storedMapType() const;
    void setStoredMapType(MKMapType type);

private:
    int numberOfHotelsDownloaded() const override { return replacesEarlier_ ? 0 : int(hotels_.size()); }
    bool needsMoreHotels() const override { return !hasAnyResults() || numberOfHotelsDownloaded() < totalHotelsCount_; }
    void takeBatch(const HotelBatch &batch, const QString &searchTag) override;
    void downloadingFinished(const HotelSearchCall &call, const RZHotelDownloadUserData &userData,
                             const Error &error) override;

    void forget();
    void guessTravelPurpose(const QString &purpose);
    void updateNearestLocation();
    void commit();
    void applyFilters();
    void updateMapHotels();
    void post(const QString &notification, const QVariantMap &userInfo = {}) const;

    std::shared_ptr<RZSearchOptions> searchOptions_;
    std::shared_ptr<HotelDownloader> downloader_;
    Error error_;
    std::vector<qint64> bookedHotelIDs_;

    Hotels hotels_; // in server order
    Hotels sorted_;
    std::set<qint64> known_;
    Hotels primaryRelevant_, extendedRelevant_;
    std::vector<HotelResultsBanner> primaryBanners_, extendedBanners_;
    std::shared_ptr<const Location> place_;
    HotelBatch latest_; // without its properties
    bool replacesEarlier_ = false;
    int totalHotelsCount_ = -1;
    std::shared_ptr<const Location> nearestLocation_;

    HotelSortType sortType_ = HotelSortType::Popularity;
    HotelFilters filters_{[this] { applyFilters(); }};

    MapAreaDownload mapArea_{[this] { updateMapHotels(); }};
    Hotels mapHotels_;
    bool isLoadingMapHotels_ = false;
};
