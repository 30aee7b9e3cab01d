#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Platform/Foundation/Object.h"

#include <vector>

// The places that the traveller has saved in one city's guide, in the order of saving. Every change is written to the
// guide's folder at once. The key "savedPlaces" can be observed. Main thread only.
class SavedPlaces : public Object
{
public:
    // The same object for every screen of the city.
    static std::shared_ptr<SavedPlaces> forUFI(qint64 ufi);
    explicit SavedPlaces(qint64 ufi);
    const Fields &fields() const override;

    const std::vector<RZLocationRecord> &orderedSavedPlaces() const { return places_; }
    bool contains(const RZLocationRecord &place) const;

    // Screens use RZTripAssistant, which also tells the server. False if nothing changes.
    bool savePlace(const RZLocationRecord &place);
    bool removeSavedPlace(const RZLocationRecord &place);
    void setOrderedSavedPlaces(const std::vector<RZLocationRecord> &places);

private:
    void save() const;

    const qint64 ufi_;
    std::vector<RZLocationRecord> places_;
};

// The places as they are stored. Duplicates and unknown entries are skipped.
QVariantList listFromPlaces(const std::vector<RZLocationRecord> &places);
std::vector<RZLocationRecord> placesFromList(const QVariantList &saved);

// Writes a property list in the background. Later calls overwrite earlier ones.
void writeInGuideFolder(qint64 ufi, const QString &file, const QVariant &content);
