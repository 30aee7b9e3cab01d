#pragma once

#include "Platform/Pictures/CaptureSession.h"
#include "Platform/Pictures/PictureScreen.h"

// Takes one picture. A failure is reported here, and the user can try again.
class CameraScreen : public PictureScreen
{
public:
    CameraScreen(CameraPosition position, std::function<void(const QImage &)> taken, Action cancel);

    // Lies over the live picture and receives no touches.
    void setOverlayView(const std::shared_ptr<UIView> &overlay);

    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;

private:
    CameraScreen(std::shared_ptr<CaptureSession> session, std::function<void(const QImage &)> taken, Action cancel);
    void takePicture();

    const std::shared_ptr<CaptureSession> session_;
    const std::function<void(const QImage &)> taken_;
    bool isTaking_ = false;
};
