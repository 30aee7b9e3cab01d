#pragma once

#include <QString>
#include <QUrl>

#include <optional>

// The author of a guest's photo.
struct RZGReviewPhotoInfo
{
    QString username;
    QString userAvatarURL;
    QString countryCode;
    quint64 timestamp = 0; // of the review, in seconds since 1970

    friend bool operator==(const RZGReviewPhotoInfo &, const RZGReviewPhotoInfo &) = default;
};

// One size of a photo, and what it shows.
struct PhotoURL
{
    qint64 ID = 0; // 0 when unknown
    QUrl URL;
    QString hotelId;
    QString roomId;                              // of photos of a room
    std::optional<RZGReviewPhotoInfo> info = {}; // of guests' photos

    // Ignores the size.
    bool isEqualToPhotoURL(const PhotoURL &other) const { return ID != 0 && ID == other.ID; }
    friend bool operator==(const PhotoURL &, const PhotoURL &) = default;
};
