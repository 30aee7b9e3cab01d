/*
 * Gives all callers the same mouse state, through one singleton.
 */
#include "Platform/Views/Gestures/MousePointer.h"

#include "Platform/Foundation/Singletons.h"

MousePointer &MousePointer::shared()
{
    return singleton([] { return MousePointer(); });
}
