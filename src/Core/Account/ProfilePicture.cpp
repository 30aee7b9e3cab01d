#include "Core/Account/ProfilePicture.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Responses/RZJSONDictionary.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Account/RZKUserAvatarRequestConfig.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/URLSession.h"

#include <QJsonDocument>

namespace {

const QString pendingIDKey = "kLastUploadedProfilePictureIDKey";
const QByteArray boundary = "__boundary_for_image_upload__";

Error uploadError(int status = 0)
{
    return Error("ProfilePicture", status ? status : 1);
}

QByteArray uploadForm(const QByteArray &token, const QByteArray &jpeg)
{
    return "--" + boundary + "\r\nContent-Disposition: form-data; name=token\r\n\r\n" + token + "\r\n--" + boundary
        + "\r\nContent-Disposition: form-data; name=upload; filename=avatar.jpg\r\nContent-Type: image/jpeg\r\n\r\n"
        + jpeg + "\r\n--" + boundary + "--\r\n";
}

// A token with a line break or the boundary could add parts to the form.
bool isSafe(const QByteArray &token)
{
    return !token.isEmpty() && !token.contains('\r') && !token.contains('\n') && !token.contains(boundary);
}

} // namespace

ProfilePicture &ProfilePicture::shared()
{
    return singleton<ProfilePicture>();
}

ProfilePicture::ProfilePicture()
{
    if (!UserDefaults::standard()->string(pendingIDKey).isEmpty())
        pendingPicture_ = RZUserProfileService::instance().loadProfilePictureFromDisk();
    sessionEnd_ = AccountSession::onEnd([this](auto) {
        upload_.cancel();
        status_.cancel();
        change("isUploading", isUploading_, false);
        forget();
    });
}

const Fields &ProfilePicture::fields() const
{
    static const Fields table = Object::fields().with({
        derived("isUploading", &ProfilePicture::isUploading),
        observable("pendingPicture"),
    });
    return table;
}

void ProfilePicture::upload(const QImage &picture, Completion completion)
{
    if (isUploading_)
        return;
    change("isUploading", isUploading_, true);
    upload_ = backend().send<RZJSONDictionary>(
        RZKUserAvatarRequestConfig("get_token_and_upload_url"),
        [this, picture, completion = std::move(completion)](const auto &response, const Error &error) {
            if (error)
                return finish(error, completion);
            sendPicture(picture, orEmpty(response).dictionary, completion);
        });
}

void ProfilePicture::sendPicture(const QImage &picture, const QVariantMap &target, const Completion &completion)
{
    const QByteArray token = target["token"].toString().toUtf8();
    const QUrl url(target["upload_url"].toString(), QUrl::StrictMode);
    const QByteArray jpeg = jpegData(picture, 100);
    if (!isSafe(token) || url.scheme() != u"https" || url.host().isEmpty() || jpeg.isEmpty())
        return finish(uploadError(), completion);

    const URLSession session({.headers = {{"User-Agent", userAgentString()}}, .cache = nullptr});
    const auto task = session.dataTask({
        .url = url,
        .method = "POST",
        .headers = {{"Content-Type", "multipart/form-data; boundary=" + QString::fromLatin1(boundary)}},
        .body = uploadForm(token, jpeg),
    });
    upload_ = RequestHandle(task);
    task->resume(DispatchQueue::main(), [this, picture, completion](const URLSessionTask::Outcome &outcome) {
        constexpr int ok = 200;
        if (outcome.error || outcome.response.status != ok)
            return finish(outcome.error ? outcome.error : uploadError(outcome.response.status), completion);
        const QString id = QJsonDocument::fromJson(outcome.body).toVariant().toMap()["photo_id"].toString();
        if (id.toULongLong() == 0)
            return finish(uploadError(), completion);
        UserDefaults::standard()->set(pendingIDKey, id);
        RZUserProfileService::instance().saveProfilePictureToDisk(picture);
        change("pendingPicture", pendingPicture_, picture);
        finish({}, completion);
    });
}

void ProfilePicture::finish(const Error &error, const Completion &completion)
{
    change("isUploading", isUploading_, false);
    completion(error);
}

void ProfilePicture::updateStatus()
{
    const quint64 id = UserDefaults::standard()->string(pendingIDKey).toULongLong();
    if (id == 0 || status_)
        return;
    RZKUserAvatarRequestConfig request("get_user_avatar_status");
    request.photoId = id;
    status_ = backend().send<RZJSONDictionary>(request, [this, id](const auto &response, const Error &error) {
        const bool isLatest = id == UserDefaults::standard()->string(pendingIDKey).toULongLong();
        if (error || !isLatest || stringForKey(orEmpty(response).dictionary, "status") != u"ok")
            return;
        // The profile still has the previous picture's address.
        RZUserProfileService::instance().reloadUserProfileKeepingPassword([this, id](const Error &failure) {
            if (!failure && id == UserDefaults::standard()->string(pendingIDKey).toULongLong())
                forget();
        });
    });
}

void ProfilePicture::forget()
{
    UserDefaults::standard()->remove(pendingIDKey);
    RZUserProfileService::instance().deleteProfilePictureFromDisk();
    change("pendingPicture", pendingPicture_, QImage());
}
