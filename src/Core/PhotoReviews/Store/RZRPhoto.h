#pragma once

#include "Core/PhotoReviews/Store/RZRBackgroundTask.h"

#include <QImage>

class RZRPhotoReview;

// One picture of a photo review. The picture itself is a file, because writing it to the store would block the main
// thread.
class RZRPhoto : public StoredObject
{
public:
    Stored<QString> identifier{this, "identifier"};
    Stored<QString> tag{this, "tag"};          // what it shows, as the server names it
    Stored<bool> submitted{this, "submitted"}; // may be uploaded
    Stored<qint64> userID{this, "userID"};     // who submitted it; 0 while signed out
    Stored<int> refusals{this, "refusals"};    // uploads that the server answered but didn't accept
    ToOne<RZRPhotoReview> review{this, "review"};
    ToMany<RZRPhotoUploadTask> photoUploadTasks{this, "photoUploadTasks", "photo", {.onRemoval = OnRemoval::Remove}};
    ToMany<RZRTokenDownloadTask> tokenDownloadTasks{
        this, "tokenDownloadTasks", "photo", {.onRemoval = OnRemoval::Remove}};

    bool uploaded() const;
    bool uploading() const;
    // Then it can't be taken back.
    bool mayHaveArrived() const { return int(photoUploadTasks().size()) > refusals(); }
    bool downloadingToken() const;
    // Oldest first.
    std::vector<std::shared_ptr<RZRPhotoUploadTask>> photoUploadTasksWithState(RZRBackgroundTask::State state) const;
    std::vector<std::shared_ptr<RZRTokenDownloadTask>>
    tokenDownloadTasksWithState(RZRBackgroundTask::State state) const;

    // Scaled down to `longestSide` pixels; null if the file is missing or damaged. The completion runs on the main
    // thread.
    void loadImage(int longestSide, std::function<void(const QImage &)> completion) const;
    QString imagePath() const { return imagePathFor(identifier()); }
    static QString imagePathFor(const QString &identifier);
};
