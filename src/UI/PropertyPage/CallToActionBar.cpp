/*
 * Surrounds a button 44 points high with 8 above and below, which makes the bar 60 high.
 */
#include "UI/PropertyPage/CallToActionBar.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/PropertyPage/PageLayout.h"

CallToActionBar::CallToActionBar(std::function<void()> action)
{
    setBackgroundColor(resvanaNavyBlueColor());
    button_->onTap(std::move(action));
    addFillingSubview(*this, button_, {8, pageMargin, 8, pageMargin});
    activate({button_->height() == 44});
}
