#include "Platform/Pictures/DeviceCamera.h"

#include "Platform/Foundation/Singletons.h"

DeviceCamera &DeviceCamera::current()
{
    return deviceSingleton<DeviceCamera>();
}
