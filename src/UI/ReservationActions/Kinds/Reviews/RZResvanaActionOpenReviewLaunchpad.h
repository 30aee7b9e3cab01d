/*
 * Declares the review launchpad action, which also answers taps while it is disabled.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

class RZResvanaActionOpenReviewLaunchpad : public RZResvanaAction
{
public:
    RZResvanaActionOpenReviewLaunchpad(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    void executeDisabledHandler() override;
    /* Must stay true as long as executeDisabledHandler has something to show. */
    bool hasDisabledHandler() const override { return true; }

private:
    void handle() override;
};
