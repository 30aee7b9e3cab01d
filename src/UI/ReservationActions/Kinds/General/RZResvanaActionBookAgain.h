/*
 * An action that leads back to the property's page for another booking.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionBookAgain : public RZResvanaAction
{
public:
    RZResvanaActionBookAgain(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
