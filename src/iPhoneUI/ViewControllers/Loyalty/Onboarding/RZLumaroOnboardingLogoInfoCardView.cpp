/*
 * Places a white panel with texts, a picture and a button on a card and leaves a strip free above
 * it. The content is set once in the constructor and arranged by the panel itself; the constraints
 * here only position the panel. The strip takes the same share of the height, 0.24, that the
 * onboarding controller gives the title view floating above its cards.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingLogoInfoCardView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroCardContentView.h"

RZLumaroOnboardingLogoInfoCardView::RZLumaroOnboardingLogoInfoCardView(LogoType logoType, const QString &title,
                                                                       const QString &message,
                                                                       const QString &buttonTitle)
    : smallCard_(std::make_shared<RZLumaroCardContentView>())
{
    const QSizeF screen = UIScreen::main().bounds().size();
    const double margin = screen.height() <= 568 ? 10 : 30;
    smallCard_->titleLabel()->setText(title);
    smallCard_->messageLabel()->setText(message);
    smallCard_->actionButton()->setTitle(buttonTitle);
    // Sized from the screen, as the card has no bounds yet. A screen 375 wide gives 52.7, rounded
    // up to 53. Exactly one of the two sign flags is true.
    smallCard_->imageView()->setImage(RZLumaroTubeIcon({.height = std::ceil(screen.width() * 9 / 64),
                                                        .discount = logoType == LogoType::Discount,
                                                        .freebies = logoType == LogoType::Freebies,
                                                        .isRTL = isRightToLeft()})
                                          .image());

    const auto spaceForLogo = std::make_shared<UILayoutGuide>();
    addLayoutGuide(spaceForLogo);
    addConstrainedSubviews(*this, {smallCard_});
    // In a card 500 high, the panel starts at 121 and is 350 high, which leaves 29 below it.
    activate({
        spaceForLogo->top() == top(),
        spaceForLogo->height() == height() * 0.24 + 1,
        smallCard_->top() == spaceForLogo->bottom(),
        smallCard_->height() == height() * 0.7,
        smallCard_->leading() == leading() + margin,
        smallCard_->trailing() == trailing() - margin,
    });
}

// Defined here because the header only forward-declares the panel's class.
const std::shared_ptr<UIButton> &RZLumaroOnboardingLogoInfoCardView::actionButton() const
{
    return smallCard_->actionButton();
}
