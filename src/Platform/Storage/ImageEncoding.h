#pragma once

#include <QImage>

// The image as the content of a file; null if it can't be encoded. The file has only the pixels, because users publish
// it: an image can also contain its author's name and where it was taken. Thread-safe.
QByteArray pngData(const QImage &image);
// The quality is out of 100.
QByteArray jpegData(const QImage &image, int quality);
