/*
 * Declares the action that opens the page of the reserved property.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionViewProperty : public RZResvanaAction
{
public:
    RZResvanaActionViewProperty(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
