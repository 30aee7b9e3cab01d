#include "Core/Locating/ResvanaLocationManager.h"

#include "Core/Locating/LocatingFixture.h"
#include "Core/Locating/LocationAccessPrompt.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/CLError.h"

namespace {

class ResvanaLocationManagerTests : public LocatingFixture, public Object, public ResvanaLocationManagerDelegate
{
protected:
    ResvanaLocationManagerTests() { manager_->setDelegate(this); }

    void locationManagerDidUpdateToLocation(ResvanaLocationManager &, const CLLocation &) override { ++updates_; }
    void locationManagerDidFailWithError(ResvanaLocationManager &, const Error &error) override
    {
        errors_ << error.code();
    }

    // Reports a fix some metres north of Lisbon.
    void find(double metres, double accuracy = 50, int secondsAgo = 0)
    {
        // One degree of latitude is about 111195 metres, so 2000 metres add 0.018 degrees. Moving
        // along the meridian avoids a correction for longitude.
        const CLLocationCoordinate2D place{lisbon.latitude + metres / 111195, lisbon.longitude};
        manager_->locationManagerDidUpdateLocations(device_, {{place, accuracy, Calendar::now().addSecs(-secondsAgo)}});
    }
    void injectError(CLErrorCode code)
    {
        manager_->locationManagerDidFailWithError(device_, Error(kCLErrorDomain, code));
    }

    const std::shared_ptr<ResvanaLocationManager> manager_ = std::make_shared<ResvanaLocationManager>();
    // Only serves as the sender of the fixes and errors made here; the tests never start it.
    CLLocationManager device_;
    int updates_ = 0;
    QList<int> errors_;
};

TEST_F(ResvanaLocationManagerTests, FindsPositionAndNearestCity)
{
    int cityNotices = 0;
    const Subscription notices = NotificationCenter::observe(ResvanaLocationManagerNearestCityDidUpdate, manager_.get(),
                                                             [&](const Notification &) { ++cityNotices; });
    manager_->start();
    ASSERT_TRUE(waitFor([&] { return manager_->currentCity() != nullptr; }));
    EXPECT_EQ(manager_->currentCity()->string(), "Lisbon");
    EXPECT_EQ(updates_, 1);
    EXPECT_TRUE(manager_->isAccurate());
    EXPECT_TRUE(ResvanaLocationManager::locationServicesAllowed());
    EXPECT_DOUBLE_EQ(RequestIdentity::current().latitude, lisbon.latitude);

    // A late response for an earlier position must not overwrite the newest one.
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "mobile.getNearbyCities"}, {"times", 1}});
    // This fix uses up the one delayed response. The request for Vienna that follows isn't delayed
    // and overtakes it.
    find(2000);
    DevicePosition::change([](DevicePosition &device) { device.coordinate = vienna; });
    ASSERT_TRUE(waitFor([&] { return manager_->currentCity()->string() == "Vienna"; }));
    // Waiting 300 ms outlasts the 200 ms delay, so the late response has had time to arrive and be
    // dropped. It must not cause a third notice either.
    EXPECT_FALSE(waitFor([&] { return manager_->currentCity()->string() != "Vienna"; }, 300));
    EXPECT_EQ(cityNotices, 2);
}

TEST_F(ResvanaLocationManagerTests, DoesNotPromptAgainAfterDenial)
{
    DevicePosition::change([](DevicePosition &device) { device.allowsWhenAsked = false; });
    manager_->start();
    ASSERT_TRUE(waitFor([&] { return !errors_.isEmpty(); }));
    EXPECT_FALSE(ResvanaLocationManager::locationServicesAllowed());
    EXPECT_FALSE(manager_->isUpdatingLocation());
    // Access is granted without another call of start(), so the manager has to notice the change
    // itself.
    DevicePosition::change([](auto &device) { device.authorization = CLAuthorizationStatus::AuthorizedAlways; });
    ASSERT_TRUE(waitFor([&] { return manager_->hasLocation(); })) << "updates resume after access is granted";
    EXPECT_TRUE(ResvanaLocationManager::locationServicesAllowed());
}

