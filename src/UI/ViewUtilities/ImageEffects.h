#pragma once

#include "Platform/Controls/UIImage.h"

// Blurs, saturates and tints the image. The radius is in points. Areas outside the mask stay sharp.
UIImage applyBlur(const UIImage &image, double radius, const QColor &tintColor, double saturationDeltaFactor,
                  const UIImage &maskImage = {});
UIImage applyLightEffect(const UIImage &image);
UIImage applyExtraLightEffect(const UIImage &image);
UIImage applyDarkEffect(const UIImage &image);
UIImage applyTintEffect(const UIImage &image, const QColor &color);

// Runs on a serial background queue and completes on the main thread.
void blurredImageFromImage(const UIImage &image, std::function<void(const UIImage &)> completion, double radius = 30);
