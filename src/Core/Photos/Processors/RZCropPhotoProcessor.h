#pragma once

#include "Core/Photos/Processors/RZPhotoProcessor.h"

// Cuts out a rectangle, given in pixels. An empty one keeps the whole photo. Not used yet.
class RZCropPhotoProcessor : public RZPhotoProcessor
{
public:
    explicit RZCropPhotoProcessor(const QRect &rectToCrop = {}) : rectToCrop_(rectToCrop) {}
    UIImage processPhoto(const UIImage &photo) const override;

private:
    QRect rectToCrop_;
};
