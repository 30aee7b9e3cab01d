/*
 * Fades a red banner in with a message, and out again after three seconds or on hide().
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessValidationView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ResvanaProcessValidationView::ResvanaProcessValidationView() : textLabel_(styledLabel(resvanaBodyBold(), Qt::white, 0))
{
    setBackgroundColor(resvanaRedColor01());
    // Touches go through to the views below.
    setUserInteractionEnabled(false);
    setAlpha(0);
    addFillingSubview(*this, textLabel_, {8, 15, 8, 15});
}

void ResvanaProcessValidationView::show(const QString &message)
{
    textLabel_->setText(message);
    announceToAccessibility(message);
    setShown(true);
    // Replaces the pending hide: if a second message comes 2 seconds after the first, the banner
    // goes at second 5, not 3.
    pendingHide_ = Clock::after(3, [this] { setShown(false); });
}

void ResvanaProcessValidationView::hide()
{
    pendingHide_ = {};
    setShown(false);
}

void ResvanaProcessValidationView::setShown(bool isShown)
{
    // The bool becomes an alpha of 1 or 0.
    UIView::animate(0.5, [&] { setAlpha(isShown); });
}
