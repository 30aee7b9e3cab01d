/*
 * Detects the format from the data itself and decodes only if it is one of four accepted formats.
 */
#include "Platform/Storage/ImageDecoding.h"

#include <QBuffer>
#include <QImageReader>
#include <QSet>

QImage decodedImage(QByteArray data)
{
    static const QSet<QByteArray> formats{"jpeg", "png", "gif", "webp"};
    QBuffer buffer(&data);
    QImageReader reader(&buffer);
    reader.setAutoTransform(true);
    return formats.contains(reader.format()) ? reader.read() : QImage();
}
