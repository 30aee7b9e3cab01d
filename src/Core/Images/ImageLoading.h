#pragma once

#include "Core/Images/ImageCropping.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/URLLoading/URLSession.h"

// The session for image downloads. It has no response cache.
const URLSession &pictureSession();

// Turns the image upright and, if a size is given, scales it to fill that. Null if the data isn't an image.
// Thread-safe.
UIImage decodeImage(QByteArray data, const QSize &filledPixels = {}, double scale = 1,
                    ImageCropping cropping = ImageCropping::ToSize);
// Thread-safe.
QByteArray pngData(const UIImage &image);
