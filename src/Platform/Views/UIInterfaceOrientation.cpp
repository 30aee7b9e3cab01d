/*
 * Lets a screen turn freely on tablets but keeps phones upright.
 */
#include "Platform/Views/UIInterfaceOrientation.h"

#include "Platform/Foundation/Device.h"

unsigned portraitOnPhones()
{
    return Device::isTablet() ? UIInterfaceOrientationMaskAll : UIInterfaceOrientationMaskPortrait;
}
