#pragma once

#include "Core/PhotoReviews/Store/RZRPhoto.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Storage/Encrypted.h"

// The photos that a traveller took of one stay, at most one of each kind. Main thread only.
class RZRPhotoReview : public StoredObject
{
public:
    Encrypted<QString> resvanaID{this, "resvanaID"};
    Stored<qint64> userID{this, "userID"};     // whose photos they are; 0 while signed out, and in earlier versions
    Stored<bool> submitted{this, "submitted"}; // handed to the uploader
    ToMany<RZRPhoto> photos{this, "photos", "review", {.onRemoval = OnRemoval::Remove}};

    std::shared_ptr<RZRPhoto> photoWithTag(const QString &tag) const;

    // Adds a photo, or replaces the one with that tag. The photo is part of the review once the completion gets no
    // error; until then the review is unchanged. The completion runs on the main thread.
    void setImage(const QImage &image, const QString &tag, std::function<void(const Error &)> completion);
    Error removePhoto(const std::shared_ptr<RZRPhoto> &photo);
};
