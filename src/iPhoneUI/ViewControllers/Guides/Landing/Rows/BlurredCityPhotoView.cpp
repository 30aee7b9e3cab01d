#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/BlurredCityPhotoView.h"

#include "Core/Images/URLImage.h"
#include "UI/ViewUtilities/ImageEffects.h"

BlurredCityPhotoView::BlurredCityPhotoView(const QUrl &photo) : photo_(std::make_shared<URLImage>(photo))
{
    constexpr double width = 640; // more would be lost in the blur
    setAlpha(0);
    setClipsToBounds(true);
    setContentMode(UIViewContentMode::ScaleAspectFill);
    photo_->setFilledSize({width, width}, ImageCropping::None);
    photo_->loadWithCallback(guarded(this, [this](const UIImage &image, const Error &error, bool) {
        if (!error)
            blurredImageFromImage(image, guarded(this, [this](const UIImage &blurred) { showBlurred(blurred); }));
    }));
}

void BlurredCityPhotoView::showBlurred(const UIImage &image)
{
    setImage(image);
    UIView::animate(0.6, [this] { setAlpha(0.6); });
}
