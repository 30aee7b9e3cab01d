#pragma once

#include "Core/PhotoReviews/Uploads/RZPhotoUploadHandler.h"

#include <QImage>

// Uploads photos that signed-in users took of a property without a reservation. After an expired session they wait
// until the same user returns. Those that haven't started when the user signs out are dropped.
class RZDeeplinkPhotoUploadHandler : public RZPhotoUploadHandler
{
public:
    static constexpr const char *handlerIdentifier = "RZDeeplinkPhotoUploadHandler";
    static std::shared_ptr<RZDeeplinkPhotoUploadHandler> instance();
    RZDeeplinkPhotoUploadHandler();

    // Writes the photo to a file first. If that succeeds, it is uploaded even if the application is closed.
    void uploadPhoto(const QImage &photo, qint64 hotelID, std::function<void(const Error &)> completion);

private:
    void userChanged();
    void dropWaitingPhotos(std::optional<qint64> exceptOfUser);
    void photoUploaderDidCompleteUpload(const QString &photoID) override;
    void photoUploaderDidFailToUpload(const QString &photoID, const Error &error) override;

    const Subscription sessionEnd_, profileChange_;
};
