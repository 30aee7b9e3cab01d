/*
 * Keeps the saved places of each city in memory and in a file of the guide's folder. Saving and
 * removing both work on a copy of the list and pass it to setOrderedSavedPlaces(), the one method
 * that changes places_ after construction. It reports the change to observers and then writes the
 * whole list on a background queue.
 */
#include "Core/Guides/Places/SavedPlaces.h"

#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

#include <algorithm>

static QString savedPlacesFile(qint64 ufi)
{
    return offlineFolderForUFI(ufi) + "/favouritePlaces";
}

std::shared_ptr<SavedPlaces> SavedPlaces::forUFI(qint64 ufi)
{
    // A reference into the map, so the assignment below also stores the new object. The map holds
    // it from then on, and the file is read only once per city.
    std::shared_ptr<SavedPlaces> &places = singleton<std::map<qint64, std::shared_ptr<SavedPlaces>>>()[ufi];
    if (!places)
        places = std::make_shared<SavedPlaces>(ufi);
    return places;
}

SavedPlaces::SavedPlaces(qint64 ufi)
    : ufi_(ufi), places_(placesFromList(PropertyList::readFile(savedPlacesFile(ufi)).toList()))
{
}

const Fields &SavedPlaces::fields() const
{
    // The name has to match the one given to change() in setOrderedSavedPlaces().
    static const Fields table = Object::fields().with({observable("savedPlaces")});
    return table;
}

bool SavedPlaces::contains(const RZLocationRecord &place) const
{
    return std::ranges::find(places_, place) != places_.end();
}

bool SavedPlaces::savePlace(const RZLocationRecord &place)
{
    if (contains(place))
        return false;
    // places_ itself must stay as it is until change() has both the old and the new list.
    std::vector<RZLocationRecord> places = places_;
    places.push_back(place);
    setOrderedSavedPlaces(places);
    return true;
}

bool SavedPlaces::removeSavedPlace(const RZLocationRecord &place)
{
    if (!contains(place))
        return false;
    std::vector<RZLocationRecord> places = places_;
    std::erase(places, place);
    setOrderedSavedPlaces(places);
    return true;
}

void SavedPlaces::setOrderedSavedPlaces(const std::vector<RZLocationRecord> &places)
{
    if (change("savedPlaces", places_, places))
        save();
}

void SavedPlaces::save() const
{
    writeInGuideFolder(ufi_, savedPlacesFile(ufi_), listFromPlaces(places_));
}

QVariantList listFromPlaces(const std::vector<RZLocationRecord> &places)
{
    QVariantList saved;
    for (const RZLocationRecord &place : places)
        saved += place.asDictionary();
    return saved;
}

std::vector<RZLocationRecord> placesFromList(const QVariantList &saved)
{
    std::vector<RZLocationRecord> places;
    for (const QVariant &entry : saved) {
        const auto place = RZLocationRecord::fromDictionary(entry.toMap());
        // Places are equal by kind and identifier, so of two entries with different names the
        // first one stays.
        if (place && std::ranges::find(places, *place) == places.end())
            places.push_back(*place);
    }
    return places;
}

void writeInGuideFolder(qint64 ufi, const QString &file, const QVariant &content)
{
    static const DispatchQueue fileOperations("guide_storage.file_operations");
    // The lambda copies the path and the content, as the references may be gone when the queue
    // runs it. The folder's path is worked out before that, on the caller's thread.
    fileOperations.async([=, folder = offlineFolderForUFI(ufi)] {
        AppFolders::make(folder);
        logIfFailed("Saving the places of a guide", PropertyList::writeFile(file, content));
    });
}
