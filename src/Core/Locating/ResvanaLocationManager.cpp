/*
 * Runs the device's location updates and spreads what they bring. A fix that is fresh and differs
 * enough from the stored one becomes the current location, goes into the request identity, starts
 * a search for the nearest city and is announced by notification and delegate. Updates end after a
 * number of accepted fixes or on certain errors, and start() begins a new round. A refusal flag,
 * shared by all instances, follows the fixes, errors and authorization changes. The last methods
 * lead the user to always-on access.
 */
#include "Core/Locating/ResvanaLocationManager.h"

#include "Core/Locating/LocationAccessPrompt.h"
#include "Core/Networking/LocationCalls/CitySearch.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Positioning/CLError.h"
#include "Platform/Views/UIApplication.h"

#include <QUrl>

namespace {

constexpr int enoughUpdates = 5;
constexpr const char *alwaysAccessExperiment = "pb_destination_os_ask_location_access_always_iphone";

// Returns a reference, so callers assign to the shared flag through it. It lives outside the class
// instance so that the static locationServicesAllowed() can read it without creating a manager.
bool &isRefused()
{
    return singleton([] { return false; });
}

QString nameOf(CLAuthorizationStatus status)
{
    switch (status) {
    case CLAuthorizationStatus::NotDetermined: return "Not Determined";
    case CLAuthorizationStatus::Restricted: return "Restricted";
    case CLAuthorizationStatus::Denied: return "Denied";
    case CLAuthorizationStatus::AuthorizedAlways: return "Allowed Always";
    case CLAuthorizationStatus::AuthorizedWhenInUse: return "Allowed When In Use";
    }
    // A status not listed above is tracked with an empty name.
    return "";
}

void logStatus(const QString &event, CLAuthorizationStatus status)
{
    EventLog::skrell(event, QVariantMap{{"current_status", int(status)}});
}

} // namespace

const std::shared_ptr<ResvanaLocationManager> &ResvanaLocationManager::sharedLocationManager()
{
    return singleton([] { return std::make_shared<ResvanaLocationManager>(); });
}

bool ResvanaLocationManager::locationServicesAllowed()
{
    return !isRefused();
}

CLLocationManager &ResvanaLocationManager::locationManager()
{
    constexpr double hundredMeters = 100, distanceFilter = 500;
    if (!locationManager_) {
        locationManager_ = std::make_shared<CLLocationManager>();
        locationManager_->setDelegate(this);
        locationManager_->setDesiredAccuracy(hundredMeters);
        locationManager_->setDistanceFilter(distanceFilter);
    }
    return *locationManager_;
}

void ResvanaLocationManager::start()
{
    // A repeated call must not reset the count, or the running round would take more fixes than
    // intended.
    if (updatingLocation_)
        return;
    locationManagerUpdateCount_ = 0;
    updatingLocation_ = true;
    // Only the flag is cleared. currentLocation_ stays, so the first fix of the new round is still
    // compared with the last known position.
    hasLocation_ = false;
    const CLAuthorizationStatus status = CLLocationManager::authorizationStatus();
    // Updates are requested below without waiting for the user's answer.
    if (status == CLAuthorizationStatus::NotDetermined) {
        locationManager().requestWhenInUseAuthorization();
        logStatus("request_when_in_use_location_authorization", status);
    }
    locationManager().startUpdatingLocation();
}

void ResvanaLocationManager::stop()
{
    if (!updatingLocation_)
        return;
    locationManager().stopUpdatingLocation();
    updatingLocation_ = false;
}

void ResvanaLocationManager::startHeading()
{
    start();
    locationManager().startUpdatingHeading();
}

void ResvanaLocationManager::stopHeading()
{
    locationManager().stopUpdatingHeading();
    stop();
}

// At an unchanged position, a fix counts only if it improves on an inaccurate one.
bool ResvanaLocationManager::isSignificantUpdate(const CLLocation &location) const
{
    constexpr double samePlace = 100;
    // With a stored accuracy of 6000 m, a fix 50 m away with 3000 m is accepted. With a stored
    // accuracy of 4000 m, a fix 50 m away is ignored however precise it is.
    return !currentLocation_ || metersBetween(currentLocation_->coordinate, location.coordinate) >= samePlace
        || (currentLocation_->horizontalAccuracy >= sufficientAccuracy
            && location.horizontalAccuracy < currentLocation_->horizontalAccuracy);
}

