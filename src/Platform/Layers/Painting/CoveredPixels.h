#pragma once

#include <QRegion>
#include <QTransform>

class CALayer;

// Removes the pixels within `clip` that a layer or its sublayers cover completely, so that nothing below them needs to
// be painted. Small layers are ignored. The transform leads from the superlayer's coordinates to pixels.
// Returns false after a layer that shows what lies behind it: that needs the pixels which layers above it cover.
bool removeCoveredPixels(QRegion &region, const CALayer &layer, const QTransform &toPixels, const QRect &clip);
