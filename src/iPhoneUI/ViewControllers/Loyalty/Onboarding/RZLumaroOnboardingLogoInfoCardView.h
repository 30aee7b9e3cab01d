/*
 * Declares a card whose texts and picture are fixed at construction; the owner only gets at the
 * button, to attach a tap action.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Loyalty/Cards/RZIntroCardView.h"

class RZLumaroCardContentView;
class UIButton;

// Explains one sign of the loyalty programme.
class RZLumaroOnboardingLogoInfoCardView : public RZIntroCardView
{
public:
    enum class LogoType { Discount, Freebies };

    RZLumaroOnboardingLogoInfoCardView(LogoType logoType, const QString &title, const QString &message,
                                       const QString &buttonTitle);

    // Refers to a member of the panel, so the reference is valid while this view lives.
    const std::shared_ptr<UIButton> &actionButton() const;

private:
    const std::shared_ptr<RZLumaroCardContentView> smallCard_;
};
