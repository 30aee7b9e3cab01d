#pragma once

#include <QImage>

// The image as the content of a file; null if it can't be encoded. Thread-safe.
QByteArray pngData(const QImage &image);
// The quality is out of 100.
QByteArray jpegData(const QImage &image, int quality);
