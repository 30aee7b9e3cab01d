#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/Locating/ResvanaLocationManagerDelegate.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Positioning/CLLocationManager.h"

// Posted by the manager when it accepts a new position.
inline const QString ResvanaLocationManagerDidFinishNotification =
    QStringLiteral("ResvanaLocationManagerDidFinishNotification");
// Posted by the manager on failure; "error" is an Error.
inline const QString ResvanaLocationManagerDidFailNotification =
    QStringLiteral("ResvanaLocationManagerDidFailNotification");
// Posted by the manager when the nearest city is set, even if unchanged.
inline const QString ResvanaLocationManagerNearestCityDidUpdate =
    QStringLiteral("ResvanaLocationManagerNearestCityDidUpdate");

// The application-wide device location. Updates until it is accurate enough, then keeps the last position. Main thread
// only.
class ResvanaLocationManager : public Object, public CLLocationManagerDelegate
{
public:
    static const std::shared_ptr<ResvanaLocationManager> &sharedLocationManager();

    static bool locationServicesEnabled() { return CLLocationManager::locationServicesEnabled(); }
    // False while the user denies access.
    static bool locationServicesAllowed();
    static bool headingAvailable() { return CLLocationManager::headingAvailable(); }

    const Weak<ResvanaLocationManagerDelegate> &delegate() const { return delegate_; }
    void setDelegate(Weak<ResvanaLocationManagerDelegate> delegate) { delegate_ = std::move(delegate); }

    // Asks the user for permission the first time.
    void start();
    void stop();
    void startHeading();
    void stopHeading();
    bool isUpdatingLocation() const { return updatingLocation_; }

    const std::optional<CLLocation> &currentLocation() const { return currentLocation_; }
    // Whether a position was received since the last start().
    bool hasLocation() const { return hasLocation_; }
    bool isAccurate() const { return hasLocation_ && currentLocation_->horizontalAccuracy < sufficientAccuracy; }
    // The nearest city according to the server.
    const std::shared_ptr<const City> &currentCity() const { return currentCity_; }
    void setCurrentCity(std::shared_ptr<const City> city) { currentCity_ = std::move(city); }

    // Asks eligible users for always-on location access. The handler runs only if they were asked.
    void
    askForBackgroundLocationAccessIfNeededWithCompletionHandler(const std::function<void()> &completionHandler = {});
    void showCustomAlertForLocationAccessAlways();
    void askForBackgroundLocationAccess();

    void locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &locations) override;
    void locationManagerDidFailWithError(CLLocationManager &, const Error &error) override;
    void locationManagerDidChangeAuthorizationStatus(CLLocationManager &, CLAuthorizationStatus status) override;
    void locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &heading) override;

protected:
    CLLocationManager &locationManager();

private:
    static constexpr double sufficientAccuracy = 5000;

    bool isSignificantUpdate(const CLLocation &location) const;
    void setCurrentLocation(const CLLocation &location);
    void updateCurrentCity();

    std::shared_ptr<CLLocationManager> locationManager_;
    Weak<ResvanaLocationManagerDelegate> delegate_;
    std::optional<CLLocation> currentLocation_;
    int locationManagerUpdateCount_ = 0; // since the last start
    bool updatingLocation_ = false;
    bool hasLocation_ = false;
    std::shared_ptr<const City> currentCity_;
    RequestHandle citySearch_;
};
