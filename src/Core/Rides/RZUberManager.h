#pragma once

#include "Core/Rides/RideEstimate.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Maps/MapGeometry.h"

#include <QUrl>

class Hotel;

inline constexpr std::string_view uberRideExperiment = "destos_uber_ride_everyone_iphone";

inline const QString RZUberErrorDomain = QStringLiteral("RZUberErrorDomain");
enum RZUberErrorCode { RZUberErrorBadResponse = 1, RZUberErrorDistanceTooFar = 523, RZUberErrorNotAvailable = 524 };

using RideParameters = QMap<QString, QString>;

// A ride from the user's location to the property.
RideParameters rideParametersTo(const Hotel &hotel);
void setRidePickup(RideParameters &parameters, const QString &name, const CLLocationCoordinate2D &location);

// The client of the ride-hailing service. Main thread only.
class RZUberManager : public Object
{
public:
    using Completion = std::function<void(const RideEstimates &, const Error &)>;

    explicit RZUberManager(QString languageString) : languageString_(std::move(languageString)) {}

    // Estimates that were loaded before complete at once, before this returns.
    RequestHandle getPrice(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to, Completion completion);

    static bool uberAppInstalled();
    static void launchUberAppWithParameters(const RideParameters &parameters);
    static void openUberInBrowser();
    // Launches the service's application if it is installed, and opens its sign-up page otherwise.
    static void handOff(const RideParameters &parameters);

    static void setService(const QUrl &address);

private:
    const QString languageString_;
    QHash<QUrl, RideEstimates> cache_;
};
