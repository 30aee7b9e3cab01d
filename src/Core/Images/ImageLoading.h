#pragma once

#include "Core/Images/ImageCropping.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/URLLoading/URLSession.h"

// The session for image downloads. It has no response cache.
const URLSession &pictureSession();

// Turns the image upright and, if a size is given, scales it to fill that. Null if the data isn't an image.
// Thread-safe.
UIImage decodeImage(const QByteArray &data, const QSize &filledPixels = {}, double scale = 1,
                    ImageCropping cropping = ImageCropping::ToSize);
// The downloaded image as it is in the disk cache; null if it isn't there. Thread-safe.
QByteArray cachedImageData(const QUrl &url);
// The key of an image in the disk cache, which doesn't depend on the host for static content.
QUrl diskCacheURL(const QUrl &url);
