#pragma once

#include "Platform/Controls/UIImage.h"

// One step in preparing a photo for upload or sharing. Results have a scale of 1. Thread-safe.
class RZPhotoProcessor
{
public:
    virtual ~RZPhotoProcessor() = default;
    virtual UIImage processPhoto(const UIImage &photo) const = 0;

protected:
    static UIImage withScaleOfOne(QImage bitmap)
    {
        bitmap.setDevicePixelRatio(1);
        return bitmap;
    }
};
