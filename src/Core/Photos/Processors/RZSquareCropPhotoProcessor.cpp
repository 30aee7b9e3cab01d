/*
 * Takes the shorter side as the square's side and moves the square along the photo as the position
 * asks.
 */
#include "Core/Photos/Processors/RZSquareCropPhotoProcessor.h"

UIImage RZSquareCropPhotoProcessor::processPhoto(const UIImage &photo) const
{
    const QImage &bitmap = photo.bitmap();
    const int side = std::min(bitmap.width(), bitmap.height());
    // This is already the place for Top. For 300 x 200 the side is 200, and Center moves it to
    // (50, 0).
    QRect square(0, 0, side, side);
    if (cropPosition_ == CropPosition::Center)
        square.moveTo((bitmap.width() - side) / 2, (bitmap.height() - side) / 2);
    else if (cropPosition_ == CropPosition::Bottom)
        square.moveTop(bitmap.height() - side);
    return withScaleOfOne(bitmap.copy(square));
}
