/*
 * Holds three settings for the whole process in atomics, so that any thread can read them while
 * another sets them; a change notifies nobody, so callers have to ask again.
 */
#include "Platform/Foundation/Device.h"

#include <atomic>

static std::atomic<bool> isTabletDevice = false;
static std::atomic<bool> hasRetinaScreen = true;
static std::atomic<bool> wantsLessTransparency = false;

bool Device::isTablet()
{
    return isTabletDevice;
}

void Device::setTablet(bool isTablet)
{
    isTabletDevice = isTablet;
}

bool Device::isRetina()
{
    return hasRetinaScreen;
}

void Device::setRetina(bool isRetina)
{
    hasRetinaScreen = isRetina;
}

bool Device::reducesTransparency()
{
    return wantsLessTransparency;
}

void Device::setReducesTransparency(bool reduces)
{
    wantsLessTransparency = reduces;
}
