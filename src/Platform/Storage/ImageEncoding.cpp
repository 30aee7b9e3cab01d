#include "Platform/Storage/ImageEncoding.h"

#include <QBuffer>

static QByteArray encoded(const QImage &image, const char *format, int quality)
{
    QBuffer file;
    return image.save(&file, format, quality) ? file.data() : QByteArray();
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
