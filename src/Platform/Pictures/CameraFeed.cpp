/*
 * Opens either the host's camera or a simulated one, which delivers a fixed image: one frame when
 * it opens and a still for each request.
 */
#include "Platform/Pictures/CameraFeed.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Pictures/HostCameraFeed.h"

namespace {

class SimulatedCameraFeed : public CameraFeed
{
public:
    SimulatedCameraFeed(const QImage &view, Callbacks callbacks) : view_(view), callbacks_(std::move(callbacks))
    {
        // Captures copies instead of this, because the feed may be gone when the queue gets to it.
        DispatchQueue::main().async([show = callbacks_.frame, view] { show(view); });
    }

    void takeStill() override
    {
        DispatchQueue::main().async([deliver = callbacks_.still, view = view_] {
            // Read when the result is delivered, so a change made after takeStill() still counts.
            if (DeviceCamera::current().fails)
                deliver({}, Error(cameraErrorDomain, 0));
            else
                deliver(view, {});
        });
    }

private:
    const QImage view_;
    const Callbacks callbacks_;
};

} // namespace

std::unique_ptr<CameraFeed> CameraFeed::open(CameraPosition position, Callbacks callbacks)
{
    const DeviceCamera &camera = DeviceCamera::current();
    if (camera.isSimulated())
        return std::make_unique<SimulatedCameraFeed>(camera.viewFrom(position), std::move(callbacks));
    return std::make_unique<HostCameraFeed>(position, std::move(callbacks));
}
