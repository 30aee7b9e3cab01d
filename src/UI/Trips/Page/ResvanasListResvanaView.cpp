/*
 * Stacks the details, dates and actions of a reservation and returns their total height, with a
 * thin line between neighbours. The content is set through the subviews that the class exposes.
 */
#include "UI/Trips/Page/ResvanasListResvanaView.h"

#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ReservationActions/View/ResvanaActionsView.h"
#include "UI/Trips/Details/RZResvanaDetailsView.h"
#include "UI/Trips/Details/ResvanaDatesView.h"

ResvanasListResvanaView::ResvanasListResvanaView(std::function<void()> resvanaDetailsTappedHandler)
    : detailsView_(std::make_shared<RZResvanaDetailsView>()), datesView_(std::make_shared<ResvanaDatesView>()),
      actionsView_(std::make_shared<ResvanaActionsView>()), horizontalSeparator1_(std::make_shared<UIView>()),
      horizontalSeparator2_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::white);
    horizontalSeparator1_->setBackgroundColor(resvanaGrayColor04());
    horizontalSeparator2_->setBackgroundColor(resvanaGrayColor04());
    addSubviews({detailsView_, datesView_, actionsView_, horizontalSeparator1_, horizontalSeparator2_});
    // The handler is attached to the details alone, so taps on the dates or the actions don't run
    // it.
    detailsView_->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(std::move(resvanaDetailsTappedHandler)));
}

QSizeF ResvanasListResvanaView::arrange(const FrameLayout &layout) const
{
    constexpr double padding = 5, separatorHeight = 1;
    const QSizeF separator(layout.width() - 2 * padding, separatorHeight);
    double y = layout.stack(*detailsView_, 0, 0);
    layout.place(*horizontalSeparator1_, {{padding, y}, separator});
    // The gap passed here is the room for the line above: if the details end at 120, the line
    // covers 120 to 121 and the dates start at 121.
    y = layout.stack(*datesView_, y, separatorHeight, padding, padding);
    layout.place(*horizontalSeparator2_, {{padding, y}, separator});
    return {layout.width(), layout.stack(*actionsView_, y, separatorHeight)};
}