TEST_F(ResvanaLocationManagerTests, IgnoresStaleAndRedundantFixes)
{
    // A fix two minutes old is too stale to give a location, however good its accuracy.
    find(0, 50, 120);
    EXPECT_FALSE(manager_->hasLocation() || manager_->currentLocation());
    // An accuracy of 5000 metres gives a location that isn't accurate, while 4999 below is enough.
    // The fix with 6000 metres is worse and at the same place, so it adds no update.
    find(0, 5000);
    EXPECT_TRUE(manager_->hasLocation());
    EXPECT_FALSE(manager_->isAccurate());
    find(0, 6000);
    EXPECT_EQ(updates_, 1);
    find(20, 4999);
    EXPECT_TRUE(manager_->isAccurate()) << "a better fix of the same place";
    find(70, 10);
    EXPECT_EQ(updates_, 2);

    // Starting again forgets the location until a new fix arrives. The fix at 70 metres then
    // restores it but repeats the place reported last, so there is no update; 130 is 60 metres
    // further and gives one.
    manager_->start();
    find(5000, 50, 120);
    EXPECT_FALSE(manager_->hasLocation()) << "a stale fix is always ignored";
    find(70);
    EXPECT_TRUE(manager_->hasLocation());
    EXPECT_EQ(updates_, 2);
    find(130);
    EXPECT_EQ(updates_, 3);
}

TEST_F(ResvanaLocationManagerTests, StopsAfterFiveFixes)
{
    manager_->start();
    // While updates are running, an unknown location is only a passing state and isn't passed on
    // to the delegate.
    injectError(kCLErrorLocationUnknown);
    // The fixes are 1000 metres apart so that none is redundant. Four leave the manager running,
    // and the fifth stops it.
    for (int i = 1; i <= 4; ++i)
        find(i * 1000);
    EXPECT_TRUE(manager_->isUpdatingLocation());
    find(5000);
    EXPECT_FALSE(manager_->isUpdatingLocation());
    EXPECT_EQ(errors_, QList<int>());
    // Once the manager has stopped, the same error does reach the delegate, but the geocoding
    // error still doesn't.
    injectError(kCLErrorLocationUnknown);
    injectError(kCLErrorGeocodeFoundNoResult);
    EXPECT_EQ(errors_, QList<int>{kCLErrorLocationUnknown});
}

TEST_F(ResvanaLocationManagerTests, OffersAlwaysOnAccessToEligibleUsers)
{
    // Agrees at once, so an offer is complete when the call returns.
    struct AcceptedPrompt : LocationAccessPrompt
    {
        void show(std::function<void(bool)> completion) override
        {
            ++timesShown;
            completion(true);
        }
        int timesShown = 0;
    };
    const auto prompt = std::make_shared<AcceptedPrompt>();
    LocationAccessPrompt::plugIn(prompt);
    int handled = 0;
    const auto offer = [&] {
        manager_->askForBackgroundLocationAccessIfNeededWithCompletionHandler([&] { ++handled; });
    };
    offer();
    EXPECT_EQ(prompt->timesShown, 0) << "only eligible users are asked";
    // Variant one of this experiment makes the user eligible, and the same offer that did nothing
    // before now shows the prompt.
    const ExperimentVariant eligible("pb_destination_os_ask_location_access_always_iphone", 1);
    offer();
    EXPECT_EQ(CLLocationManager::authorizationStatus(), CLAuthorizationStatus::AuthorizedAlways);
    offer();
    EXPECT_EQ(prompt->timesShown, 1) << "no second prompt after agreeing";
    // Three offers were made and the handler ran once, so callers can't count on being called back
    // after each offer.
    EXPECT_EQ(handled, 1);
}

} // namespace
