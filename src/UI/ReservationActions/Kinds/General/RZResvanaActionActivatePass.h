/*
 * An action that takes its reservation to the activation of an attraction pass.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionActivatePass : public RZResvanaAction
{
public:
    RZResvanaActionActivatePass(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
