#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/Locating/ResvanaLocationManagerDelegate.h"
#include "Platform/Foundation/Cancellable.h"
#include "Platform/Positioning/CLLocationManager.h"

// About the manager: a new position was taken over.
inline const QString ResvanaLocationManagerDidFinishNotification =
    QStringLiteral("ResvanaLocationManagerDidFinishNotification");
// About the manager as well; "error" is an Error.
inline const QString ResvanaLocationManagerDidFailNotification =
    QStringLiteral("ResvanaLocationManagerDidFailNotification");
// About the manager: it knows another city, or the same one anew.
inline const QString ResvanaLocationManagerNearestCityDidUpdate =
    QStringLiteral("ResvanaLocationManagerNearestCityDidUpdate");

// Where the device is, for the whole application. It looks until it has found enough, and knows the last position from
// then on. Main thread.
class ResvanaLocationManager : public Object, public CLLocationManagerDelegate
{
public:
    static const std::shared_ptr<ResvanaLocationManager> &sharedLocationManager();

    static bool locationServicesEnabled() { return CLLocationManager::locationServicesEnabled(); }
    // False once the user has refused, until they change their mind.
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
    // Since the last start: the position is up to date.
    bool hasLocation() const { return hasLocation_; }
    bool isAccurate() const { return hasLocation_ && currentLocation_->horizontalAccuracy < sufficientAccuracy; }
    // The nearest that the server knows.
    const std::shared_ptr<const City> &currentCity() const { return currentCity_; }
    void setCurrentCity(std::shared_ptr<const City> city) { currentCity_ = std::move(city); }

    // Travellers who may profit from it are asked to let the application know their position at any time. The handler
    // runs only when they were.
    void
    askForBackgroundLocationAccessIfNeededWithCompletionHandler(const std::function<void()> &completionHandler = {});
    void showCustomAlertForLocationAccessAlways();
    void askForBackgroundLocationAccess();

    // Shows the question in the application's own words, and says whether the traveller agreed.
    using AccessQuestion = std::function<void(std::function<void(bool isAccepted)> response)>;
    static void setAccessQuestion(AccessQuestion question);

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
    std::shared_ptr<Cancellable> citySearch_;
};
