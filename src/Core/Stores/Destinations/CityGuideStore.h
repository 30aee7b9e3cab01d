#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QString>

#include <optional>

// Posted on the main thread.
inline const QString kNFCityGuidesReloaded = QStringLiteral("kNFCityGuidesReloaded");

enum class CityGuideState { Available = 1, Downloading = 2, Stored = 4, NotAvailable = 5 };

struct CityGuideSummary
{
    qint64 cityUFI = 0;
    QString cityName;
    QString guideImagePath = {}; // on the host for static content
};

// What other features need to know about guides.
class CityGuideStore
{
public:
    virtual ~CityGuideStore() = default;
    static CityGuideStore &shared() { return PluggedIn<CityGuideStore>::get(); }

    // For a suburb, this is the guide of another city.
    virtual std::optional<CityGuideSummary> getCityGuideForUFI(qint64 /*city*/) const { return {}; }
    virtual CityGuideState validateGuideStateForCity(qint64 /*city*/) const { return CityGuideState::NotAvailable; }
    virtual void downloadCityGuide(qint64 /*city*/) {}

    CityGuideState stateOfGuideServing(qint64 city) const
    {
        const auto guide = getCityGuideForUFI(city);
        return guide ? validateGuideStateForCity(guide->cityUFI) : CityGuideState::NotAvailable;
    }
};
