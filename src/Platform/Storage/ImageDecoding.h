#pragma once

#include <QImage>

// Decodes a JPEG, PNG, GIF or WebP image and turns it upright. Null for any other content. Use it for all images that
// don't come with the application: QImage::fromData() also reads SVG, which can name local files to show or to wait
// for. Thread-safe.
QImage decodedImage(QByteArray data);
