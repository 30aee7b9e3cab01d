#pragma once

#include <QSizeF>
#include <QUrl>

// A Facebook user's profile picture at a size in points, from the image host.
QUrl facebookPictureURL(const QString &userID, const QSizeF &size);
