#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Maps/CLPlacemark.h"

#include <memory>

class QUrl;

// Forward and reverse geocoding in the given language. Unless cancelled, the completion runs once on the queue, with
// placemarks or an error.
class CLGeocoder
{
public:
    using Completion = std::function<void(const std::vector<CLPlacemark> &placemarks, const Error &error)>;

    static RequestHandle reverseGeocodeLocation(const CLLocationCoordinate2D &location, const QString &language,
                                                DispatchQueue queue, Completion completion);
    static RequestHandle geocodeAddressString(const QString &address, const QString &language, DispatchQueue queue,
                                              Completion completion);

    // Sets the geocoding service's URL. Call on the main thread before the first request.
    static void setService(const QUrl &address);
};
