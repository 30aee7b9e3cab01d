#pragma once

#include "Platform/Controls/UIImage.h"

// The picture blurred, its colours strengthened, and a tint over it. The radius is in points. A mask leaves the rest of
// the picture sharp.
UIImage applyBlur(const UIImage &image, double radius, const QColor &tintColor, double saturationDeltaFactor,
                  const UIImage &maskImage = {});
UIImage applyLightEffect(const UIImage &image);
UIImage applyExtraLightEffect(const UIImage &image);
UIImage applyDarkEffect(const UIImage &image);
UIImage applyTintEffect(const UIImage &image, const QColor &color);

// Works elsewhere, one picture after the other, and completes on the main thread.
void blurredImageFromImage(const UIImage &image, std::function<void(const UIImage &)> completion, double radius = 30);
