#include "Platform/MapView/MKMapSnapshotter.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapServices/MKError.h"
#include "Platform/MapView/MapAtlas.h"
#include "Platform/Views/UIScreen.h"

namespace {

class SnapshotRequest : public CancellableRequest
{
public:
    explicit SnapshotRequest(MKMapSnapshotter::Completion completion) : completion_(std::move(completion)) {}

    bool inProgress() const override { return bool(completion_); }
    void cancel() override { completion_ = nullptr; }
    void complete(const MKMapSnapshot &snapshot, const Error &error)
    {
        if (const auto completion = std::exchange(completion_, nullptr))
            completion(snapshot, error);
    }

private:
    MKMapSnapshotter::Completion completion_;
};

} // namespace

QPointF MKMapSnapshot::pointForCoordinate(const CLLocationCoordinate2D &coordinate) const
{
    const MKMapPoint place = MKMapPointForCoordinate(coordinate);
    const MKMapRect shown = camera.visibleRect();
    return QPointF(place.x - shown.x, place.y - shown.y) * camera.scale;
}

RequestHandle MKMapSnapshotter::start(const MKMapSnapshotOptions &options, Completion completion)
{
    const auto request = std::make_shared<SnapshotRequest>(std::move(completion));
    if (options.size.isEmpty()) {
        DispatchQueue::main().async([request] { request->complete({}, Error(MKErrorDomain, MKErrorUnknown)); });
        return RequestHandle(request);
    }
    const MapCamera camera = MapCamera{.size = options.size}.fitting(options.mapRect);
    DispatchQueue::background().async([=, screenScale = UIScreen::main().scale()] {
        const MKMapSnapshot snapshot{MapAtlas().picture(camera, screenScale), camera};
        DispatchQueue::main().async([=] { request->complete(snapshot, {}); });
    });
    return RequestHandle(request);
}
