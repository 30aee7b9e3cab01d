/*
 * Fills a navy bar with a centred button that runs the action given to the constructor.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/RZCTAFooterView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZCTAFooterView::RZCTAFooterView(std::function<void()> action) : UIView(QRectF(0, 0, 320, barHeight))
{
    setBackgroundColor(resvanaNavyBlueColor());
    const auto ctaButton = std::make_shared<RZCallToActionButton>();
    ctaButton->titleLabel()->setFont(UIFont::boldSystemFont(17));
    showTranslation(*ctaButton, "hotel_view_CTA");
    ctaButton->onTap(std::move(action));
    addConstrainedSubviews(*this, {ctaButton});
    // The button is 33 high in a bar of 44, which leaves 5.5 above and below. Its width follows
    // the bar: 240 at the initial width of 320.
    activate({
        ctaButton->height() == 33,
        ctaButton->width() == width() * 0.75,
        ctaButton->centerX() == centerX(),
        ctaButton->centerY() == centerY(),
    });
}
