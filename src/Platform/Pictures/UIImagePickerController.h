#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Pictures/PictureCropView.h"

class UIImagePickerController;

enum class UIImagePickerControllerSourceType { PhotoLibrary, Camera };
enum class UIImagePickerControllerCameraDevice { Rear, Front };

struct PickedImage
{
    UIImage originalImage;
    UIImage editedImage; // null without the crop step
};

class UIImagePickerControllerDelegate
{
public:
    virtual ~UIImagePickerControllerDelegate() = default;
    // The delegate dismisses the picker.
    virtual void imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image) = 0;
    // Dismisses the picker by default.
    virtual void imagePickerControllerDidCancel(UIImagePickerController &picker);
};

// Lets the user choose a picture from the Pictures folder or take one, and crop it. Configure it before presenting it.
class UIImagePickerController : public UINavigationController
{
public:
    using SourceType = UIImagePickerControllerSourceType;
    using CameraDevice = UIImagePickerControllerCameraDevice;

    explicit UIImagePickerController(SourceType source = SourceType::PhotoLibrary,
                                     CameraDevice camera = CameraDevice::Rear);

    static bool isSourceTypeAvailable(SourceType source);

    SourceType sourceType() const { return source_; }
    void setImagePickerDelegate(Weak<UIImagePickerControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    // Adds a step in which the user crops the picture to a square. The title defaults to the system's.
    void setCropStep(PictureCropShape shape, const QString &title = {});
    // Lies over the camera's picture. Ignored by the library.
    void setCameraOverlayView(const std::shared_ptr<UIView> &overlay);

private:
    struct CropStep
    {
        PictureCropShape shape;
        QString title;
    };

    std::shared_ptr<UIViewController> makeLibrary();
    std::shared_ptr<UIViewController> makeCamera(CameraDevice camera);
    void picked(const QImage &picture);
    void showCropStep(const QImage &picture, const QImage &preview);
    void finish(const QImage &original, const QImage &edited);
    void cancel();

    const SourceType source_;
    std::optional<CropStep> cropStep_;
    Weak<UIImagePickerControllerDelegate> delegate_;
};
