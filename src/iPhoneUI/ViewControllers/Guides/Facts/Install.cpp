/*
 * Connects the guide facts screens to the app. The practicals screen opens through a route that
 * names only a city, so its guide is looked up in the store and may be absent. Practical
 * information and transport are offered as guide sections instead, and their builders receive the
 * guide directly.
 */
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/RZPracticalInformationViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Property/GuidePracticalsViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportViewController.h"

// Null if the guide isn't stored or belongs to no stay.
static std::shared_ptr<UIViewController> makePracticals(const GuidePracticalsRoute &route)
{
    const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(route.cityUFI);
    // The pointer is tested first because the other two checks read through it, and so does the
    // constructor call.
    return guide && guide->content && guide->resvana ? std::make_shared<GuidePracticalsViewController>(*guide)
                                                     : nullptr;
}

void installGuideFacts(FeatureRegistry &app)
{
    app.route<GuidePracticalsRoute>(pushing(makePracticals));
    app.keep(provideGuideSection(GuideSection::PracticalInformation, [](const CityGuide &guide) {
        return std::make_shared<RZPracticalInformationViewController>(guide);
    }));
    app.keep(provideGuideSection(GuideSection::Transport, [](const CityGuide &guide) {
        return std::make_shared<GuideTransportViewController>(guide);
    }));
}
