/*
 * Takes an account's picture from upload to display. userAvatar() first hands out an upload token,
 * uploadAvatar() then trades it for a stored picture and enters its path in the owner's profile,
 * and the client asks userAvatar() again, by "photo_id", whether the picture is ready. The
 * "avatars" path handles both directions: a POST uploads, any other request fetches a picture.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Accounts/AccountFaults.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Accounts/Secrets.h"
#include "servers/Methods/MultipartForm.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QImage>

namespace {

QString avatarPath(const StoredRecord &avatar)
{
    // Uses the random key and not the ID; serveAvatars() takes the key back out of this path.
    return "/avatars/" + avatar.key + ".jpg";
}

ServerReply uploadAvatar(const ServerRequest &request, World &world)
{
    const QHash<QString, QByteArray> form = parseMultipartForm(request);
    StoredTable tokens = world.table("avatar_upload_tokens");
    // The form names no account. The token's owner decides whose picture this becomes.
    const std::optional<StoredRecord> token = tokens.findByKey(tokenHash(QString::fromUtf8(form["token"])));
    if (!token)
        return refusalReply(403, "The upload token is not valid.");
    if (QImage::fromData(form["upload"], "JPEG").isNull())
        return refusalReply(400, "The upload is not a JPEG image.");
    // Removed only once the image has been accepted: a refused upload can be repeated with the
    // same token, a successful one uses it up.
    tokens.remove(token->id);

    // The JPEG is kept as Base64 text, which serveAvatars() decodes again.
    const StoredRecord avatar{.owner = token->owner,
                              .key = randomToken(),
                              .values = {{"jpeg", QString::fromLatin1(form["upload"].toBase64())}}};
    const qint64 id = world.table("avatars").save(avatar);
    Accounts accounts(world);
    // The owner must still exist, as value() throws on an empty optional.
    Account account = accounts.find(token->owner).value();
    // A later upload replaces the path, but the earlier picture stays in the table.
    account.profile["avatar_path"] = avatarPath(avatar);
    accounts.save(account);
    return jsonReply(QVariantMap{{"photo_id", id}});
}

} // namespace

static QVariant userAvatar(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    if (call.text("action") == "get_token_and_upload_url") {
        const QString token = randomToken();
        world.table("avatar_upload_tokens").save({.owner = account->id, .key = tokenHash(token)});
        return QVariantMap{{"token", token}, {"upload_url", call.webURL("/avatars/upload")}};
    }
    if (call.text("action") != "get_user_avatar_status")
        return accountFault(AccountFault::InvalidArgument, call, "unknown action");

    StoredTable avatars = world.table("avatars");
    std::optional<StoredRecord> avatar = avatars.find(call.integer("photo_id"));
    // Another account's picture gets the same answer as one that doesn't exist.
    if (!avatar || avatar->owner != account->id)
        return serverFault(ServerFaultCode::NotFound, call, "there is no such picture");
    // Simulates processing time: the first status request finds the picture unfinished.
    const bool isProcessed = std::exchange(avatar->values["processed"], true).toBool();
    // The exchange changed only the local copy. Without this save, each status request would
    // answer "processing".
    avatars.save(*avatar);
    return QVariantMap{{"status", isProcessed ? "ok" : "processing"}};
}
SERVER_METHOD("mobile.userAvatar", userAvatar);

static ServerReply serveAvatars(const ServerRequest &request, const ServerCall &, World &world)
{
    if (request.isPost)
        return uploadAvatar(request, world);
    // "/avatars/abc.jpg" is cut to "abc.jpg" and then to "abc", the record's key.
    const auto avatar = world.table("avatars").findByKey(request.path.section(u'/', -1).section(u'.', 0, 0));
    if (!avatar)
        return refusalReply(404, "There is no such picture.");
    return {200, "image/jpeg", QByteArray::fromBase64(avatar->values["jpeg"].toByteArray()), {}};
}
SERVER_PATH("avatars", serveAvatars);

static QVariant listAvatars(const ServerCall &call, World &world)
{
    QVariantList uploads;
    for (const StoredRecord &avatar : world.table("avatars").all())
        uploads +=
            QVariantMap{{"photo_id", avatar.id}, {"uid", avatar.owner}, {"url", call.webURL(avatarPath(avatar))}};
    return QVariantMap{{"uploads", uploads}};
}
SERVER_CONTROL("listAvatars", listAvatars);
