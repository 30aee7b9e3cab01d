#pragma once

#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Platform/Foundation/Weak.h"

class UIViewController;

// Opens places of a city's guide, which is downloaded first if necessary. Without a guide it does nothing.
class RZAttractionTravelGuideProvider
{
public:
    // Starts the download in the background if the guide isn't stored.
    RZAttractionTravelGuideProvider(qint64 ufi, Weak<UIViewController> presentingViewController);

    void showCityGuidePage(const QString &locationID, GuidePlaceKind type) const;
    void showCityGuideAttractionsList() const;

private:
    // `show` receives the screen on which to push.
    void openGuide(std::function<void(UIViewController &from, const CityGuide &guide)> show) const;

    const qint64 ufi_;
    const Weak<UIViewController> presentingViewController_;
};
