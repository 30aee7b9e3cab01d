/*
 * Checks that a fence outlives the manager that added it and that crossings are announced under
 * the fence's own key. Changing the simulated device position drives the manager, which posts a
 * notification with the fence and a status.
 */
#include "Core/Notifications/Geofences/RZGeoFenceManager.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/DevicePosition.h"

#include <gtest/gtest.h>

TEST(RZGeoFenceManagerTests, ReportsCrossingsOfFencesFromEarlierRun)
{
    DevicePosition::change([](DevicePosition &device) {
        device.authorization = CLAuthorizationStatus::AuthorizedAlways;
        device.coordinate = {{38.70, -9.13}};
    });
    const RZGeoFence fence{
        .coordinate = {38.71, -9.13}, .radius = 200, .notificationKey = "crossed", .data = {{"a", 1}}};
    // This manager is gone after the statement, so the next one can only know the fence from
    // storage.
    RZGeoFenceManager().addFence(fence);

    RZGeoFenceManager manager;
    EXPECT_EQ(manager.fences(), std::vector{fence});
    std::vector<int> statuses;
    const Subscription crossings = NotificationCenter::observe(QString("crossed"), [&](const Notification &crossing) {
        EXPECT_EQ(crossing.info[RZGeoFenceDataKey].value<RZGeoFence>(), fence);
        statuses.push_back(crossing.info[RZGeoFenceStatusKey].toInt());
    });
    // The device starts outside. 38.71 is the centre and gives status 1, 38.7101 is about 11 m
    // away and still within 200 m, so nothing is reported, and 38.72 is about 1.1 km away and
    // gives status 2.
    for (const double latitude : {38.71, 38.7101, 38.72})
        DevicePosition::change([&](DevicePosition &device) { device.coordinate = {{latitude, -9.13}}; });
    EXPECT_EQ(statuses, std::vector({1, 2}));

    manager.removeFence(fence);
    DevicePosition::change([](DevicePosition &device) { device.coordinate = {{38.71, -9.13}}; });
    EXPECT_EQ(statuses.size(), 2u);
}
