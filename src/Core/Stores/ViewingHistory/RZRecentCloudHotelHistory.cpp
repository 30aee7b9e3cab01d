/*
 * Keeps viewing records and searches as property list files, in one folder per place with one file
 * per property. The search of a place lies beside its folder, with the suffix ".info", so listing
 * the folder yields property records only. Writes, listing and removal go through one serial queue
 * and so happen in the order requested, while single records and searches are read directly on the
 * calling thread.
 */
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

#include <QDir>

namespace {

const DispatchQueue &writing()
{
    static const DispatchQueue queue("RZRecentCloudHotelHistory");
    return queue;
}

QString historyFolder()
{
    return AppFolders::caches() + "/RZRecentCloudHotelHistory";
}

QString pathOf(const UfiWithType &place)
{
    return QString("%1/%2-%3").arg(historyFolder()).arg(place.ufi).arg(int(place.type));
}

QString searchPathOf(const UfiWithType &place)
{
    return pathOf(place) + ".info";
}

QString pathOf(const UfiWithType &city, qint64 hotel)
{
    return pathOf(city) + '/' + QString::number(hotel);
}

// Makes the parent folder first, since it doesn't exist for a new place or after
// removeAllCaches().
bool write(const QString &path, const QVariantMap &saved)
{
    return AppFolders::make(QFileInfo(path).path()) && !PropertyList::writeFile(path, saved);
}

} // namespace

void RZRecentCloudHotelHistory::saveHistoryForHotel(const Hotel &hotel, const RZSearchOptions *search,
                                                    std::function<void()> completion)
{
    const std::function<void()> finish = completion ? std::move(completion) : [] {};
    // Nothing is stored without a positive ID, but the completion still runs, here at once on the
    // calling thread.
    if (hotel.hotel_id <= 0) {
        finish();
        return;
    }
    const auto place = city(hotel);
    // A copy, because the block below outlives this call and changes the destination.
    const auto options = search ? std::make_shared<RZSearchOptions>(*search) : nullptr;
    // A negative amount is stored as 0, which stands for no price.
    const RZRecentHotelHistory history{hotel.hotel_id, Calendar::now(), std::max(0.0, minPriceAmount(hotel)), options};
    // The dictionary is made now, on the calling thread. The record shares its search object with
    // options, so making it after setDestination() would store the city instead of the destination
    // that was searched for.
    writing().async([=, saved = history.toDictionary()] {
        write(pathOf(place->ufiWithType(), history.hotelID), saved);
        // Checked on the queue, after earlier saves have finished, so of two properties saved in
        // quick succession for a new city only the first writes its search.
        if (options && !restoreSearchOptionForLocation(place->ufiWithType())) {
            options->setDestination(place);
            write(searchPathOf(place->ufiWithType()), options->toDictionary());
        }
        finish();
    });
}

void RZRecentCloudHotelHistory::saveSearchOption(const RZSearchOptions &search,
                                                 std::function<void(bool isSaved)> completion)
{
    // Captures values, as the search may be gone when the block runs. Unlike
    // saveHistoryForHotel(), this replaces a search that is already there.
    writing().async([place = search.destinationUfi(), saved = search.toDictionary(), completion] {
        const bool isSaved = write(searchPathOf(place), saved);
        if (completion)
            completion(isSaved);
    });
}

std::shared_ptr<const RZSearchOptions>
RZRecentCloudHotelHistory::restoreSearchOptionForLocation(const UfiWithType &place)
{
    // Doesn't wait for the queue, so a save that is still pending isn't seen.
    // saveHistoryForHotel() also calls this from the queue itself.
    const QVariantMap saved = PropertyList::readFile(searchPathOf(place)).toMap();
    return saved.isEmpty() ? nullptr : std::make_shared<RZSearchOptions>(saved);
}

std::optional<RZRecentHotelHistory> RZRecentCloudHotelHistory::hotelHistoryForHotel(const Hotel &hotel)
{
    const QString path = pathOf(city(hotel)->ufiWithType(), hotel.hotel_id);
    return RZRecentHotelHistory::withDictionary(PropertyList::readFile(path).toMap());
}

void RZRecentCloudHotelHistory::hotelsHistoryInLocation(
    const UfiWithType &place, DispatchQueue queue,
    std::function<void(const std::vector<RZRecentHotelHistory> &)> completion)
{
    // Reading on the queue includes the saves requested before. A place without a folder gives an
    // empty list, and files without a usable dictionary are skipped.
    writing().async([=] {
        std::vector<RZRecentHotelHistory> histories;
        for (const QFileInfo &file : QDir(pathOf(place)).entryInfoList(QDir::Files)) {
            const QVariantMap saved = PropertyList::readFile(file.filePath()).toMap();
            if (const auto history = RZRecentHotelHistory::withDictionary(saved))
                histories.push_back(*history);
        }
        queue.async([=] { completion(histories); });
    });
}

void RZRecentCloudHotelHistory::removeAllCaches()
{
    // Queued like the writes: saves requested earlier are deleted, later ones survive.
    writing().async([] { QDir(historyFolder()).removeRecursively(); });
}
