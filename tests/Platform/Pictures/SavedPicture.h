#pragma once

#include "Platform/Storage/UserFiles.h"

#include <QBuffer>
#include <QImage>

// Puts a photo into the library of the image picker.
inline void savePicture(const QString &name, const QSize &size = {600, 400}, const QColor &color = Qt::darkYellow)
{
    QImage picture(size, QImage::Format_RGB32);
    picture.fill(color);
    QBuffer jpeg;
    picture.save(&jpeg, "JPEG");
    UserFiles::save(UserFiles::Folder::Pictures, name, "jpg", jpeg.data());
}
