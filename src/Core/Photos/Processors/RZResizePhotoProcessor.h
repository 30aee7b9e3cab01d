/*
 * Offers three ways to state the target size, through named functions that pair a kind of target
 * with its number.
 */
#pragma once

#include "Core/Photos/Processors/RZPhotoProcessor.h"

// Scales a photo and keeps its proportions. Sizes are truncated to whole pixels.
class RZResizePhotoProcessor : public RZPhotoProcessor
{
public:
    // The ratio is a factor for both sides, not width to height: 0.5 turns 800 x 600 into 400 x
    // 300.
    static RZResizePhotoProcessor processorForAspectRatio(double ratio) { return {Type::Ratio, ratio}; }
    static RZResizePhotoProcessor processorForResizingToWidth(double width) { return {Type::Width, width}; }
    static RZResizePhotoProcessor processorForResizingToHeight(double height) { return {Type::Height, height}; }

    UIImage processPhoto(const UIImage &photo) const override;

private:
    enum class Type { Ratio, Width, Height };

    RZResizePhotoProcessor(Type type, double target) : type_(type), target_(target) {}
    QSizeF resized(const QSizeF &size) const;

    Type type_;
    // A factor for Type::Ratio, otherwise the length of the named side.
    double target_;
};
