#pragma once

#include "UI/Trips/Details/ResvanaDateView.h"

class RZLumaroCheckinCheckoutView;

// Check-in and check-out side by side, above a member's early check-in and late check-out.
class ResvanaDatesView : public FrameLayoutView
{
public:
    ResvanaDatesView();

    void setDates(const StayDay &checkin, const StayDay &checkout, bool shouldShowCICORanges);
    void setLumaroBenefits(bool earlyCheckin, bool lateCheckout);

protected:
    QSizeF arrange(const FrameLayout &layout) const override;

private:
    const std::shared_ptr<ResvanaDateView> checkinDateView_, checkoutDateView_;
    const std::shared_ptr<UIView> verticalSeparator_;
    std::shared_ptr<RZLumaroCheckinCheckoutView> lumaroBenefitsView_; // made when first needed
};
