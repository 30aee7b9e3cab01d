/*
 * Places the check-in and check-out columns on either side of a thin line, with an optional row of
 * member benefits below. Dates and benefits are set separately, in either order, and each asks for
 * a new layout.
 */
#include "UI/Trips/Details/ResvanaDatesView.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Loyalty/RZLumaroCheckinCheckoutView.h"

ResvanaDatesView::ResvanaDatesView()
    : checkinDateView_(std::make_shared<ResvanaDateView>(ResvanaDateView::Type::Checkin)),
      checkoutDateView_(std::make_shared<ResvanaDateView>(ResvanaDateView::Type::Checkout)),
      verticalSeparator_(std::make_shared<UIView>())
{
    verticalSeparator_->setBackgroundColor(resvanaGrayColor04());
    addSubviews({checkinDateView_, verticalSeparator_, checkoutDateView_});
}

void ResvanaDatesView::setDates(const StayDay &checkin, const StayDay &checkout, bool shouldShowCICORanges)
{
    checkinDateView_->setDate(checkin, shouldShowCICORanges);
    checkoutDateView_->setDate(checkout, shouldShowCICORanges);
    setNeedsLayout();
}

void ResvanaDatesView::setLumaroBenefits(bool earlyCheckin, bool lateCheckout)
{
    const bool hasBenefits = earlyCheckin || lateCheckout;
    // The row is added on the first benefit and then reused. Later calls without benefits only
    // hide it, and before the first one they do nothing.
    if (hasBenefits && !lumaroBenefitsView_) {
        lumaroBenefitsView_ = std::make_shared<RZLumaroCheckinCheckoutView>();
        addSubview(lumaroBenefitsView_);
    }
    if (!lumaroBenefitsView_)
        return;
    lumaroBenefitsView_->setHasCheckin(earlyCheckin);
    lumaroBenefitsView_->setHasCheckout(lateCheckout);
    lumaroBenefitsView_->setHidden(!hasBenefits);
    setNeedsLayout();
}

QSizeF ResvanaDatesView::arrange(const FrameLayout &layout) const
{
    constexpr double margin = 10;
    // One unit is left for the separator: a width of 321 gives two columns of 160, with the line
    // at 160 and check-out from 161.
    const double column = (layout.width() - 1) / 2;
    // The taller column sets the separator's length and where the benefits start.
    double y = std::max(layout.stack(*checkinDateView_, 0, margin, 0, column + 1),
                        layout.stack(*checkoutDateView_, 0, margin, column + 1, 0));
    layout.place(*verticalSeparator_, {column, margin, 1, y - margin});
    if (lumaroBenefitsView_ && !lumaroBenefitsView_->isHidden()) {
        const double width = layout.width();
        const double height =
            lumaroBenefitsView_->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height();
        layout.place(*lumaroBenefitsView_, {0, y + margin, width, height});
        y += margin + height;
    }
    return {layout.width(), y + margin};
}
