/*
 * Makes a small picture in one colour, red by default.
 */
#pragma once

#include <QImage>

inline QImage picture(QColor color = Qt::red)
{
    QImage image(40, 30, QImage::Format_RGB32);
    image.fill(color);
    return image;
}
