/*
 * Reads the pressure attached to a touch, and keeps one switch for force that all gestures share.
 */
#include "Platform/Views/Gestures/TouchPressure.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/Gestures/UITouch.h"

// Returned by reference, so that the setter can change it.
static bool &forceAvailability()
{
    return singleton([] { return false; });
}

TouchPressure TouchPressure::of(const UITouch &touch)
{
    return orEmpty(touch.attachedIfAny<TouchPressure>());
}

bool TouchPressure::isForceAvailable()
{
    return forceAvailability();
}

void TouchPressure::setForceAvailable(bool isAvailable)
{
    forceAvailability() = isAvailable;
}
