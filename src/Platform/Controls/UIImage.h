#pragma once

#include "Platform/Layout/UIGeometry.h"

#include <QColor>
#include <QImage>

#include <functional>

class QPainter;

// Automatic draws the original colours, except in bars and system buttons.
enum class UIImageRenderingMode { Automatic, AlwaysOriginal, AlwaysTemplate };
enum class UIImageResizingMode { Tile, Stretch };

// A bitmap with its resizing and rendering modes. The bitmap's device pixel ratio is the scale; sizes are in points.
// Copies share the bitmap.
class UIImage
{
public:
    UIImage() = default;
    UIImage(const QImage &bitmap) : bitmap_(bitmap) {}
    // Loads an image from the application's resources; null if it doesn't exist. An SVG is rendered at the given size.
    static UIImage named(const QString &name, const QSizeF &size = {});
    // Draws on a transparent background. The scale defaults to the screen's.
    static UIImage drawn(const QSizeF &size, const std::function<void(QPainter &)> &draw, double scale = 0);

    bool isNull() const { return bitmap_.isNull(); }
    QSizeF size() const { return bitmap_.deviceIndependentSize(); }
    double scale() const { return bitmap_.devicePixelRatio(); }
    const QImage &bitmap() const { return bitmap_; }

    // Only the area inside the caps is resized.
    UIImage resizable(const UIEdgeInsets &caps, UIImageResizingMode mode = UIImageResizingMode::Tile) const;
    // Stretches the one point that follows the left and top caps.
    UIImage stretchable(double leftCap, double topCap) const;

    // A template image is a mask that is filled with the view's tint colour.
    UIImage withRenderingMode(UIImageRenderingMode mode) const;
    UIImageRenderingMode renderingMode() const { return renderingMode_; }

    // Overlays the non-transparent pixels with a colour.
    UIImage shaded(const QColor &shade) const;

    // Mirrored in right-to-left layouts.
    UIImage flippedForRightToLeft() const;

    // The bitmap after resizing, tinting and mirroring.
    QImage adapted(const QSizeF &size, const QColor &tint, bool isRightToLeft) const;

    friend bool operator==(const UIImage &, const UIImage &) = default;

private:
    QImage resized(const QSizeF &size) const;

    QImage bitmap_;
    UIEdgeInsets caps_;
    UIImageResizingMode resizingMode_ = UIImageResizingMode::Tile;
    UIImageRenderingMode renderingMode_ = UIImageRenderingMode::Automatic;
    bool isResizable_ = false;
    bool flips_ = false;
};
