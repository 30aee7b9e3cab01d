/*
 * Keeps a landing page's copy of the guide in step with the current stay, and closes the page when
 * the language changes. Reloaded guides lead to updateStay(), which tells the subclass only about
 * a real change in a loaded view.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/GuideLandingPage.h"

#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

GuideLandingPage::GuideLandingPage(const CityGuide &guide)
    : cityGuide_(guide),
      guideChanges_(NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { updateStay(); }))
{
}

void GuideLandingPage::languageDidChange()
{
    closing_ = DispatchQueue::main().after(0, [this] { close(); }); // other screens are still being notified
}

void GuideLandingPage::updateStay()
{
    const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(cityGuide_.city.cityUFI);
    if (stay == cityGuide_.resvana)
        return;
    // Stored even before the view is loaded, so that the subclass finds the new stay when it
    // builds its view.
    cityGuide_.resvana = stay;
    if (isViewLoaded())
        stayDidChange();
}

void GuideLandingPage::close()
{
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation)
        return;
    const auto screens = navigation->viewControllers();
    const auto page = std::ranges::find(screens, this, &std::shared_ptr<UIViewController>::get);
    // Going back to the screen below also removes those above this page. If this page is the first
    // on the stack, or not on it directly, the whole navigation controller is dismissed by its
    // presenter.
    if (page != screens.begin() && page != screens.end())
        navigation->popToViewController(*std::prev(page), false);
    else if (const auto below = navigation->presentingViewController())
        below->dismissViewController(false);
}
