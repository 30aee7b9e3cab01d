#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/URLLoading/URLSession.h"

// The session for image downloads. It has no response cache.
const URLSession &pictureSession();

// Turns the image upright and, if a size is given, scales and crops it to fill that. Null if the data isn't an image.
// Thread-safe.
UIImage decodeImage(QByteArray data, const QSize &filledPixels = {}, double scale = 1);
