#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Recents/RecentHotels.h"

#include <deque>

// The viewed properties of one city, with the search that they are priced for.
struct RecentlyViewedSection
{
    std::shared_ptr<const RZSearchOptions> searchOptions;
    RecentHotels hotels;
};
using RecentlyViewedSections = std::vector<RecentlyViewedSection>;

// Keeps the order of the properties. A city that wasn't searched recently gets the current dates and guests.
RecentlyViewedSections organizeHotelsBySearchOptions(const RecentHotels &hotels, const RZSearchOptions &current);
// Identifies a destination, by its name if it has no ID of its own.
QString representationForLocation(const Location &place);

class RZRecentlyViewModelDatasourceProtocol
{
public:
    virtual ~RZRecentlyViewModelDatasourceProtocol() = default;
    virtual void modelDatasourceReloadDataAtSection(int section) = 0;
    virtual void modelDatasourceHandleError(const Error &error) = 0;
};

// The recently viewed properties by city. Prices are loaded one section after another, from the top. Main thread only.
class RZRecentlyViewModelDatasource
{
public:
    struct Row
    {
        std::shared_ptr<Hotel> hotel;
        bool isUpdated = false; // its availability is that for the section's search
    };

    // The delegate owns this object.
    explicit RZRecentlyViewModelDatasource(RZRecentlyViewModelDatasourceProtocol &delegate) : delegate_(delegate) {}

    void updateModelDatasource(const RecentHotels &hotels, const RZSearchOptions &currentSearchOptions);
    const RecentlyViewedSections &sections() const { return sections_; }
    std::optional<int> indexOfSearchOptions(const RZSearchOptions &search) const;
    int totalHotels() const;
    Row rowAt(int section, int row) const;
    // Also removes a section that becomes empty.
    void removeHotelAt(int section, int row);

private:
    struct Availability
    {
        std::shared_ptr<Hotel> hotel;
        std::shared_ptr<const RZSearchOptions> searchOptions;
    };

    void loadNextSection();
    void updateHotels(const RecentlyViewedSection &section, const HotelsByID &results);

    RZRecentlyViewModelDatasourceProtocol &delegate_;
    RecentlyViewedSections sections_;
    std::deque<RecentlyViewedSection> sectionsToLoad_;
    std::map<qint64, Availability> hotelsCache_;
    AvailabilityHotelDownloader downloader_;
};
