/*
 * Taps the switches of the permissions screen and checks that the simulated position, camera and
 * notification settings follow.
 */
#include "Platform/Permissions/ApplicationPermissions.h"

#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Support/Driver.h"

TEST(ApplicationPermissionsTests, SwitchesGrantAndDenyPermissions)
{
    Driver driver;
    driver.open(makeApplicationPermissions());
    // Location starts out denied, so the first tap must grant it and the second, at the end, must
    // deny it again.
    DevicePosition::change([](DevicePosition &device) { device.authorization = CLAuthorizationStatus::Denied; });
    for (const char *name : {"Location", "Camera", "Notifications"})
        driver.tap(ViewQuery{QAccessible::CheckBox, name});
    EXPECT_TRUE(isAuthorized(DevicePosition::current().authorization));
    EXPECT_EQ(DeviceCamera::current().authorization, CameraAuthorizationStatus::Authorized);
    EXPECT_TRUE(UserNotifications::shared().currentTypes().alert);
    driver.tap(ViewQuery{QAccessible::CheckBox, "Location"});
    EXPECT_EQ(DevicePosition::current().authorization, CLAuthorizationStatus::Denied);
}
