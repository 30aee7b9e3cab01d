/*
 * Groups viewed properties into one section per city, pairs each section with a search and prices
 * the sections one by one from a queue of copies. Results go into a cache keyed by property and
 * marked with the search they were loaded for, and rowAt() uses a cached property only if that
 * search equals the section's. The shown sections may change during a load, because updateHotels()
 * looks its section up again before it tells the delegate.
 */
#include "Core/Recents/RZRecentlyViewModelDatasource.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"

namespace {

QString destinationKey(const RZSearchOptions &search)
{
    return representationForLocation(orEmpty(search.destination()));
}

std::shared_ptr<const RZSearchOptions> searchForCity(const std::shared_ptr<const Location> &place,
                                                     const RecentSearchesCloud::Searches &recent,
                                                     const RZSearchOptions &current)
{
    // The first recent search for the same destination wins, and brings its own dates and guests.
    const auto found = std::ranges::find(recent, representationForLocation(*place),
                                         [](const auto &search) { return destinationKey(*search); });
    if (found != recent.end())
        return *found;
    // Changes a copy, so the caller's current search keeps its destination.
    auto moved = std::make_shared<RZSearchOptions>(current);
    moved->setDestination(place);
    return moved;
}

} // namespace

QString representationForLocation(const Location &place)
{
    const QString key = QString("%1-%2").arg(place.ID()).arg(int(place.locationType()));
    // Different places can carry either of these IDs, so the name is added to tell them apart. An
    // ordinary place with ID 12 and type 3 gives "12-3".
    const bool sharesID = place.ID() == Location::pointOnMap || place.ID() == Location::geocodedAddress;
    return sharesID ? key + '-' + place.string() : key;
}

RecentlyViewedSections organizeHotelsBySearchOptions(const RecentHotels &hotels, const RZSearchOptions &current)
{
    const auto recent = RecentSearchesCloud::instance()->searches();
    RecentlyViewedSections sections;
    std::map<QString, size_t> sectionByCity;
    for (const auto &hotel : hotels) {
        const auto place = city(*hotel);
        // Stores the index of the section about to be added, or finds the existing one. Properties
        // in cities A, B, A give section A with two properties, then B with one. An index stays
        // valid when the vector grows, unlike a pointer.
        const auto [entry, isNew] = sectionByCity.try_emplace(representationForLocation(*place), sections.size());
        if (isNew)
            sections.push_back({searchForCity(place, recent, current), {}});
        sections[entry->second].hotels.push_back(hotel);
    }
    return sections;
}

void RZRecentlyViewModelDatasource::updateModelDatasource(const RecentHotels &hotels,
                                                          const RZSearchOptions &currentSearchOptions)
{
    sections_ = organizeHotelsBySearchOptions(hotels, currentSearchOptions);
    // These are copies, so removing a row from sections_ doesn't disturb the loading. Assigning
    // also discards what an earlier load left in the queue.
    sectionsToLoad_.assign(sections_.begin(), sections_.end());
    // Without this, the completion of the old download would also take sections from the new
    // queue. hotelsCache_ is kept, so rows with an unchanged search count as updated at once.
    downloader_.cancel();
    loadNextSection();
}

std::optional<int> RZRecentlyViewModelDatasource::indexOfSearchOptions(const RZSearchOptions &search) const
{
    const auto found = std::ranges::find_if(sections_, [&](const RecentlyViewedSection &section) {
        // Sections can share the dates and guests of one current search, so the destinations are
        // compared as well.
        return *section.searchOptions == search && destinationKey(*section.searchOptions) == destinationKey(search);
    });
    return found == sections_.end() ? std::nullopt : std::optional(int(found - sections_.begin()));
}

int RZRecentlyViewModelDatasource::totalHotels() const
{
    size_t total = 0;
    for (const RecentlyViewedSection &section : sections_)
        total += section.hotels.size();
    return int(total);
}

RZRecentlyViewModelDatasource::Row RZRecentlyViewModelDatasource::rowAt(int section, int row) const
{
    const auto &[search, hotels] = sections_.at(size_t(section));
    const auto &stored = hotels.at(size_t(row));
    const auto cached = hotelsCache_.find(stored->hotel_id);
    // An entry loaded for another search has prices for that one, so the stored property is
    // returned until a new result replaces the entry.
    if (cached != hotelsCache_.end() && *cached->second.searchOptions == *search)
        return {cached->second.hotel, true};
    return {stored};
}

// Both indexes must be valid. When a section disappears, the later ones move up: after the last
// row of section 1 is removed, section 2 becomes 1.
void RZRecentlyViewModelDatasource::removeHotelAt(int section, int row)
{
    RecentHotels &hotels = sections_.at(size_t(section)).hotels;
    hotels.erase(hotels.begin() + row);
    if (hotels.empty())
        sections_.erase(sections_.begin() + section);
}

void RZRecentlyViewModelDatasource::loadNextSection()
{
    // Going offline ends the chain. The sections still queued wait until updateModelDatasource()
    // builds a new queue.
    if (sectionsToLoad_.empty() || !ApplicationServices::shared().online())
        return;
    const RecentlyViewedSection section = std::move(sectionsToLoad_.front());
    sectionsToLoad_.pop_front();
    const auto loaded = [this, section](const HotelsByID &results, const Error &error) {
        // Finding no properties is a normal answer: the rows are still updated and the next
        // section follows. Any other error stops the chain, so later sections stay unpriced.
        if (error && !error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
            return delegate_.modelDatasourceHandleError(error);
        updateHotels(section, results);
        loadNextSection();
    };
    loadPriceForHotels(downloader_, section.hotels, *section.searchOptions, loaded);
}

void RZRecentlyViewModelDatasource::updateHotels(const RecentlyViewedSection &section, const HotelsByID &results)
{
    for (const auto &stored : section.hotels) {
        const auto result = results.find(stored->hotel_id);
        // A copy has no price, so it shows as not available.
        const auto hotel = result != results.end() ? result->second : stored->copy();
        // The cached property takes the place of the stored one in rowAt(), so it needs the time
        // of the last view too.
        hotel->lastViewed = stored->lastViewed;
        hotelsCache_[stored->hotel_id] = {hotel, section.searchOptions};
    }
    // The section may have been removed in the meantime. Then there is nothing to reload, though
    // the cache keeps the results.
    if (const auto index = indexOfSearchOptions(*section.searchOptions))
        delegate_.modelDatasourceReloadDataAtSection(*index);
}
