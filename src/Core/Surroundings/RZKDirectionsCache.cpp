/*
 * Answers a request for directions from memory if the same route was fetched before, else asks the
 * map service and stores a successful answer. Both paths return a handle that can cancel, and both
 * deliver on the main queue, so callers needn't know which one was taken.
 */
#include "Core/Surroundings/RZKDirectionsCache.h"

#include "Platform/Foundation/Singletons.h"

namespace {

// The delivery of a cached route, which its caller can cancel like a request.
struct CachedDelivery : CancellableRequest
{
    bool inProgress() const override { return isPending; }
    void cancel() override { isPending = false; }

    bool isPending = true;
};

} // namespace

// "%f" writes six decimals, so coordinates that differ only beyond these share a route. The
// transport type is part of the key, to keep walking routes apart from others.
static QString routeKey(const MKDirectionsRequest &request)
{
    const CLLocationCoordinate2D &from = request.source.placemark.coordinate;
    const CLLocationCoordinate2D &to = request.destination.placemark.coordinate;
    return QString::asprintf("%f|%f|%f|%f|%d", from.latitude, from.longitude, to.latitude, to.longitude,
                             int(request.transportType));
}

RZKDirectionsCache &RZKDirectionsCache::sharedInstance()
{
    return singleton<RZKDirectionsCache>();
}

RequestHandle RZKDirectionsCache::calculateDirections(const MKDirectionsRequest &request,
                                                      MKDirections::Completion handler)
{
    const QString key = routeKey(request);
    if (const MKDirectionsResponse *cached = directionsCache_.object(key)) {
        const auto delivery = std::make_shared<CachedDelivery>();
        // The response is copied into the block, because the cache may drop its own object before
        // the block runs.
        DispatchQueue::main().async([delivery, response = *cached, handler = std::move(handler)] {
            // The handle and the block share this flag. After cancel() it is false and the handler
            // is skipped; otherwise it is cleared first, so the request no longer counts as in
            // progress while the handler runs.
            if (std::exchange(delivery->isPending, false))
                handler(response, {});
        });
        return RequestHandle(delivery);
    }
    return MKDirections::calculateDirections(
        request, DispatchQueue::main(),
        [this, key, handler = std::move(handler)](const MKDirectionsResponse &response, const Error &error) {
            // The cache owns this copy and deletes it when newer routes need the room.
            if (!error)
                directionsCache_.insert(key, new MKDirectionsResponse(response));
            handler(response, error);
        });
}
