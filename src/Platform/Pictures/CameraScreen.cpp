/*
 * Shows the live preview of a capture session and takes a still at the press of a button. The
 * session runs from viewWillAppear() until viewDidDisappear(). A still goes to the callback given
 * at construction, and an error leads to an alert after which the user can try again.
 */
#include "Platform/Pictures/CameraScreen.h"

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Layers/CALayer.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"

CameraScreen::CameraScreen(CameraPosition position, std::function<void(const QImage &)> taken, Action cancel)
    : CameraScreen(std::make_shared<CaptureSession>(position), std::move(taken), std::move(cancel))
{
}

// The base class is initialized before the members, so the session is still there for
// previewLayer() and is moved into session_ only afterwards.
CameraScreen::CameraScreen(std::shared_ptr<CaptureSession> session, std::function<void(const QImage &)> taken,
                           Action cancel)
    : PictureScreen(
          std::make_shared<UIView>(QRectF(), session->previewLayer()), QString(),
          UIApplication::shared().systemText("Take photo"), [this] { takePicture(); }, std::move(cancel)),
      session_(std::move(session)), taken_(std::move(taken))
{
    session_->previewLayer()->setContentsGravity(ContentsGravity::ResizeAspect);
}

void CameraScreen::setOverlayView(const std::shared_ptr<UIView> &overlay)
{
    // Lets touches pass through the overlay to the views below.
    overlay->setUserInteractionEnabled(false);
    addFillingSubview(*content(), overlay);
}

void CameraScreen::viewWillAppear(bool animated)
{
    PictureScreen::viewWillAppear(animated);
    session_->start();
}

void CameraScreen::viewDidDisappear(bool animated)
{
    PictureScreen::viewDidDisappear(animated);
    session_->stop();
}

void CameraScreen::takePicture()
{
    // A second press while a still is pending does nothing, since a camera feed accepts one
    // request at a time.
    if (std::exchange(isTaking_, true))
        return;
    session_->captureStill(guarded(this, [this](const QImage &picture, const Error &error) {
        // Reset on success and failure alike, or the button would stay without effect.
        isTaking_ = false;
        if (!error)
            return taken_(picture);
        // The error may arrive after the screen has gone, when there is nothing to present an
        // alert on.
        if (!isVisible())
            return;
        const UIApplication &application = UIApplication::shared();
        const auto alert = std::make_shared<UIAlertController>(application.systemText("Cannot take the photo"),
                                                               application.systemText("Please try again"),
                                                               UIAlertControllerStyle::Alert);
        alert->addAction(std::make_shared<UIAlertAction>(application.systemText("Done"), UIAlertActionStyle::Default));
        presentViewController(alert, true);
    }));
}
