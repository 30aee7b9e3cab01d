/*
 * Works out the target size from the photo's size, then scales the bitmap to it.
 */
#include "Core/Photos/Processors/RZResizePhotoProcessor.h"

UIImage RZResizePhotoProcessor::processPhoto(const UIImage &photo) const
{
    // A null photo has no width or height to divide by.
    if (photo.isNull())
        return {};
    // For example, 1000 x 333 resized to a width of 500 gives 500 x 166.5, which becomes 500 x
    // 166.
    const QSizeF size = resized(photo.size());
    return withScaleOfOne(
        photo.bitmap().scaled(int(size.width()), int(size.height()), Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
}

QSizeF RZResizePhotoProcessor::resized(const QSizeF &size) const
{
    switch (type_) {
    case Type::Ratio: return size * target_;
    case Type::Width: return {target_, size.height() * target_ / size.width()};
    case Type::Height: return {size.width() * target_ / size.height(), target_};
    }
    Q_UNREACHABLE();
}
