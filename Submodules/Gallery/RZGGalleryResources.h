#pragma once

#include "Platform/Controls/UIImage.h"

// The texts and pictures that the application gives a gallery.
struct RZGGalleryResources
{
    QString title;
    UIImage thumbnailPlaceholder;
    UIImage roamingProtectionMark;
    // The accessible name of a photo; `number` starts at 1.
    std::function<QString(int number, int count)> photoName;
};
