#pragma once

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionHandler.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/URLLoading/URLSession.h"

// Uploads photos in two steps: it requests an upload token, writes token and photo to a file, and sends that. An upload
// continues after a restart, in a background session named by the photo. Subclasses keep a record of each photo. Main
// thread only.
//
// The file is kept until the server has accepted or refused it, and is sent again with the same token, which the server
// accepts only once. So a photo whose response was lost doesn't arrive twice.
class PhotoUploader : public RZBackgroundURLSessionHandler, public URLSessionDelegate
{
public:
    // Continues the photos that are neither sent nor on their way, for example after a restart.
    void resumeUploads();

protected:
    enum class Step { Token, Upload };
    using ReadJPEG = std::function<QByteArray()>; // runs off the main thread

    // The arguments describe the photo to the server. The PIN of a reservation "bn" is added to each request, so that
    // it isn't stored with the photo. `userID` is that of RequestIdentity when the user submitted the photo; without
    // one, anyone may send it. Does nothing while the photo is on its way, another user is signed in, the device is
    // offline or the reservation isn't known; resumeUploads() is called when that changes.
    void startUpload(const QString &photoID, qint64 userID, QVariantMap tokenArguments, ReadJPEG readJPEG);
    bool isUploading(const QString &photoID) const { return uploads_.contains(photoID); }
    // Deletes the upload token and the copy of the photo that a failed upload left.
    static void giveUp(const QString &photoID);
    // Whether the server won't accept this token or this picture later either.
    static bool isRefusal(const Error &error);

    virtual void resumePendingPhotos() = 0;
    // The step isn't taken if this returns an error.
    virtual Error willTakeStep(const QString &, Step) { return {}; }
    virtual void didTakeStep(const QString &photoID, Step step, const Error &error) = 0;
    virtual bool allowCellularAccess() const { return true; }

private:
    struct Upload
    {
        RequestHandle tokenRequest;
        std::optional<URLSession> session;
        QByteArray response;
    };

    void receiveToken(const QString &photoID, const QString &token, const ReadJPEG &readJPEG);
    void sendBody(const QString &photoID);
    void finish(const QString &photoID, Step step, const Error &error);

    void setupSessionWithIdentifier(const QString &photoID) override;
    void taskDidReceiveData(URLSessionTask &task, const QByteArray &data) override;
    void taskDidComplete(URLSessionTask &task, const Error &error) override;

    std::map<QString, Upload> uploads_; // on their way, by photo
};

inline const QString photoUploadErrorDomain = QStringLiteral("PhotoUploadError");
