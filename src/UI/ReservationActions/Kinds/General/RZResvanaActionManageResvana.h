/*
 * A list action whose private handler is reached through the base class's executeHandlerBlock.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionManageResvana : public RZResvanaAction
{
public:
    RZResvanaActionManageResvana(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
