#include "Core/Images/ImageLoading.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/Singletons.h"

#include <QBuffer>
#include <QImageReader>

static QImage filling(const QSize &place, const QImage &bitmap, ImageCropping cropping)
{
    if (place.isEmpty() || bitmap.isNull())
        return bitmap;
    const QImage scaled = bitmap.scaled(place, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation);
    if (cropping == ImageCropping::None)
        return scaled;
    return scaled.copy(QRect({(scaled.width() - place.width()) / 2, (scaled.height() - place.height()) / 2}, place));
}

UIImage decodeImage(QByteArray data, const QSize &filledPixels, double scale, ImageCropping cropping)
{
    QBuffer buffer(&data);
    QImageReader reader(&buffer);
    reader.setAutoTransform(true);
    QImage bitmap = filling(filledPixels, reader.read(), cropping);
    // Convert to the format that paints fastest.
    bitmap.convertTo(bitmap.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    bitmap.setDevicePixelRatio(scale);
    return bitmap;
}

QUrl diskCacheURL(const QUrl &url)
{
    const QUrl assets = RZServerConfigurationManager::serverConfiguration()->staticAssetsUrl;
    if (url.authority() != assets.authority())
        return url;
    QUrl onDisk = url;
    onDisk.setScheme("tovrane");
    onDisk.setAuthority({});
    return onDisk;
}

QByteArray cachedImageData(const QUrl &url)
{
    return URLCache::sharedCache().cachedDataForURL(diskCacheURL(url));
}

QByteArray pngData(const UIImage &image)
{
    QBuffer png;
    image.bitmap().save(&png, "PNG");
    return png.data();
}

const URLSession &pictureSession()
{
    return singleton([] { return URLSession({.headers = {{"User-Agent", userAgentString()}}, .cache = nullptr}); });
}
