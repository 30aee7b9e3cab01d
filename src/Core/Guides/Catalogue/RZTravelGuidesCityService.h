#pragma once

#include "Core/Guides/Catalogue/RZTravelGuideCity.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QDateTime>

#include <functional>
#include <vector>

// The catalogue of the cities that have a guide. The last one received is stored. Main thread only.
class RZTravelGuidesCityService
{
public:
    static RZTravelGuidesCityService &sharedInstance();
    RZTravelGuidesCityService();

    // Completes once, also after a failure, which keeps the catalogue. A newer call takes over the completions. Posts
    // kNFCityGuidesReloaded after a success.
    void loadAvailableGuides(std::function<void(const Error &)> completion = {});
    const std::vector<RZTravelGuideCity> &availableGuides() const { return cities_; }
    QDateTime lastUpdated() const;
    // Null if the city has no guide.
    const RZTravelGuideCity *guideCityForUFI(qint64 ufi) const;
    bool isGuideAvailableForCityUFI(qint64 ufi) const { return guideCityForUFI(ufi) != nullptr; }

    // For development: also lists unfinished guides.
    void setIncludeDebugGuides(bool include) { includeDebugGuides_ = include; }

private:
    void setEntries(const QVariantList &entries);

    std::vector<RZTravelGuideCity> cities_;
    std::vector<std::function<void(const Error &)>> completions_;
    RequestHandle request_;
    bool includeDebugGuides_ = false;
};
