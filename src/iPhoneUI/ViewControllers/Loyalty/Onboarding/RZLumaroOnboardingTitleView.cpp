/*
 * Stacks the logo and the slogan, centred horizontally. Their sizes are taken once from the
 * screen's width, while their vertical position follows the height of the view.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingTitleView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"

RZLumaroOnboardingTitleView::RZLumaroOnboardingTitleView()
{
    // On a screen 375 wide, the logo gets 46.9, rounded up to 47, and the slogan's font 16.4,
    // rounded up to 17.
    const double screenWidth = UIScreen::main().bounds().width();
    const auto logo = std::make_shared<UIImageView>(
        RZDotLumaroIcon(std::ceil(screenWidth * 0.125), RZDotLumaroIcon::Style::White).image());
    const auto slogan =
        styledLabel("lu_product_slogan"_tag, UIFont::systemFont(std::ceil(screenWidth * 0.04375)), Qt::white);
    slogan->setTextAlignment(TextAlignment::Center);

    // The guide's bottom edge marks 28 % of the height, where the logo starts: at 42 in a view 150
    // high.
    const auto topSpacer = std::make_shared<UILayoutGuide>();
    addLayoutGuide(topSpacer);
    addConstrainedSubviews(*this, {logo, slogan});
    activate({
        topSpacer->top() == top(),
        topSpacer->height() == height() * 0.28,
        logo->top() == topSpacer->bottom(),
        logo->centerX() == centerX(),
        slogan->top() == logo->bottom() + 5,
        slogan->leading() == leading(),
        slogan->trailing() == trailing(),
    });
}
