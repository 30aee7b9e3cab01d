/*
 * Runs the picking of a picture as a navigation stack whose root is either the library or the
 * camera. Both roots report to picked or cancel. Without a crop step the picture goes straight to
 * the delegate. With one, a reduced preview is made on the background queue and shown in a pushed
 * crop screen, and the chosen area is then cut from the full picture, again on the background
 * queue. Results return to the main queue before they touch the picker or its delegate.
 */
#include "Platform/Pictures/UIImagePickerController.h"

#include "Platform/Foundation/DispatchQueue.h"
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
    // The library needs no hardware, so the device is asked only for the camera.
    return source == SourceType::PhotoLibrary || DeviceCamera::current().isAvailable();
}

void UIImagePickerController::setCropStep(PictureCropShape shape, const QString &title)
{
    // The default title is filled in here, so showCropStep can use the stored one as it is.
    cropStep_ = {shape, title.isEmpty() ? UIApplication::shared().systemText("Move and scale") : title};
}

void UIImagePickerController::setCameraOverlayView(const std::shared_ptr<UIView> &overlay)
{
    // Looks at the bottom of the stack, since a crop screen may lie on top. The cast gives null
    // for a library root.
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
    // Scaling and cutting a large picture would block the main thread.
    const auto show = guarded(this, [this, picture](const QImage &preview) { showCropStep(picture, preview); });
    DispatchQueue::background().async([picture, show] {
        constexpr int longestSide = 1600;
        // Fits the picture into a square of 1600 without ever enlarging it: 4000 x 3000 becomes
        // 1600 x 1200, while 800 x 600 would grow to 1600 x 1200 and is bounded back to 800 x 600.
        const QSize size =
            picture.size().scaled(longestSide, longestSide, Qt::KeepAspectRatio).boundedTo(picture.size());
        // The capture is initialised while the block is being built, so the scaling runs on the
        // background queue and only show runs on the main one.
        DispatchQueue::main().async(
            [show, preview = picture.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)] { show(preview); });
    });
}

void UIImagePickerController::showCropStep(const QImage &picture, const QImage &preview)
{
    // Two quick picks each start a scaling. The first preview to arrive pushes its screen, and the
    // second finds two controllers and is dropped.
    if (viewControllers().size() > 1) // after a double tap
        return;
    const auto view = std::make_shared<PictureCropView>(preview, cropStep_->shape);
    const auto choose = [this, picture, view] {
        const auto cropped = guarded(this, [this, picture](const QImage &edited) { finish(picture, edited); });
        // The area is read from the view here, before the work leaves for the background queue,
        // where the view must not be used.
        DispatchQueue::background().async([picture, cropped, area = view->cropArea()] {
            DispatchQueue::main().async([cropped, edited = PictureCropView::crop(picture, area)] { cropped(edited); });
        });
    };
    pushViewController(
        std::make_shared<PictureScreen>(view, cropStep_->title, UIApplication::shared().systemText("Choose"),
                                        guarded(this, choose), guarded(this, [this] { popViewController(true); })),
        true);
}

void UIImagePickerController::finish(const QImage &original, const QImage &edited)
{
    // A crop that ends late, or a second tap on the button, can arrive while the picker is closing
    // and is then not reported.
    if (delegate_ && !isBeingDismissed())
        delegate_->imagePickerControllerDidFinishPicking(*this, {original, edited});
}

void UIImagePickerController::cancel()
{
    if (delegate_)
        delegate_->imagePickerControllerDidCancel(*this);
    else
        dismissViewController(true);
}
