#include "Platform/Foundation/Device.h"

#include <atomic>

static std::atomic<bool> isTabletDevice = false;

bool Device::isTablet()
{
    return isTabletDevice;
}

void Device::setTablet(bool isTablet)
{
    isTabletDevice = isTablet;
}
