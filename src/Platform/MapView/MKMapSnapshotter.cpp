/*
 * Produces a still image in steps: a request fits a camera to the wanted rectangle, loads the
 * tiles for it, lets a scene render them and hands the result to the completion. The request holds
 * a reference to itself while it runs, so it doesn't depend on the caller keeping the handle. An
 * empty completion marks it as finished or cancelled.
 */
#include "Platform/MapView/MKMapSnapshotter.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapServices/MKError.h"
#include "Platform/MapView/Ground/MapTileLoader.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

namespace {

class SnapshotRequest : public CancellableRequest, public std::enable_shared_from_this<SnapshotRequest>
{
public:
    explicit SnapshotRequest(MKMapSnapshotter::Completion completion) : completion_(std::move(completion)) {}

    void start(const MKMapSnapshotOptions &options)
    {
        // A deliberate cycle. Both complete() and cancel() break it; a new way to end the request
        // must do so too.
        running_ = shared_from_this();
        if (options.size.isEmpty()) {
            fail(MKErrorUnknown);
            return;
        }
        scene_.camera = MapCamera{.size = options.size}.fitting(options.mapRect);
        scene_.screenScale = UIScreen::main().scale();
        scene_.style = {.type = options.mapType, .language = UIApplication::shared().language()};
        loader_.emplace([this] { render(); }).load(scene_.camera);
        // With nothing left to wait for, rendering starts at once.
        if (!loader_->isLoading())
            render();
    }

    bool inProgress() const override { return bool(completion_); }
    void cancel() override
    {
        completion_ = nullptr;
        running_ = nullptr;
    }

private:
    void render()
    {
        if (loader_->hasFailed()) {
            fail(MKErrorServerFailure);
            return;
        }
        scene_.tiles = loader_->tiles();
        scene_.render(
            [self = shared_from_this()](const QImage &image) { self->complete({image, self->scene_.camera}, {}); });
    }

    void fail(MKErrorCode code)
    {
        // Queued, so that a failure such as an empty size can't reach the completion before
        // start() has returned the handle, and loader_ isn't destroyed inside its own callback.
        DispatchQueue::main().async(
            [self = shared_from_this(), code] { self->complete({}, Error(MKErrorDomain, code)); });
    }

    void complete(const MKMapSnapshot &snapshot, const Error &error)
    {
        // The lambdas that call this method hold a reference too, so the request outlives this
        // line.
        running_ = nullptr;
        loader_.reset(); // it would request failed tiles again
        // Emptied before the call, so inProgress() is already false inside the completion. After
        // cancel() there is nothing to call.
        if (const auto completion = std::exchange(completion_, nullptr))
            completion(snapshot, error);
    }

    MKMapSnapshotter::Completion completion_;
    std::shared_ptr<SnapshotRequest> running_; // so that a detached request still completes
    MapScene scene_;
    std::optional<MapTileLoader> loader_;
};

} // namespace

QPointF MKMapSnapshot::pointForCoordinate(const CLLocationCoordinate2D &coordinate) const
{
    const MKMapPoint place = MKMapPointForCoordinate(coordinate);
    // At a scale of 0.5, a place 50 map points right of the visible edge is at x = 25.
    const MKMapRect shown = camera.visibleRect();
    return QPointF(place.x - shown.x, place.y - shown.y) * camera.scale;
}

RequestHandle MKMapSnapshotter::start(const MKMapSnapshotOptions &options, Completion completion)
{
    const auto request = std::make_shared<SnapshotRequest>(std::move(completion));
    request->start(options);
    return RequestHandle(request);
}
