/*
 * Looks up the guide for a place and opens pages of it once it is stored. The constructor starts a
 * download early, and both public methods go through openGuide(), which makes sure of the download
 * before it shows anything. If the guide, the download or the presenting screen is missing by
 * then, nothing opens.
 */
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionTravelGuideProvider.h"

#include "Platform/Views/UIViewController.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Guides/Opening/RZGuidesLauncher.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

static CityGuidesPersistence &cityGuides()
{
    return *CityGuidesPersistence::sharedPersistence();
}

RZAttractionTravelGuideProvider::RZAttractionTravelGuideProvider(qint64 ufi,
                                                                 Weak<UIViewController> presentingViewController)
    : ufi_(ufi), presentingViewController_(std::move(presentingViewController))
{
    // For a suburb, it is the guide of the city nearby.
    const auto guide = cityGuides().getCityGuideForUFI(ufi);
    // Uses the guide's own city, which can differ from `ufi`. In any other state no download
    // starts here.
    if (guide && cityGuides().validateGuideStateForCity(guide->city.cityUFI) == CityGuideState::Available)
        cityGuides().downloadCityGuide(guide->city.cityUFI);
}

void RZAttractionTravelGuideProvider::openGuide(
    std::function<void(UIViewController &from, const CityGuide &guide)> show) const
{
    const auto guide = cityGuides().getCityGuideForUFI(ufi_);
    if (!guide)
        return;
    // The callback holds copies and a weak reference rather than this object, so it can still run
    // after the provider is gone.
    RZGuidesLauncher::downloadGuideWithCityUFI(
        guide->city.cityUFI, [ufi = ufi_, from = presentingViewController_, show = std::move(show)](bool isStored) {
            // Looked up again, because the download may have changed what is stored since the
            // first lookup.
            const auto guide = cityGuides().getCityGuideForUFI(ufi);
            if (isStored && from && guide)
                show(*from.get(), *guide);
        });
}

void RZAttractionTravelGuideProvider::showCityGuidePage(const QString &locationID, GuidePlaceKind type) const
{
    // Copies the arguments, as the callback may run after the caller's string has gone. An ID that
    // isn't a number becomes 0.
    openGuide([=](UIViewController &from, const CityGuide &guide) {
        open(from, GuidePlaceRoute{guide.city.cityUFI, type, locationID.toLongLong()});
    });
}

void RZAttractionTravelGuideProvider::showCityGuideAttractionsList() const
{
    openGuide([](UIViewController &from, const CityGuide &guide) {
        pushScreen(from, [&] { return makeGuideSection(GuideSection::Landmarks, guide); });
    });
}
