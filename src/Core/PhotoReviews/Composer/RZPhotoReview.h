#pragma once

#include <QUuid>
#include <QVariantMap>

#include <optional>
#include <vector>

// One photo of an RZPhotoReview: a picture and its thumbnail, in JPEG files. Read them with PhotoFiles::load().
struct RZPRPhoto
{
    QString ID = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    size_t photoType = 0; // the index in photoTypes
    bool isSubmitted = false;
    qint64 userID = 0; // who submitted it; 0 while signed out

    QString photoPath() const { return pathWithBaseName("photo"); }
    QString thumbnailPath() const { return pathWithBaseName("thumb"); }

private:
    QString pathWithBaseName(const QString &baseName) const;
};

// The photos that the composer and the camera screen took of one stay, at most one of each type.
struct RZPhotoReview
{
    enum class Status { New = 0, Submitted = 4 }; // Submitted even if photos were added later

    QString resvanaId;
    Status reviewStatus = Status::New;
    std::vector<RZPRPhoto> photos; // oldest first

    std::optional<RZPRPhoto> photoWithType(size_t photoType) const;
    // Returns the removed photo.
    std::optional<RZPRPhoto> takePhoto(size_t photoType);

    QVariantMap encodeToDictionary() const;
    static RZPhotoReview decodeFromDictionary(const QVariantMap &saved);
};
