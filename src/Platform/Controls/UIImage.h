#pragma once

#include "Platform/Layout/UIGeometry.h"

#include <QColor>
#include <QImage>

#include <functional>

class QPainter;

// Automatic shows a picture as it is, except on bars and system buttons.
enum class UIImageRenderingMode { Automatic, AlwaysOriginal, AlwaysTemplate };
enum class UIImageResizingMode { Tile, Stretch };

// A picture as views show it: a bitmap, and how it adapts to its place. The bitmap's device pixel ratio is the scale,
// sizes are in points. Copies share the bitmap.
class UIImage
{
public:
    UIImage() = default;
    UIImage(const QImage &bitmap) : bitmap_(bitmap) {}
    // From the application's resources; null when there is no such picture. A drawing takes the given size.
    static UIImage named(const QString &name, const QSizeF &size = {});
    // Whatever is painted, on nothing. As sharp as the screen unless the scale says otherwise.
    static UIImage drawn(const QSizeF &size, const std::function<void(QPainter &)> &draw, double scale = 0);

    bool isNull() const { return bitmap_.isNull(); }
    QSizeF size() const { return bitmap_.deviceIndependentSize(); }
    double scale() const { return bitmap_.devicePixelRatio(); }
    const QImage &bitmap() const { return bitmap_; }

    // Only what lies inside the caps takes another size.
    UIImage resizable(const UIEdgeInsets &caps, UIImageResizingMode mode = UIImageResizingMode::Tile) const;
    // One point after the left and the top cap stretches.
    UIImage stretchable(double leftCap, double topCap) const;
    bool isResizable() const { return isResizable_; }

    // A template gives only its shape; its colour is the tint of the view that shows it.
    UIImage withRenderingMode(UIImageRenderingMode mode) const;
    UIImageRenderingMode renderingMode() const { return renderingMode_; }

    // With a colour laid over whatever isn't transparent.
    UIImage shaded(const QColor &shade) const;

    // Seen in a mirror wherever texts are read from right to left.
    UIImage flippedForRightToLeft() const;

    // The bitmap as it looks in a view.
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
