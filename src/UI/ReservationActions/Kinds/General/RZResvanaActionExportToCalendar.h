/*
 * An action that saves its reservation to the calendar.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionExportToCalendar : public RZResvanaAction
{
public:
    RZResvanaActionExportToCalendar(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
