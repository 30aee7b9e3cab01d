#pragma once

#include "Core/DataModel/CompletedReservation/ResvanaManagedPayment.h"
#include "Platform/Views/UIView.h"

// An instalment's share, due date and amount; green once it is paid.
class ResvanaPaymentScheduleViewItem : public UIView
{
public:
    static constexpr double preferredHeight = 40;

    explicit ResvanaPaymentScheduleViewItem(const ResvanaManagedPaymentSchedule &entry);
};
