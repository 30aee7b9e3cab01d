/*
 * Checks which callbacks a location manager sends as the simulated device changes its position,
 * accuracy, compass or authorization. The fixture is the delegate and writes each callback as a
 * short text into one list, so a single comparison covers the kind, the order and the number of
 * callbacks. They arrive through the event loop, so a test changes something, lets pending events
 * run and then takes the list. The last test uses a delegate of its own that gives up the manager
 * during a callback.
 */
#include "Platform/Positioning/CLLocationManager.h"

#include "Platform/Foundation/Error.h"
#include "Platform/Positioning/CLError.h"
#include "Platform/Positioning/CLHeading.h"
#include "Platform/Positioning/DevicePosition.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

namespace {

constexpr CLLocationCoordinate2D lisbon{38.7223, -9.1393};

class CLLocationManagerTests : public testing::Test, public Object, public CLLocationManagerDelegate
{
protected:
    CLLocationManagerTests()
    {
        // The device state is shared by all managers, so it is replaced as a whole. Otherwise a
        // denial or a missing coordinate left by one test would affect the next.
        DevicePosition::change([](DevicePosition &device) { device = {.coordinate = lisbon}; });
        manager_.setDelegate(this);
    }

    void locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &locations) override
    {
        events_ << QString("at %1").arg(locations.back().coordinate.latitude, 0, 'f', 2);
    }
    void locationManagerDidFailWithError(CLLocationManager &, const Error &error) override
    {
        events_ << QString("error %1").arg(error.code());
    }
    void locationManagerDidChangeAuthorizationStatus(CLLocationManager &, CLAuthorizationStatus status) override
    {
        events_ << QString("status %1").arg(int(status));
    }
    void locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &heading) override
    {
        events_ << QString("heading %1").arg(heading.trueHeading);
    }

    QStringList eventsAfter(const std::function<void(DevicePosition &)> &change)
    {
        DevicePosition::change(change);
        return events();
    }
    QStringList events()
    {
        QCoreApplication::processEvents();
        // Taking the texts out empties the list, so each expectation sees only what happened since
        // the previous one.
        return std::exchange(events_, {});
    }

    CLLocationManager manager_;
    QStringList events_;
};

TEST_F(CLLocationManagerTests, SendsNoUpdatesBeforeAuthorization)
{
    manager_.startUpdatingLocation();
    EXPECT_EQ(events(), QStringList());
    manager_.requestWhenInUseAuthorization();
    // The earlier start is remembered: once access is granted, the status is reported first and
    // the location follows without another start.
    EXPECT_EQ(events(), (QStringList{"status 4", "at 38.72"}));
    EXPECT_EQ(eventsAfter([](auto &device) { device.authorization = CLAuthorizationStatus::Denied; }),
              (QStringList{"status 2", "error 1"}));
    manager_.requestAlwaysAuthorization();
    EXPECT_EQ(events(), QStringList()) << "the user has already denied access";
}

TEST_F(CLLocationManagerTests, SendsNoLocationWhenDenied)
{
    DevicePosition::change([](auto &device) { device.allowsWhenAsked = false; });
    manager_.startUpdatingLocation();
    manager_.requestWhenInUseAuthorization();
    EXPECT_EQ(events(), (QStringList{"status 2", "error 1"}));
}

TEST_F(CLLocationManagerTests, ReportsOnlyLargeMovesOrBetterAccuracy)
{
    manager_.setDistanceFilter(500);
    manager_.requestWhenInUseAuthorization();
    manager_.startUpdatingLocation();
    EXPECT_EQ(events(), (QStringList{"status 4", "at 38.72"}));
    // A step of 0.004 degrees of latitude is about 445 m, less than the filter of 500 m. The
    // second step brings the distance from the last reported place to about 890 m and is reported,
    // so small moves must add up.
    EXPECT_EQ(eventsAfter([](auto &device) { device.coordinate->latitude += 0.004; }), QStringList());
    EXPECT_EQ(eventsAfter([](auto &device) { device.coordinate->latitude += 0.004; }), QStringList("at 38.73"));
    // The device hasn't moved here. The better accuracy alone gets past the distance filter.
    EXPECT_EQ(eventsAfter([](auto &device) { device.accuracy = 10; }), QStringList("at 38.73"));
    EXPECT_EQ(eventsAfter([](auto &device) { device.coordinate.reset(); }), QStringList("error 0"));
    manager_.stopUpdatingLocation();
    EXPECT_EQ(eventsAfter([](auto &device) { device.coordinate = lisbon; }), QStringList());
}

TEST_F(CLLocationManagerTests, TheHeadingNeedsACompass)
{
    EXPECT_FALSE(CLLocationManager::headingAvailable());
    manager_.startUpdatingHeading();
    EXPECT_EQ(events(), QStringList());
    // The request made without a compass stays in force, so the first heading arrives without
    // another start.
    EXPECT_EQ(eventsAfter([](auto &device) { device.heading = 90; }), QStringList("heading 90"));
}

} // namespace

TEST_F(CLLocationManagerTests, DelegateCanReleaseManagerAfterFirstLocation)
{
    struct Owner : Object, CLLocationManagerDelegate
    {
        void locationManagerDidUpdateLocations(CLLocationManager &sender, const std::vector<CLLocation> &) override
        {
            // The weak reference tells whether the manager still exists after its owner has let go
            // of it. Whoever calls the delegate must hold the manager until the call returns, or
            // the rest of that code would run on a destroyed object.
            const Weak<CLLocationManager> itself = &sender;
            manager.reset();
            outlivesTheCall = bool(itself);
        }
        std::shared_ptr<CLLocationManager> manager = std::make_shared<CLLocationManager>();
        bool outlivesTheCall = false;
    };
    const auto owner = std::make_shared<Owner>();
    owner->manager->setDelegate(owner);
    owner->manager->requestWhenInUseAuthorization();
    owner->manager->startUpdatingLocation();
    events();
    EXPECT_EQ(owner->manager, nullptr);
    EXPECT_TRUE(owner->outlivesTheCall);
}
