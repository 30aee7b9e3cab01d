/*
 * Encodes through a second QImage that has the pixels but none of the text or color profile
 * attached to the first.
 */
#include "Platform/Storage/ImageEncoding.h"

#include <QBuffer>
#include <QColorSpace>

static QByteArray encoded(QImage image, const char *format, int quality)
{
    if (image.colorSpace().isValid())
        image.convertToColorSpace(QColorSpace::SRgb); // the usual one, which needs no profile in the file
    // This constructor borrows the buffer without copying, so `image` has to outlive `pixels`.
    QImage pixels(image.constBits(), image.width(), image.height(), image.bytesPerLine(), image.format());
    pixels.setColorTable(image.colorTable());
    QBuffer file;
    return pixels.save(&file, format, quality) ? file.data() : QByteArray();
}

QByteArray pngData(const QImage &image)
{
    constexpr int defaultCompression = -1;
    return encoded(image, "PNG", defaultCompression);
}

QByteArray jpegData(const QImage &image, int quality)
{
    return encoded(image, "JPEG", quality);
}
