#pragma once

#include <QString>
#include <QUrl>

// One size of a photo, and what it shows.
struct PhotoURL
{
    qint64 ID = 0; // 0 when unknown
    QUrl URL;
    QString hotelId;
    QString roomId; // of photos of a room

    // Ignores the size.
    bool isEqualToPhotoURL(const PhotoURL &other) const { return ID != 0 && ID == other.ID; }
    friend bool operator==(const PhotoURL &, const PhotoURL &) = default;
};
