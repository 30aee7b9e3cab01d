#include "Platform/Pictures/UIImagePickerController.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Pictures/PictureLibraryViewController.h"
#include "Platform/Pictures/PictureScreen.h"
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

std::shared_ptr<UIViewController> UIImagePickerController::makeCamera(CameraDevice device)
{
    const DeviceCamera &camera = DeviceCamera::current();
    const bool isFront = device == CameraDevice::Front ? !camera.frontView.isNull() : camera.rearView.isNull();
    const QImage seen = isFront ? camera.frontView : camera.rearView;
    const auto viewfinder = std::make_shared<UIImageView>();
    viewfinder->setContentMode(UIViewContentMode::ScaleAspectFit);
    viewfinder->setImage(seen);
    return std::make_shared<PictureScreen>(viewfinder, QString(), UIApplication::shared().systemText("Take photo"),
                                           guarded(this, [this, seen] { picked(seen); }),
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
