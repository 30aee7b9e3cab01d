#pragma once

#include "Core/DataModel/CompletedReservation/ResvanaManagedPayment.h"
#include "Platform/Views/UIStackView.h"

// The instalments of a reservation that has been made, one on each line.
class ResvanaPaymentScheduleView : public UIStackView
{
public:
    ResvanaPaymentScheduleView();

    // Also sets the frame's height. An empty list changes nothing.
    void setupWithPaymentSchedules(const std::vector<ResvanaManagedPaymentSchedule> &entries);
};
