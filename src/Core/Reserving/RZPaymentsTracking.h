/*
 * Reduces an experiment's variant to a yes or no: anything but variant 0 is a yes.
 */
#pragma once

#include "Core/Tracking/RZFlatExperimentsController.h"

struct RZPaymentsTracking
{
    // Always false on a tablet.
    static bool directPaymentsOnlyWithNonRefundableRoomsExperimentEnabled()
    {
        return trackVariant("ios_payments_direct_payments_only_with_non_refundable_rooms_iphone") != 0;
    }
};
