/*
 * Keeps the destinations a user chose, stored oldest first and presented newest first. The stored
 * list is the source of truth; the translated entries are a cache, built on demand and dropped
 * when the list or the language changes. Saving and removing share one path, which ends in
 * change(), where the list is written to disk and observers are told. Histories from several
 * sources can be merged, with deleters that reach each source.
 */
#include "Core/Stores/Destinations/RZLocationHistory.h"

#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Foundation/Weak.h"

#include <ranges>

namespace {

const QString storedDestinations = QStringLiteral("stored_destinations");

// Earlier versions kept the destination alone.
std::shared_ptr<const Location> destinationIn(const QVariant &element)
{
    // A map without "loc" is itself the location, so it serves as the default value.
    const QVariantMap values = element.toMap();
    return locationFromDictionary(values.value("loc", values));
}

QDateTime dateIn(const QVariant &element)
{
    return element.toMap().value("created").toDateTime();
}

// Addresses and map points have no unique ID.
bool isSameDestination(const Location &a, const Location &b)
{
    const bool isNamed = a.ID() != Location::pointOnMap && a.ID() != Location::geocodedAddress;
    return a.ufiWithType() == b.ufiWithType()
        && (isNamed || (a.string() == b.string() && a.substring() == b.substring()));
}

// An invalid date sorts as the oldest.
bool isNewer(const QDateTime &date, const QDateTime &other)
{
    // Two invalid dates are not newer than each other, which sorting needs to treat them as equal.
    return date.isValid() && (!other.isValid() || date > other);
}

} // namespace

const std::shared_ptr<RZLocationHistory> &RZLocationHistory::instance()
{
    return singleton([] { return std::make_shared<RZLocationHistory>(); });
}

// The stored list doesn't depend on the language, so a language change drops just the translated
// entries, and the next recents() rebuilds them.
RZLocationHistory::RZLocationHistory()
    : stored_(KeyValueStorage::defaultStorage().objectForKey(storedDestinations).toList()),
      languageChanges_(ResvanaI18N::shared()->observe("instance", [this] {
          willChange("recents");
          recents_.reset();
          didChange("recents");
      }))
{
}

// The returned reference is valid until the next change of history or language, since both destroy
// the list.
const RZLocationHistory::Entries &RZLocationHistory::recents()
{
    if (!recents_) {
        recents_.emplace();
        for (const QVariant &element : stored_ | std::views::reverse) {
            // Elements that yield no location are left out here but remain stored.
            const auto location = translatedLocation(destinationIn(element));
            if (!location)
                continue;
            // The deleter removes the destination from this history by saving it with the last
            // argument false; the date is then unused.
            recents_->push_back(
                {location, dateIn(element), guarded(this, [this, location] { saveToRecents(*location, {}, false); })});
        }
    }
    return *recents_;
}

void RZLocationHistory::saveLocation(const Location &location)
{
    saveToRecents(location, Calendar::now(), true);
}

void RZLocationHistory::saveToRecents(const RZLocationHistoryEntry &entry)
{
    saveToRecents(*entry.location, entry.usageDate, true);
}

void RZLocationHistory::removeFromRecents(const RZLocationHistoryEntry &entry)
{
    saveToRecents(*entry.location, {}, false);
}

void RZLocationHistory::clearRecents()
{
    change({});
}

void RZLocationHistory::saveToRecents(const Location &location, const QDateTime &date, bool save)
{
    constexpr qsizetype most = 25;
    // The current location is ignored, both for saving and for removing.
    if (location.isCurrentLocation())
        return;
    // Dropping the earlier entry first keeps a destination from appearing twice; saving it again
    // moves it to its new date. Elements that can't be read are kept.
    QVariantList stored = filtered(stored_, [&](const QVariant &element) {
        const auto destination = destinationIn(element);
        return !destination || !isSameDestination(*destination, location);
    });
    if (save) {
        const QDateTime created = date.isValid() ? date : Calendar::now();
        // Inserts before the first newer element, which keeps the list oldest first even for an
        // older date: among days 1, 3 and 5, day 4 goes before 5. An equal date goes after the
        // existing one.
        const auto place =
            std::ranges::find_if(stored, [&](const QVariant &element) { return isNewer(dateIn(element), created); });
        stored.insert(place, QVariantMap{{"loc", location.encodeToDictionary()}, {"created", created}});
        // One insertion adds one element, so one removal restores the limit. The oldest goes,
        // which can be the new entry itself if its date precedes the other 25.
        if (stored.size() > most)
            stored.removeFirst();
    }
    change(stored);
}

void RZLocationHistory::change(const QVariantList &stored)
{
    willChange("recents");
    stored_ = stored;
    // The cache must be dropped before observers are notified, or those that call recents() would
    // get the old entries.
    recents_.reset();
    KeyValueStorage::defaultStorage().storeObject(stored_, storedDestinations);
    didChange("recents");
}

RZLocationHistory::Entries RZLocationHistory::mergeHistories(const Entries &histories, const Entries &others)
{
    Entries merged;
    // The linear search for a known destination keeps one entry for each, whichever history it
    // came from.
    const auto add = [&merged](const RZLocationHistoryEntry &entry) {
        const auto known = std::ranges::find_if(merged, [&](const RZLocationHistoryEntry &other) {
            return isSameDestination(*entry.location, *other.location);
        });
        if (known == merged.end()) {
            merged.push_back(entry);
            return;
        }
        // Both deleters are copied before the entry may be overwritten below, as that would lose
        // the older one. Deleting the merged entry then removes the destination from both
        // histories, and a third duplicate extends the chain.
        const auto deleteBoth = [first = entry.deleter, second = known->deleter] {
            if (first)
                first();
            if (second)
                second();
        };
        // The newer entry supplies location and date. On equal dates the one added first stays, so
        // the first argument wins.
        if (isNewer(entry.usageDate, known->usageDate))
            *known = entry;
        known->deleter = deleteBoth;
    };
    std::ranges::for_each(histories, add);
    std::ranges::for_each(others, add);
    // Newest first, with undated entries at the end; entries of equal date keep the order in which
    // they were added.
    std::ranges::stable_sort(merged, isNewer, &RZLocationHistoryEntry::usageDate);
    return merged;
}

const Fields &RZLocationHistory::fields() const
{
    // Adds "recents" to the fields of the base class under the same name that willChange() and
    // didChange() use.
    static const Fields table = Object::fields().with({observable("recents")});
    return table;
}
