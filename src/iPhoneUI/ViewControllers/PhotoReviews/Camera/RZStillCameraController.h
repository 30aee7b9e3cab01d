#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Pictures/CaptureSession.h"

// Takes photos, and prepares these and others for a review. The completions run on the main thread, in the order of the
// calls.
class RZStillCameraController : public Object
{
public:
    // Upright and square.
    struct Photo
    {
        QImage image, thumbnail;
    };
    using Completion = std::function<void(const Photo &photo, const Error &error)>;

    // Access to a camera that exists; not yet being asked for it counts.
    static bool isCameraAvailable();

    const std::shared_ptr<CALayer> &previewLayer() const { return session_->previewLayer(); }
    void start() { session_->start(); }
    void teardown() { session_->stop(); }

    void capturePictureAsync(Completion completion);
    void processImage(const QImage &image, Completion completion) const;

private:
    const std::shared_ptr<CaptureSession> session_ = std::make_shared<CaptureSession>(CameraPosition::Back);
    const DispatchQueue queue_{"session queue"};
};
