#pragma once

#include "Platform/Controls/UIImage.h"

// Images drawn at the screen's scale. Sizes are in points.
UIImage imageFromColor(const QColor &color, const QSizeF &size = {1, 1}, double cornerRadius = 0,
                       const QColor &backgroundColor = Qt::transparent);
// Stretchable, with fixed rounded corners.
UIImage resizableImageFromColor(const QColor &color, const QColor &backgroundColor, int cornerRadius);
UIImage circle(int size, const QColor &color);
UIImage filledCircle(int size, const QColor &color, int border, const QColor &borderColor);
UIImage imageForCheckMarkInCircle(double size, const QColor &color, const QColor &fillColor = Qt::transparent,
                                  double borderWidth = 1);

// Centres the second image on the first.
UIImage mergeImages(const UIImage &first, const UIImage &second);
UIImage scaledToSize(const UIImage &image, const QSizeF &size);
UIImage imageByOverlayingImage(const UIImage &image, const QColor &backgroundColor, const QSizeF &size,
                               double cornerRadius);
UIImage imageWithBorderPadding(const UIImage &image, int padding);
UIImage imageByApplyingAlpha(const UIImage &image, double alpha);
UIImage greyscaleImage(const UIImage &image);
// Fills the image's shape with one colour.
UIImage tintedImage(const UIImage &image, const QColor &color);
UIImage roundedImage(const UIImage &image);
// Opaque where it was transparent, for masks
UIImage imageWithInvertedAlpha(const UIImage &image);
// For web pages
QString dataUriForHTML(const UIImage &image);

UIImage flagForCountry(const QString &countryCode);
UIImage flagForLanguage(const QString &languageCode);
