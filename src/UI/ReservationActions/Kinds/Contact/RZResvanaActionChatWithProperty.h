/*
 * An action that opens the message thread belonging to its reservation.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionChatWithProperty : public RZResvanaAction
{
public:
    RZResvanaActionChatWithProperty(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
