#pragma once

#include <QImage>

// How pixels beyond the image's edge are treated.
enum class BlurEdge { Extended, Transparent };

// Approximates a Gaussian blur with the given standard deviation in pixels. Supports 8-bit and 32-bit images.
QImage blurred(QImage image, double deviation, BlurEdge edge);
