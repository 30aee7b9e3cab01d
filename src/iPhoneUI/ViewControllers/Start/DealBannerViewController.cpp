/*
 * Shows the deal banner as a card and starts a search when it is tapped. The picture and caption
 * only display; a button laid over the whole card takes the taps and speaks for it to VoiceOver.
 */
#include "iPhoneUI/ViewControllers/Start/DealBannerViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Stores/Results/HotelResultsSortOptions.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/Deals/RZStartupDealBannerView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/RZUI.h"
#include "UI/ViewUtilities/LayerEffects.h"

void DealBannerViewController::viewDidLoad()
{
    showAsCard(*view());
    const auto caption = centeredLabel("startup_deal_banner"_tag, resvanaSubtitleMedium(), resvanaNavyBlueColor());
    // The button carries the same text, so VoiceOver would otherwise read it twice.
    caption->setIsAccessibilityElement(false);
    const auto text = withMargins(caption, {10, 12, 10, 12});
    // The card can't clip its own content, which would cut off its shadow.
    const auto content = std::make_shared<UIView>();
    // Copies the card's radius, so showAsCard has to come first.
    content->layer()->setCornerRadius(view()->layer()->cornerRadius());
    content->setClipsToBounds(true);
    addFillingSubview(*content, columnOf({std::make_shared<RZStartupDealBannerView>(), text}));
    addFillingSubview(*view(), content);
    button_ = std::make_shared<UIButton>();
    setAccessibilityText(*button_, "startup_deal_banner");
    button_->onTap([this] { searchDeals(); });
    ignoreHastyTaps(*button_);
    // Added last, to lie above the content and receive its taps.
    addFillingSubview(*view(), button_);
}

// Sets one night, from today to tomorrow, on the shared current Resvana. This replaces dates
// chosen earlier, and happens before the results open.
void DealBannerViewController::searchDeals()
{
    Resvana &stay = *Resvana::currentResvana();
    stay.setDates(Calendar::today(), Calendar::today().addDays(1));
    RZUI::shared().openSearchResults(RZCurrentLocationProvider::sharedProvider()->currentLocation(),
                                     HotelSortType::Deals);
}