void ResvanaLocationManager::locationManagerDidUpdateLocations(CLLocationManager &,
                                                               const std::vector<CLLocation> &locations)
{
    constexpr qint64 freshSeconds = 60;
    // Only the last fix of a batch is considered. The absolute difference also rejects timestamps
    // that lie ahead of the clock: 59 seconds either way pass, 60 don't.
    if (locations.empty() || std::abs(locations.back().timestamp.secsTo(Calendar::now())) >= freshSeconds)
        return;
    isRefused() = false;
    // Set even if the fix is then ignored, because it confirms the stored position. isAccurate()
    // relies on currentLocation_ being set whenever this is true, which holds because the first
    // fix is always significant.
    hasLocation_ = true;
    if (!isSignificantUpdate(locations.back()))
        return;
    setCurrentLocation(locations.back());
    ++locationManagerUpdateCount_;
    NotificationCenter::post(ResvanaLocationManagerDidFinishNotification, this);
    if (delegate_)
        delegate_->locationManagerDidUpdateToLocation(*this, *currentLocation_);
    // Ignored fixes don't count towards the limit. This stops the location updates but not the
    // heading.
    if (locationManagerUpdateCount_ >= enoughUpdates)
        stop();
}

void ResvanaLocationManager::locationManagerDidFailWithError(CLLocationManager &, const Error &error)
{
    // Assigned on every failure, so an error other than a denial clears an earlier refusal.
    isRefused() = error.code() == kCLErrorDenied;
    // An unknown location is usually temporary and the system keeps trying, so before enough fixes
    // were accepted it is neither reported nor ends the updates. Denial and network errors do both
    // at once.
    const bool shouldStop = error.code() == kCLErrorLocationUnknown && locationManagerUpdateCount_ >= enoughUpdates;
    if (!shouldStop && error.code() != kCLErrorDenied && error.code() != kCLErrorNetwork)
        return;
    NotificationCenter::post(ResvanaLocationManagerDidFailNotification, this, {{"error", QVariant::fromValue(error)}});
    if (delegate_)
        delegate_->locationManagerDidFailWithError(*this, error);
    stop();
}

void ResvanaLocationManager::locationManagerDidChangeAuthorizationStatus(CLLocationManager &,
                                                                         CLAuthorizationStatus status)
{
    logStatus("location_authorization_status_changed", status);
    // While the user hasn't decided, the flag keeps its value.
    if (status != CLAuthorizationStatus::NotDetermined)
        isRefused() = !isAuthorized(status);
    // Resumes after a denial had stopped the updates. If they are still running, start() returns
    // at once.
    if (isAuthorized(status))
        start();
    GoogleAnalyticsHelper::trackEvent("Location Request Response", "Location Access Request", nameOf(status));
}

void ResvanaLocationManager::locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &heading)
{
    if (delegate_)
        delegate_->locationManagerDidUpdateHeading(*this, heading);
}

void ResvanaLocationManager::setCurrentLocation(const CLLocation &location)
{
    currentLocation_ = location;
    // The identity gets the new position before the city search starts.
    RequestIdentity::change([&](RequestIdentity &identity) {
        identity.latitude = location.coordinate.latitude;
        identity.longitude = location.coordinate.longitude;
    });
    updateCurrentCity();
}

void ResvanaLocationManager::updateCurrentCity()
{
    citySearch_ = nearestCitiesForCoordinate(
        currentLocation_->coordinate, 0, DispatchQueue::main(), [this](const auto &cities, const Error &) {
            // Without a result, failed searches included, the previous city stays and nothing is
            // posted.
            if (cities.empty())
                return;
            setCurrentCity(cities.front());
            NotificationCenter::post(ResvanaLocationManagerNearestCityDidUpdate, this);
        });
}

void ResvanaLocationManager::askForBackgroundLocationAccessIfNeededWithCompletionHandler(
    const std::function<void()> &completionHandler)
{
    // The experiment is consulted last, so trackVariant() isn't called for users who already have
    // the access or whose device can't use it.
    if (CLLocationManager::authorizationStatus() == CLAuthorizationStatus::AuthorizedAlways
        || !CLLocationManager::significantLocationChangeMonitoringAvailable()
        || trackVariant(alwaysAccessExperiment) != 1)
        return;
    showCustomAlertForLocationAccessAlways();
    if (completionHandler)
        completionHandler();
}

void ResvanaLocationManager::showCustomAlertForLocationAccessAlways()
{
    // The prompt holds only a weak reference, as the answer may come after the manager is gone.
    // The goal is tracked even then: 1 for accepted, 2 for declined.
    LocationAccessPrompt::current().show([self = Weak<ResvanaLocationManager>(this)](bool isAccepted) {
        if (isAccepted && self)
            self->askForBackgroundLocationAccess();
        trackCustomGoal(isAccepted ? 1 : 2, alwaysAccessExperiment);
    });
}

void ResvanaLocationManager::askForBackgroundLocationAccess()
{
    // Access while in use falls under the default as well, so those users are sent to the
    // settings.
    switch (CLLocationManager::authorizationStatus()) {
    case CLAuthorizationStatus::NotDetermined: locationManager().requestAlwaysAuthorization(); break;
    case CLAuthorizationStatus::AuthorizedAlways: break;
    default:
        // The system prompts only once; afterwards the user has to change it in the settings.
        UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString));
    }
}
