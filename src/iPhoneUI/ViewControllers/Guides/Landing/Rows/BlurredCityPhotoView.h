#pragma once

#include "Platform/Controls/UIImageView.h"

class URLImage;

// A blurred photo for the background. It fades in once it has been loaded and blurred.
class BlurredCityPhotoView : public UIImageView
{
public:
    explicit BlurredCityPhotoView(const QUrl &photo);

private:
    void showBlurred(const UIImage &image);

    const std::shared_ptr<URLImage> photo_;
};
