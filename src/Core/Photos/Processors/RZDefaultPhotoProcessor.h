#pragma once

#include "Core/Photos/Processors/RZPhotoProcessor.h"

// Redraws a photo with one pixel for each point. It is upright already, because decodeImage() turns it.
class RZDefaultPhotoProcessor : public RZPhotoProcessor
{
public:
    UIImage processPhoto(const UIImage &photo) const override
    {
        return withScaleOfOne(
            photo.bitmap().scaled(photo.size().toSize(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
    }
};
