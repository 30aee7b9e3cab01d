/*
 * Declares the action that opens a reservation's confirmation, run through the base class.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionViewConfirmation : public RZResvanaAction
{
public:
    RZResvanaActionViewConfirmation(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
