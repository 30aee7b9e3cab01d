#include "Platform/Pictures/UIImagePickerController.h"

#include "Platform/Pictures/CameraScreen.h"
#include "Platform/Pictures/PictureLibraryViewController.h"
#include "Platform/Views/UIApplication.h"

void UIImagePickerControllerDelegate::imagePickerControllerDidCancel(UIImagePickerController &picker)
{
    picker.dismissViewController(true);
}

UIImagePickerController::UIImagePickerController(SourceType source, CameraDevice camera) : source_(source)
{
    setViewControllers({source == SourceType::Camera ? makeCamera(camera) : makeLibrary()});
}

std::shared_ptr<UIViewController> UIImagePickerController::makeLibrary()
{
    const auto library =
        std::make_shared<PictureLibraryViewController>(guarded(this, [this](const QImage &image) { picked(image); }));
    navigationItem(*library).setRightBarButtonItem(
        std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Cancel, guarded(this, [this] { cancel(); })));
    return library;
}

bool UIImagePickerController::isSourceTypeAvailable(SourceType source)
{
    return source == SourceType::PhotoLibrary || DeviceCamera::current().isAvailable();
}

void UIImagePickerController::setCropStep(PictureCropShape shape, const QString &title)
{
    cropStep_ = {shape, title.isEmpty() ? UIApplication::shared().systemText("Move and scale") : title};
}

void UIImagePickerController::setCameraOverlayView(const std::shared_ptr<UIView> &overlay)
{
    if (const auto camera = std::dynamic_pointer_cast<CameraScreen>(viewControllers().front()))
        camera->setOverlayView(overlay);
}

std::shared_ptr<UIViewController> UIImagePickerController::makeCamera(CameraDevice device)
{
    return std::make_shared<CameraScreen>(device == CameraDevice::Front ? CameraPosition::Front : CameraPosition::Back,
                                          guarded(this, [this](const QImage &picture) { picked(picture); }),
                                          guarded(this, [this] { cancel(); }));
}

void UIImagePickerController::picked(const QImage &picture)
{
    if (!cropStep_)
        return finish(picture, {});
    const auto crop = std::make_shared<PictureCropView>(picture, cropStep_->shape);
    pushViewController(std::make_shared<PictureScreen>(
                           crop, cropStep_->title, UIApplication::shared().systemText("Choose"),
                           guarded(this, [this, picture, crop] { finish(picture, crop->croppedPicture()); }),
                           guarded(this, [this] { popViewController(true); })),
                       true);
}

void UIImagePickerController::finish(const QImage &original, const QImage &edited)
{
    if (delegate_)
        delegate_->imagePickerControllerDidFinishPicking(*this, {original, edited});
}

void UIImagePickerController::cancel()
{
    if (delegate_)
        delegate_->imagePickerControllerDidCancel(*this);
    else
        dismissViewController(true);
}
