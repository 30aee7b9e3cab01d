/*
 * Shows the tip in its view and turns the two buttons into one answer: true to open the guides,
 * false to decline.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretViewController.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretView.h"

RZRCitySecretViewController::RZRCitySecretViewController(RZRCitySecret secret, bool isInPopup)
    : citySecret_(std::move(secret)), isInPopup_(isInPopup)
{
    showTranslation(*this, "ios_ugc_thanks_for_rating_header");
}

void RZRCitySecretViewController::loadView()
{
    const auto citySecretView = std::make_shared<RZRCitySecretView>(citySecret_, isInPopup_);
    // didFinish must be set before a tap, as calling an empty std::function throws.
    citySecretView->exploreButton()->onTap([this] { didFinish(true); });
    citySecretView->noThanksButton()->onTap([this] { didFinish(false); });
    setView(citySecretView);
}
