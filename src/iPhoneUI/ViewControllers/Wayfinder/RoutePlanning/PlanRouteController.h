#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Maps/MapGeometry.h"

#include <QUrl>

#include <functional>
#include <optional>

class Hotel;
class UIViewController;

enum class MapsApplication { Apple, Google };

// Shows a property, or the way there, in a maps application. With two of them, the user chooses.
class PlanRouteController
{
public:
    // Runs once, with nothing if no application was opened.
    using Completion = std::function<void(std::optional<MapsApplication>)>;

    // The key names the caller in events, and can be empty.
    PlanRouteController(std::shared_ptr<Hotel> hotel, UIViewController &source, const QString &eventLogKey);

    static bool isGoogleMapsInstalled();

    void showLocationWithCompletion(const Completion &completion = {}) const;
    void planRouteWithCompletion(const Completion &completion = {}) const;
    void planRouteFromCurrentLocationWithRealCompletion(const Completion &completion) const;
    void planRouteFromLocationCoordinate(const CLLocationCoordinate2D &start, const Completion &completion) const;
    // Lets the user search for the start.
    void planRouteFromOtherLocationWithCompletion(const Completion &completion) const;

private:
    void planRouteFrom(const std::optional<CLLocationCoordinate2D> &start, const Completion &completion) const;
    void trackPlannedRoute(const QString &from, MapsApplication application) const;

    std::shared_ptr<Hotel> hotel_;
    Weak<UIViewController> source_;
    QString eventLogKey_;
};
