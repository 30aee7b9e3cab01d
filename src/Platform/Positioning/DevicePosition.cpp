#include "Platform/Positioning/DevicePosition.h"

#include "Platform/Foundation/NotificationCenter.h"

static DevicePosition device;

const DevicePosition &DevicePosition::current()
{
    return device;
}

void DevicePosition::change(const std::function<void(DevicePosition &)> &change)
{
    change(device);
    NotificationCenter::post(DevicePositionDidChangeNotification);
}
