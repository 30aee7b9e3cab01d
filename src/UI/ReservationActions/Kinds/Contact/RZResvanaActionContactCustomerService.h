/*
 * An action that leads to customer care, by a route that doesn't depend on the reservation.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionContactCustomerService : public RZResvanaAction
{
public:
    RZResvanaActionContactCustomerService(std::shared_ptr<RZCompletedResvana> resvana,
                                          Weak<UIViewController> presenter);

private:
    void handle() override;
};
