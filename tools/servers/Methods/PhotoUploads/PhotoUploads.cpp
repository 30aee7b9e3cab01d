#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Accounts/Secrets.h"
#include "servers/Methods/MultipartForm.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

#include <QImage>

// A token belongs to one photo, and is a record whose key is its hash. It stays after the upload, so that a repeated
// upload is recognised. The uploaded photos are in a table of their own.
namespace {

const QStringList photoTags{"room",
                            "bathroom",
                            "lobby",
                            "outside",
                            "RZRPhotoReviewTagRoom",
                            "RZRPhotoReviewTagBathroom",
                            "RZRPhotoReviewTagLobby",
                            "RZRPhotoReviewTagOutside"};

StoredTable uploadTokens(World &world)
{
    return world.table("photo_upload_tokens");
}

QVariant newUploadToken(qint64 owner, QVariantMap values, World &world)
{
    const QString token = randomToken();
    values.insert("created", Calendar::now().toSecsSinceEpoch());
    uploadTokens(world).save({.owner = owner, .key = tokenHash(token), .values = values});
    return QVariantMap{{"token", token}};
}

ServerReply uploadRefusal(int status, const char *message)
{
    return jsonReply(QVariantMap{{"message", message}}, status);
}

} // namespace

// For "mobile_review_photo", a photo of the stay "bn", or "fruit_photo", a user's photo of the property "hotel_id".
static QVariant getUploadToken(const ServerCall &call, World &world)
{
    if (call.text("for") == u"fruit_photo") {
        const std::optional<Account> account = accountOf(call, world);
        if (!account)
            return invalidTokenFault(call);
        if (!world.property(call.integer("hotel_id")))
            return serverFault(ServerFaultCode::NotFound, call, "there is no such property");
        return newUploadToken(account->id, {{"hotel_id", call.integer("hotel_id")}}, world);
    }
    if (call.text("for") != u"mobile_review_photo" || !photoTags.contains(call.text("tag")))
        return serverFault(ServerFaultCode::MissingArgument, call, "a purpose and a tag are required");
    const auto reservation = Reservations(world).find(call.text("bn"), call.text("pincode"));
    if (!reservation)
        return wrongPinFault(call);
    return newUploadToken(
        reservation->owner,
        {{"bn", reservation->key}, {"tag", call.text("tag")}, {"hotel_id", reservation->values["hotel_id"]}}, world);
}
SERVER_METHOD("mobile.getToken", getUploadToken);

// Refuses with 403 for a token that is unknown, revoked or older than two days, and with 409 for one whose photo has
// arrived already.
static ServerReply receivePhoto(const ServerRequest &request, const ServerCall &, World &world)
{
    constexpr qint64 lifetime = 2 * 24 * 60 * 60;
    const QHash<QString, QByteArray> form = parseMultipartForm(request);
    std::optional<StoredRecord> token = uploadTokens(world).findByKey(tokenHash(QString::fromUtf8(form["token"])));
    if (!token || token->values["created"].toLongLong() + lifetime < Calendar::now().toSecsSinceEpoch())
        return uploadRefusal(403, "The upload token is not valid.");
    if (token->values.contains("photo_id"))
        return uploadRefusal(409, "The photo of this upload token has already arrived.");
    const QSize size = QImage::fromData(form["upload"], "JPEG").size();
    if (size.isEmpty())
        return uploadRefusal(400, "The upload is not a JPEG image.");

    QVariantMap photo = token->values;
    photo.insert({{"width", size.width()}, {"height", size.height()}});
    photo.insert("jpeg", QString::fromLatin1(form["upload"].toBase64()));
    const qint64 id = world.table("uploaded_photos").save({.owner = token->owner, .values = photo});
    token->values["photo_id"] = id;
    uploadTokens(world).save(*token);
    return jsonReply(QVariantMap{{"photo_id", id}});
}
SERVER_PATH("upload", receivePhoto);

static ServerReply serveUploadedPhoto(const ServerRequest &request, const ServerCall &, World &world)
{
    const auto photo =
        world.table("uploaded_photos").find(request.path.section(u'/', -1).section(u'.', 0, 0).toLongLong());
    if (!photo)
        return refusalReply(404, "There is no such photo.");
    return {200, "image/jpeg", QByteArray::fromBase64(photo->values["jpeg"].toByteArray()), {}};
}
SERVER_PATH("uploaded", serveUploadedPhoto);

// Lists the photos that arrived, with "bn" and "tag" or only "hotel_id", and counts the tokens that were issued.
static QVariant listPhotoUploads(const ServerCall &call, World &world)
{
    QVariantList uploads;
    for (const StoredRecord &photo : world.table("uploaded_photos").all()) {
        QVariantMap upload = photo.values;
        upload.remove("jpeg");
        upload.insert({{"photo_id", photo.id}, {"url", call.webURL(QString("/uploaded/%1.jpg").arg(photo.id))}});
        uploads += upload;
    }
    return QVariantMap{{"uploads", uploads}, {"tokens", qlonglong(uploadTokens(world).all().size())}};
}
SERVER_CONTROL("listPhotoUploads", listPhotoUploads);

// Revokes the upload tokens that have no photo yet.
static QVariant revokeUploadTokens(const ServerCall &, World &world)
{
    int revoked = 0;
    StoredTable tokens = uploadTokens(world);
    for (const StoredRecord &token : tokens.all()) {
        if (token.values.contains("photo_id"))
            continue;
        tokens.remove(token.id);
        ++revoked;
    }
    return QVariantMap{{"revoked", revoked}};
}
SERVER_CONTROL("revokeUploadTokens", revokeUploadTokens);
