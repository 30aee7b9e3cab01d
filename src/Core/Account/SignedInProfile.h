#pragma once

#include "Core/Account/RZUserProfileService.h"

// The signed-in user's profile; an empty one while there is none.
inline const RZUserProfile &signedInProfile()
{
    return orEmpty(RZUserProfileService::instance().userProfile());
}
