/*
 * Declares the action that opens an existing review, offered only if the shared eligibility rule
 * allows it.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionViewReview : public RZResvanaAction
{
public:
    RZResvanaActionViewReview(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    static bool isOfferedFor(const RZCompletedResvana &resvana);

private:
    void handle() override;
};
