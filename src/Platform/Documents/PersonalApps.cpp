/*
 * Gives callers one shared state, which they can change in place.
 */
#include "Platform/Documents/PersonalApps.h"

#include "Platform/Foundation/Singletons.h"

PersonalApps &PersonalApps::current()
{
    return singleton<PersonalApps>();
}
