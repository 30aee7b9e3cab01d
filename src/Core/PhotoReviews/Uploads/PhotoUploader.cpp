/*
 * Takes a photo from token request to finished upload, with uploads_ as the mark of what is under
 * way. startUpload() asks for a token, receiveToken() writes token and picture into a body file,
 * and sendBody() hands that file to a background session. A body file that already exists leads
 * straight to sendBody(). willTakeStep() can stop a step before it starts, and finish() reports
 * the outcome to didTakeStep().
 */
#include "Core/PhotoReviews/Uploads/PhotoUploader.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Uploads/RZRMultipartFormData.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QFile>
#include <QJsonDocument>

namespace {

QString bodyPath(const QString &photoID)
{
    const QString folder = AppFolders::applicationSupport() + "/PhotoUploads";
    AppFolders::make(folder);
    return folder + u'/' + photoID;
}

// The boundary is the photo's identifier, so that a repeated upload can name it in its headers.
Error writeBody(const QString &photoID, const QString &token, const QByteArray &jpeg)
{
    // An empty array means that the picture couldn't be read. Failing here leaves no body file
    // that a later attempt would send.
    if (jpeg.isEmpty())
        return {fileErrorDomain, int(FileError::CannotRead)};
    RZRMultipartFormData form(photoID);
    form.appendFormData(token.toUtf8(), "token");
    form.appendFileData(jpeg, "upload", "photo.jpg", "image/jpeg");
    return replaceFile(bodyPath(photoID), form.HTTPBody());
}

Error uploadError(int status, const QByteArray &response)
{
    constexpr int accepted = 200, acceptedEarlier = 409;
    // A 409 means that an earlier upload arrived, so it counts as success. A 200 with an empty
    // response becomes an error with code 200, which isRefusal() doesn't match, so the file is
    // kept and can be sent again.
    if (status == acceptedEarlier || (status == accepted && !response.isEmpty()))
        return {};
    const QVariantMap answer = QJsonDocument::fromJson(response).toVariant().toMap();
    return {
        photoUploadErrorDomain, status, {{"type", "Photo Upload Error"}, {"message", stringForKey(answer, "message")}}};
}

} // namespace

void PhotoUploader::resumeUploads()
{
    // The sessions of an earlier run are looked up first, so they are set up before this lookup completes.
    registeredSessionIDs(guarded(this, [this](const QStringList &) { resumePendingPhotos(); }));
}

void PhotoUploader::startUpload(const QString &photoID, qint64 userID, QVariantMap tokenArguments, ReadJPEG readJPEG)
{
    if (isUploading(photoID) || (userID != 0 && userID != RequestIdentity::current().userID))
        return;
    // The token in this file may have been used already, so the file is sent as it is and no new
    // token is requested.
    if (QFile::exists(bodyPath(photoID)))
        return sendBody(photoID);

    if (const QString number = stringForKey(tokenArguments, "bn"); !number.isEmpty()) {
        const auto resvana = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
        if (!resvana)
            return;
        tokenArguments.insert("pincode", resvana->resvana_pincode);
    }
    // Reachability is tested first, because willTakeStep() may record an attempt, and being
    // offline shouldn't count as one.
    if (!NetworkMonitor::reaches(ServerURLFunctions::jsonHost()) || willTakeStep(photoID, Step::Token))
        return;
    uploads_[photoID].tokenRequest = RPCManager::call(
        "mobile.getToken", tokenArguments,
        [=, this](const QVariant &response) {
            receiveToken(photoID, stringRepresentationForKey(response.toMap(), "token"), readJPEG);
        },
        [=, this](const Error &error) { finish(photoID, Step::Token, error); });
}

void PhotoUploader::giveUp(const QString &photoID)
{
    QFile::remove(bodyPath(photoID));
}

bool PhotoUploader::isRefusal(const Error &error)
{
    return error.domain() == photoUploadErrorDomain && error.code() >= 400 && error.code() < 500;
}

void PhotoUploader::receiveToken(const QString &photoID, const QString &token, const ReadJPEG &readJPEG)
{
    if (token.isEmpty())
        return finish(photoID, Step::Token,
                      {photoUploadErrorDomain, 0, {{"type", "Token Error"}, {"message", "The response has no token"}}});
    const auto written = guarded(this, [=, this](const Error &error) {
        // This has to come before sendBody(): it erases the entry of the token step, and
        // sendBody() makes a new one for the session.
        finish(photoID, Step::Token, error);
        if (!error)
            sendBody(photoID);
    });
    PhotoFiles::queue().async([=] {
        const Error error = writeBody(photoID, token, readJPEG());
        DispatchQueue::main().async([=] { written(error); });
    });
}

void PhotoUploader::sendBody(const QString &photoID)
{
    if (willTakeStep(photoID, Step::Upload))
        return;
    // Registered before the task starts, so that the session can be found and set up again after a
    // restart.
    registerSessionID(photoID);
    setupSessionWithIdentifier(photoID);
    const URLRequest request{.url = ServerURLFunctions::uploadURL(),
                             .method = "POST",
                             .headers = {{"Content-Type", RZRMultipartFormData(photoID).contentType()}}};
    const auto task = uploads_[photoID].session->uploadTask(request, bodyPath(photoID));
    task->setDescription(photoID);
    task->resume();
}

void PhotoUploader::finish(const QString &photoID, Step step, const Error &error)
{
    // Erased first, because didTakeStep() may start the photo again at once, and startUpload()
    // does nothing while an entry exists.
    uploads_.erase(photoID);
    didTakeStep(photoID, step, error);
}

void PhotoUploader::setupSessionWithIdentifier(const QString &photoID)
{
    URLSessionConfiguration configuration = URLSessionConfiguration::background(photoID);
    configuration.allowsCellularAccess = allowCellularAccess();
    // Creates the entry if there is none, so isUploading() is also true for a session that is set
    // up again after a restart.
    uploads_[photoID].session.emplace(configuration, this);
}

void PhotoUploader::taskDidReceiveData(URLSessionTask &task, const QByteArray &data)
{
    uploads_[task.description()].response += data;
}

void PhotoUploader::taskDidComplete(URLSessionTask &task, const Error &error)
{
    const QString photoID = task.description();
    const Error failure = error ? error : uploadError(task.response().status, uploads_[photoID].response);
    // The file must go before finish() reports, or an immediate retry would find it and repeat the
    // refused token. After a 413 the retry asks for a new token; after a 500 it sends the same
    // file.
    if (!failure || isRefusal(failure))
        giveUp(photoID);
    // This also precedes finish(), since a retry registers the same ID again and would lose that
    // registration.
    unregisterSessionID(photoID);
    finish(photoID, Step::Upload, failure);
}
