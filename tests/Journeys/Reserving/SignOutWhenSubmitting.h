#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"

// Signs the user out as soon as a reservation is being submitted.
inline Subscription signOutWhenSubmitting()
{
    return ResvanaSubmission::instance().observe("isSubmitting", [] {
        if (ResvanaSubmission::instance().isSubmitting())
            RZUserProfileService::instance().logout();
    });
}
