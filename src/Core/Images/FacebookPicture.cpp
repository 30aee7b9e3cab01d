/*
 * Builds a picture's address with the size in pixels: 50 by 50 points at a scale of 2 ask for 100
 * by 100.
 */
#include "Core/Images/FacebookPicture.h"

#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/Views/UIScreen.h"

QUrl facebookPictureURL(const QString &userID, const QSizeF &size)
{
    const QSize pixels = (size * UIScreen::main().scale()).toSize();
    return ServerURLFunctions::staticAssetURL(
        QString("v2.0/%1/picture?width=%2&height=%3")
            .arg(QUrl::toPercentEncoding(userID), QString::number(pixels.width()), QString::number(pixels.height())));
}
