#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Pictures/CameraFeed.h"

#include <deque>

class CALayer;

// The live picture of a camera, and stills taken with it. While the application is in the background, the camera is off
// and stills wait. Main thread only.
class CaptureSession : public Object
{
public:
    using Completion = std::function<void(const QImage &picture, const Error &error)>;

    explicit CaptureSession(CameraPosition position);

    // Shows the live picture while the session runs. Filled by default.
    const std::shared_ptr<CALayer> &previewLayer() const { return previewLayer_; }

    // Asks for access first, if the user hasn't been asked. Stops again without access or a camera.
    void start();
    // Stills that haven't been taken fail.
    void stop();
    // Stills are taken one after another. Completes later; fails if the session is stopped.
    void captureStill(Completion completion);

private:
    void open();
    void takeNextStill();
    void finishStill(const QImage &picture, const Error &error);

    const CameraPosition position_;
    const std::shared_ptr<CALayer> previewLayer_;
    std::unique_ptr<CameraFeed> feed_;
    std::deque<Completion> waiting_;
    Subscription timeout_;
    Subscriptions stateChanges_; // of the application
    bool isStarted_ = false, isInBackground_ = false;
};
