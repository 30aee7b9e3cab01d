/*
 * Holds the choice of which part of the photo the square keeps.
 */
#pragma once

#include "Core/Photos/Processors/RZPhotoProcessor.h"

// Cuts out the largest square.
class RZSquareCropPhotoProcessor : public RZPhotoProcessor
{
public:
    // Top and Bottom differ in height only; both start at the left edge.
    enum class CropPosition { Center = 1, Top, Bottom };

    explicit RZSquareCropPhotoProcessor(CropPosition position = CropPosition::Center) : cropPosition_(position) {}
    UIImage processPhoto(const UIImage &photo) const override;

private:
    CropPosition cropPosition_;
};
