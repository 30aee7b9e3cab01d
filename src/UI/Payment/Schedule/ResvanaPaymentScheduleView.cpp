/*
 * Stacks one item view for each instalment and rebuilds them all whenever a list with entries is
 * set.
 */
#include "UI/Payment/Schedule/ResvanaPaymentScheduleView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Payment/Schedule/ResvanaPaymentScheduleViewItem.h"

ResvanaPaymentScheduleView::ResvanaPaymentScheduleView()
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setBackgroundColor(Qt::white);
}

void ResvanaPaymentScheduleView::setupWithPaymentSchedules(const std::vector<ResvanaManagedPaymentSchedule> &entries)
{
    if (entries.empty())
        return;
    // Without this a second call would add its lines below the old ones.
    removeArrangedSubviews(*this);
    // Three entries give 40 * 3 = 120; the items hold themselves to the same height.
    const double height = ResvanaPaymentScheduleViewItem::preferredHeight * double(entries.size());
    setFrame({frame().topLeft(), QSizeF(frame().width(), height)});
    for (const ResvanaManagedPaymentSchedule &entry : entries)
        addArrangedSubview(std::make_shared<ResvanaPaymentScheduleViewItem>(entry));
}
