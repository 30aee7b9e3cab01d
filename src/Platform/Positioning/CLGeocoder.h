#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Maps/CLPlacemark.h"

#include <memory>

class QUrl;

// Finds the address of a point and the point of an address, in the language asked for. It completes once on the queue,
// with placemarks or an error, unless it is cancelled before.
class CLGeocoder
{
public:
    using Completion = std::function<void(const std::vector<CLPlacemark> &placemarks, const Error &error)>;

    static RequestHandle reverseGeocodeLocation(const CLLocationCoordinate2D &location, const QString &language,
                                                DispatchQueue queue, Completion completion);
    static RequestHandle geocodeAddressString(const QString &address, const QString &language, DispatchQueue queue,
                                              Completion completion);

    // Where the system's own service stands. Main thread, before anything is asked.
    static void setService(const QUrl &address);
};
