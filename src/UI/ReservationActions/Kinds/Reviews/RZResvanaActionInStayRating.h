/*
 * Declares the action that opens the rating screen for a stay.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionInStayRating : public RZResvanaAction
{
public:
    RZResvanaActionInStayRating(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
