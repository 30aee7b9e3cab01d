/*
 * Checks the lookup of device names and blur support from the machine string, and the setting that
 * turns blur off.
 */
#include "Core/Support/Identity/DeviceModel.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

TEST(DeviceModelTests, LooksUpNameByMachineOrFamily)
{
    const struct
    {
        const char *machine, *name;
        bool blurs;
    } cases[] = {
        {"iPhone3,1", "iPhone 4", false}, {"iPhone7,2", "iPhone 6", true},   {"iPod5,1", "iPod touch 5", true},
        {"iPad6,11", "iPad6,11", true},   {"x86_64", "iOS Simulator", true},
    };
    // A machine without a known name, such as iPad6,11, is returned as it is.
    for (const auto &[machine, name, blurs] : cases) {
        EXPECT_EQ(deviceModelName(machine), name);
        EXPECT_EQ(blurSupported(machine), blurs) << machine;
    }
    Device::setReducesTransparency(true);
    EXPECT_FALSE(isBlurAvailable());
    // The setting is shared by the process, so it is put back for later tests.
    Device::setReducesTransparency(false);
    EXPECT_TRUE(isBlurAvailable());
}
