#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

// Hands a ride from the current location to the ride-hailing application.
class RZResvanaActionRideWithUber : public RZResvanaAction
{
public:
    RZResvanaActionRideWithUber(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    static bool isOfferedFor(const RZCompletedResvana &resvana);

private:
    void handle() override;
};
