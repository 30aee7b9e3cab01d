/*
 * Decodes downloaded or stored image data to the size at which it is shown, and defines the keys
 * under which that data lies in the disk cache. Writers and readers of the cache both have to go
 * through diskCacheURL, or they miss each other's entries.
 */
#include "Core/Images/ImageLoading.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/ImageDecoding.h"

static QImage filling(const QSize &place, const QImage &bitmap, ImageCropping cropping)
{
    if (place.isEmpty() || bitmap.isNull())
        return bitmap;
    // Scaled as a whole, a picture of one row of pixels would take gigabytes.
    constexpr int mostOverhang = 4;
    const QSize most = cropping == ImageCropping::None ? mostOverhang * place : place;
    // To fill 100 by 100, a bitmap of 400 by 200 would become 200 by 100, and ToSize limits that
    // to 100 by 100. The part with this shape is the middle 200 by 200, which is cut out before
    // the scaling.
    const QSize filled = bitmap.size().scaled(place, Qt::KeepAspectRatioByExpanding).boundedTo(most);
    // Rounding can make a very narrow part 0 pixels wide, so at least one pixel is kept.
    QRect part({}, filled.scaled(bitmap.size(), Qt::KeepAspectRatio).expandedTo({1, 1}));
    part.moveCenter(bitmap.rect().center());
    return bitmap.copy(part).scaled(filled, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

UIImage decodeImage(const QByteArray &data, const QSize &filledPixels, double scale, ImageCropping cropping)
{
    QImage bitmap = filling(filledPixels, decodedImage(data), cropping);
    // Convert to the format that paints fastest.
    bitmap.convertTo(bitmap.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    bitmap.setDevicePixelRatio(scale);
    return bitmap;
}

QUrl diskCacheURL(const QUrl &url)
{
    const QUrl assets = RZServerConfigurationManager::serverConfiguration()->staticAssetsUrl;
    // Images from elsewhere keep their full address, as the same path on two hosts can be two
    // pictures.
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

const URLSession &pictureSession()
{
    return singleton([] { return URLSession({.headers = {{"User-Agent", userAgentString()}}, .cache = nullptr}); });
}
