/*
 * Turns a captured or supplied picture into a square photo and a thumbnail. A successful capture
 * goes through processImage, just like a picture from elsewhere, so both get the same treatment.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZStillCameraController.h"

#include "Core/Photos/Processors/RZDefaultPhotoProcessor.h"
#include "Core/Photos/Processors/RZResizePhotoProcessor.h"
#include "Core/Photos/Processors/RZSquareCropPhotoProcessor.h"
#include "Platform/Foundation/Weak.h"

// The thumbnail is scaled from the finished square, so both pictures show the same crop.
static RZStillCameraController::Photo prepare(const QImage &image)
{
    constexpr int thumbnailWidth = 400;
    const UIImage square =
        RZSquareCropPhotoProcessor().processPhoto(RZDefaultPhotoProcessor().processPhoto(UIImage(image)));
    return {square.bitmap(),
            RZResizePhotoProcessor::processorForResizingToWidth(thumbnailWidth).processPhoto(square).bitmap()};
}

bool RZStillCameraController::isCameraAvailable()
{
    using enum CameraAuthorizationStatus;
    const DeviceCamera &camera = DeviceCamera::current();
    return camera.isAvailable() && camera.authorization != Restricted && camera.authorization != Denied;
}

void RZStillCameraController::capturePictureAsync(Completion completion)
{
    // A failed capture reports an empty photo with the error and skips the processing.
    session_->captureStill(guarded(this, [this, completion](const QImage &picture, const Error &error) {
        if (error)
            completion({}, error);
        else
            processImage(picture, completion);
    }));
}

void RZStillCameraController::processImage(const QImage &image, Completion completion) const
{
    queue_.async([image, completion = std::move(completion)] {
        // The capture's initialiser runs prepare here on queue_, before the block is handed over,
        // so the main thread only runs the completion.
        DispatchQueue::main().async([photo = prepare(image), completion] { completion(photo, {}); });
    });
}
