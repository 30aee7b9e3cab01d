/*
 * Holds the one shared device position. Edits go through change, which posts its notification
 * afterwards, so observers already read the new values.
 */
#include "Platform/Positioning/DevicePosition.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

const DevicePosition &DevicePosition::current()
{
    return deviceSingleton<DevicePosition>();
}

void DevicePosition::change(const std::function<void(DevicePosition &)> &change)
{
    change(deviceSingleton<DevicePosition>());
    NotificationCenter::post(DevicePositionDidChangeNotification);
}
