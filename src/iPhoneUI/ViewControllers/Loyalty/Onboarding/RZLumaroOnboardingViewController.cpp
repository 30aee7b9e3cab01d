/*
 * Shows three cards in a scrolling view, with page dots below and a title that slides in over
 * them. The buttons of the first two cards and the dots go through showCard, which scrolls and
 * sets the dot. Movement of the cards comes back through the delegate methods, which only adjust
 * the dot and the title. The first card is built from the photos in the constructor, the others in
 * viewDidLoad, and its animation waits until the screen has appeared.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIPageControl.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingCongratulationsCardView.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingLogoInfoCardView.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingTitleView.h"

using InfoCard = RZLumaroOnboardingLogoInfoCardView;

// Splits the photos into two lists of the same length and order, because the card pairs them by
// index. Without photos, the card shows only its texts and button.
static std::shared_ptr<RZLumaroOnboardingCongratulationsCardView>
congratulations(const std::vector<LumaroOnboardingPhotos::Photo> &photos)
{
    std::vector<UIImage> images;
    QStringList cities;
    for (const LumaroOnboardingPhotos::Photo &photo : photos) {
        images.push_back(photo.image);
        cities << photo.cityName;
    }
    return std::make_shared<RZLumaroOnboardingCongratulationsCardView>(images, cities);
}

RZLumaroOnboardingViewController::RZLumaroOnboardingViewController(
    const std::vector<LumaroOnboardingPhotos::Photo> &photos)
    : card1_(congratulations(photos))
{
}

void RZLumaroOnboardingViewController::viewDidLoad()
{
    const auto card2 = std::make_shared<InfoCard>(InfoCard::LogoType::Discount,
                                                  translatedStringForTag("ios_lu_onboarding_screen2_headline"),
                                                  translatedStringForTag("ios_lu_onboarding_screen2_line1") + "\n\n"
                                                      + translatedStringForTag("ios_lu_onboarding_screen2_line2"),
                                                  translatedStringForTag("ios_lu_onboarding_screen2_cta"));
    const auto card3 = std::make_shared<InfoCard>(InfoCard::LogoType::Freebies,
                                                  translatedStringForTag("ios_lu_onboarding_screen3_headline"),
                                                  translatedStringForTag("ios_lu_onboarding_screen3_line1"),
                                                  translatedStringForTag("ios_lu_onboarding_screen3_cta"));
    // Card indices start at 0, so the first two buttons each lead to the next card.
    card1_->actionButton()->onTap([this] { showCard(1); });
    card2->actionButton()->onTap([this] { showCard(2); });
    card3->actionButton()->onTap([this] { dismissViewController(true); });

    using Cards = std::vector<std::shared_ptr<RZIntroCardView>>;
    cardsView_ = std::make_shared<RZIntroCardsView>(Cards{card1_, card2, card3}, this);
    pageControl_ = std::make_shared<UIPageControl>();
    // Has to match the number of cards in the list above.
    pageControl_->setNumberOfPages(3);
    pageControl_->on(ValueChanged, [this] { showCard(size_t(pageControl_->currentPage())); });
    const auto titleView = std::make_shared<RZLumaroOnboardingTitleView>();
    // The title lies over the cards and would otherwise catch touches meant for them.
    titleView->setUserInteractionEnabled(false);
    titleViewLeftConstraint_ = titleView->leading() == cardsView_->leading();

    const bool isTall = view()->bounds().height() >= 736;
    // Its bottom edge marks the centre of the dots at 96.4 % of the height, which is 482 in a view
    // 500 high.
    const auto aboveDots = std::make_shared<UILayoutGuide>();
    setBackgroundGradient(*view(), {colorWithHexColor(0xecac01), resvanaYellowColor()});
    addFillingSubview(*view(), cardsView_);
    addConstrainedSubviews(*view(), {pageControl_, titleView});
    view()->addLayoutGuide(aboveDots);
    activate({
        titleViewLeftConstraint_,
        titleView->top() == view()->top() + (isTall ? 18 : 10),
        titleView->width() == cardsView_->width(),
        titleView->height() == cardsView_->height() * 0.24,
        aboveDots->top() == view()->top(),
        aboveDots->height() == view()->height() * 0.964,
        pageControl_->centerX() == view()->centerX(),
        pageControl_->centerY() == aboveDots->bottom(),
    });
}

void RZLumaroOnboardingViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // The first card's photos, rays and button are invisible until this call.
    card1_->startAnimation();
}

void RZLumaroOnboardingViewController::showCard(size_t index)
{
    cardsView_->scrollToCardIndex(index, true);
    pageControl_->setCurrentPage(int(index));
}

// The cards have already moved, so only the dot is adjusted. Going through showCard would start
// another scroll.
void RZLumaroOnboardingViewController::viewWasMovedToCardAtIndex(size_t index)
{
    pageControl_->setCurrentPage(int(index));
}

// The mark comes in with the second card and stays.
void RZLumaroOnboardingViewController::cardsViewDidScroll()
{
    // At index 0 the title is a full width away from its place. At 0.25 and a width of 320 it is
    // still 240 away, and from index 1 on max() holds it at 0.
    const double distance = std::max(1 - cardsView_->rationalCardIndex(), 0.0);
    titleViewLeftConstraint_->setConstant(distance * cardsView_->bounds().width());
}
