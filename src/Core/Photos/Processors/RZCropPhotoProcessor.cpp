/*
 * Copies the part of the rectangle that lies on the photo, or gives a null image if none does.
 */
#include "Core/Photos/Processors/RZCropPhotoProcessor.h"

UIImage RZCropPhotoProcessor::processPhoto(const UIImage &photo) const
{
    if (rectToCrop_.isEmpty())
        return withScaleOfOne(photo.bitmap());
    // QImage::copy() would fill the area beyond the edges with blank pixels.
    const QRect inside = rectToCrop_.intersected(photo.bitmap().rect());
    return inside.isEmpty() ? UIImage() : withScaleOfOne(photo.bitmap().copy(inside));
}
