/*
 * Declares the action that opens transport information.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionViewTransportInfo : public RZResvanaAction
{
public:
    RZResvanaActionViewTransportInfo(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    /* Hides the base class's check, which accepts every reservation. */
    static bool isOfferedFor(const RZCompletedResvana &resvana);

private:
    void handle() override;
};
