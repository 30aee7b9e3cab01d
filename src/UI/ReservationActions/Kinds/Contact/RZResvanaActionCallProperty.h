#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

// On a device that can't make calls, it shows the number.
class RZResvanaActionCallProperty : public RZResvanaAction
{
public:
    RZResvanaActionCallProperty(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    static bool isOfferedFor(const RZCompletedResvana &resvana);

private:
    void handle() override;
};
