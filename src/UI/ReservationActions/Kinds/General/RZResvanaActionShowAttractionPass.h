/*
 * Declares the action that opens the attraction pass; the base class decides whether it runs.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionShowAttractionPass : public RZResvanaAction
{
public:
    RZResvanaActionShowAttractionPass(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
};
