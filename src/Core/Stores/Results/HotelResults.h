#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/Results/Filters/FilterTracking.h"
#include "Core/Stores/Results/Filters/HotelFilters.h"
#include "Core/Stores/Results/HotelDownloader.h"
#include "Core/Stores/Results/HotelResultsSortOptions.h"
#include "Core/Stores/Results/MapAreaDownload.h"
#include "Core/Support/Identity/AccountSession.h"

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

    // What a new search does with the results of an earlier one, which it cancels if it is running. Results of another
    // user are always dropped at once.
    enum class Earlier {
        Complete, // adds what is missing if they are of the same search, and drops them otherwise
        Replace,  // keeps them until the first response arrives, and if none does: for a loading sheet
    };
    std::shared_ptr<HotelSearchCall> search(const std::shared_ptr<const RZSearchOptions> &options,
                                            const QString &searchTag, const RZHotelDownloadUserData &userData = {},
                                            Weak<HotelSearchCallDelegate> delegate = {},
                                            Earlier earlier = Earlier::Complete);
    // What these results are of. Their texts use this instead of the current stay, which may have changed since.
    const std::shared_ptr<const RZSearchOptions> &searchOptions() const { return searchOptions_; }
    // Whether these are the current user's results of this search. Otherwise show no price of them, and search again.
    bool areFor(const RZSearchOptions &search) const;
    bool areForPlaceOf(const RZSearchOptions &search) const;
    // The same as areFor(), with none missing except those that are still arriving.
    bool areCompleteFor(const RZSearchOptions &search) const;
    // Reserved by the user before: they come first.
    void setBookedHotelIDs(const std::vector<qint64> &ids) { bookedHotelIDs_ = ids; }
    bool isLoading() const { return downloader_ != nullptr; }
    // The error that ended the search of these results.
    const Error &error() const { return error_; }

    // Clears the results but keeps the filters.
    void clear();

    std::shared_ptr<const Location> place() const { return orEmpty(searchOptions_).destination(); }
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
    // Under filters, a sign-in prompt counts the deals of the relevant properties.
    std::vector<HotelResultsBanner> primaryBanners() const { return shownBanners(primaryBanners_); }
    std::vector<HotelResultsBanner> extendedBanners() const { return shownBanners(extendedBanners_); }

    // Each new destination starts with the most popular properties, unless another order waits for its search.
    HotelSortType sortType() const { return sortType_; }
    void setSortType(HotelSortType type);
    void setSortTypeOfNextSearch(HotelSortType type, const Location &place)
    {
        orderOfNextSearch_ = {type, place.ufiWithType()};
    }
    bool hasMatchedHotelsInPrimaryResults() const;

    // Changing a filter updates the relevant properties.
    HotelFilters &filters() { return filters_; }
    HotelLocalFilter &filterForType(HotelFilterType type) const { return filters_.filterForType(type); }
    bool isFiltered() const;
    // Properties hidden at another destination don't count.
    bool hasHiddenHotels() const;
    // All but the hidden properties and the name.
    void resetFilters() { filters_.reset(); }
    void hideHotel(const Hotel &hotel);
    // Converts the price filter to the currency in which the prices are now shown.
    void updateFiltersWithCurrencyManager(const CurrencyManager &manager);
    void eventLogCurrentFilters() const;
    // For the next search, which offers the last used filters but doesn't apply them by itself.
    void saveFilters() const;
    void loadFilters();
    QVariantMap filtersWithLastUsed() const;

    // In the latest response. SearchSummaries.h reads it.
    const HotelSearchSummary &summary() const { return summary_; }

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

private:
    int numberOfHotelsDownloaded() const override { return replacement_ ? 0 : int(hotels_.size()); }
    bool needsMoreHotels() const override { return !hasAnyResults() || numberOfHotelsDownloaded() < totalHotelsCount_; }
    void takeBatch(const HotelBatch &batch, const QString &searchTag) override;
    void downloadingFinished(const HotelSearchCall &call, const RZHotelDownloadUserData &userData,
                             const Error &error) override;

    std::vector<HotelResultsBanner> shownBanners(std::vector<HotelResultsBanner> banners) const;
    bool areOfCurrentUser() const;
    void prepareFor(const std::shared_ptr<const RZSearchOptions> &search);
    void startOver(const std::shared_ptr<const RZSearchOptions> &search);
    void forget();
    void guessTravelPurpose(const QString &purpose);
    void updateNearestLocation();
    void commit();
    void filtersDidChange();
    void applyFilters();
    void updateMapHotels();
    void post(const QString &notification, const QVariantMap &userInfo = {}) const;

    std::shared_ptr<const RZSearchOptions> searchOptions_;
    std::shared_ptr<const RZSearchOptions> replacement_; // being searched, while the results of searchOptions_ stay
    AccountSession account_ = AccountSession::current();
    bool areForLumaro_ = false; // members see other prices
    std::shared_ptr<HotelDownloader> downloader_;
    bool isComplete_ = false;
    Error error_;
    std::vector<qint64> bookedHotelIDs_;

    Hotels hotels_; // in server order
    Hotels sorted_;
    std::set<qint64> known_;
    Hotels primaryRelevant_, extendedRelevant_;
    std::vector<HotelResultsBanner> primaryBanners_, extendedBanners_;
    HotelSearchSummary summary_;
    int totalHotelsCount_ = -1;
    std::shared_ptr<const Location> nearestLocation_;

    HotelSortType sortType_ = HotelSortType::Popularity;
    struct WaitingOrder
    {
        HotelSortType type;
        UfiWithType place;
    };
    std::optional<WaitingOrder> orderOfNextSearch_;
    HotelFilters filters_{[this] { filtersDidChange(); }};
    FilterTracking filterTracking_;

    MapAreaDownload mapArea_{[this] { updateMapHotels(); }};
    Hotels mapHotels_;
    bool isLoadingMapHotels_ = false;
};
