#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Download/RZOfflineGuideIndex.h"
#include "Core/Stores/Destinations/CityGuideStore.h"

// The store of city guides. It posts kNFCityGuidesReloaded when a guide has been downloaded or deleted, and when the
// account's guides change. Main thread only.
class CityGuidesPersistence : public Object
{
public:
    static const std::shared_ptr<CityGuidesPersistence> &sharedPersistence();
    CityGuidesPersistence();

    // For a suburb, the guide of the city nearby. Nullopt if there is none.
    std::optional<CityGuide> getCityGuideForUFI(qint64 ufi) const;
    bool isGuideAvailableForUFI(qint64 ufi) const { return getCityGuideForUFI(ufi).has_value(); }
    CityGuideState validateGuideStateForCity(qint64 ufi) const;
    bool isEligibleWithCityID(qint64 ufi) const
    {
        return validateGuideStateForCity(ufi) != CityGuideState::NotAvailable;
    }

    // The ID is the guide's own, not a suburb's. A download that is running follows the chosen language.
    void downloadCityGuide(qint64 ufi);
    int numberOfDownloads() const { return int(guidesDownloading_.size()); }
    // The whole guide on a tablet. On a phone its content, and the archives when the guide is opened.
    static GuideComponents initialComponents();
    void deleteCityGuide(qint64 ufi);

    // The offline map: its tiles and its routing graph.
    bool isOfflineDataAvailable(qint64 ufi) const;
    void clearMapCacheForCity(qint64 ufi);

    // For a guide that isn't available in the application's language. A guide stored in another one can still be read
    // until it has been downloaded again.
    void chooseLanguage(const QString &code, qint64 ufi);
    bool isStoredInChosenLanguage(qint64 ufi) const;

private:
    CityGuide guideOf(const RZTravelGuideCity &city) const;
    void downloadSideData(qint64 ufi) const;
    void downloadDidAdvance(qint64 ufi, const RZOfflineGuideIndex &index);

    struct Download
    {
        double startTime; // on the clock's scale
        Subscription progress;
    };
    std::map<qint64, Download> guidesDownloading_;
    Subscription languageChanges_;
};

// Whether restaurants come from Foursquare. Counts as an exposure to its experiment.
bool shouldShowFoursquareContent();
