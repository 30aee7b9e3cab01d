#include "servers/Photos/PaintedScene.h"

QImage paintedScene(const WorldPhoto &, QSize size)
{
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    return image;
}
