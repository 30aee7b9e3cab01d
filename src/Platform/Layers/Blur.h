#pragma once

#include <QImage>

// What lies beyond the edge of a picture: more of what is there, or nothing.
enum class BlurEdge { Extended, Transparent };

// Comes close to a Gaussian blur of that standard deviation, in pixels. For pictures of one or four bytes a pixel.
QImage blurred(QImage image, double deviation, BlurEdge edge);
