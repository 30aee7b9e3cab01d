/*
 * Turns an avatar style into a picture: a default image, a cached one or a download that is cut to
 * a circle and given a badge. For a Facebook style two fetches run side by side, one without
 * Facebook and one with it, so the callback can run twice. Finished downloads go into a cache
 * shared by all instances, which is emptied when the account session ends.
 */
#include "UI/Avatars/RZUserProfileAvatar.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Images/FacebookPicture.h"
#include "Core/Images/URLImage.h"
#include "Core/Support/ThreadsafeCache.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/ViewUtilities/ImageDrawing.h"

namespace {

using Style = RZUserProfileAvatarStyle;

struct AvatarCache : ThreadsafeCache<QString, UIImage>
{
    const Subscription sessionEnd = AccountSession::onEnd([this](auto) { removeAllObjects(); });
};

// Empty if the style shows a default picture.
QUrl pictureURL(const Style &style)
{
    if (!style.authenticated)
        return {};
    if (style.facebookAvatar) {
        const QString user = signedInProfile().facebookUserId;
        return user.isEmpty() ? QUrl() : facebookPictureURL(user, {32, 32});
    }
    // The order matters: the experiment's variant is asked for only when there is a picture and
    // the user isn't a WeChat user, whose picture is shown whatever the variant.
    const bool isShown = !style.avatarURL.isEmpty()
        && (style.isWechat || trackVariant(tagForDevice("ios_menu_avatar_also_load_non_fb_wechat")) != 0);
    return isShown ? style.avatarURL : QUrl();
}

UIImage cutToCircle(const UIImage &picture)
{
    // The circle of 32 sits in a canvas of 40 by 36, which leaves 4 free at the left and right and
    // 2 at the top and bottom.
    return UIImage::drawn(
        {40, 36}, [&](QPainter &painter) { painter.drawImage(QRectF(4, 2, 32, 32), roundedImage(picture).bitmap()); });
}

UIImage withBadge(const Style &style, const UIImage &picture, double height)
{
    return style.lumaro ? RZDotLumaroIcon(height).userProfileIconForAvatar(picture) : picture;
}

} // namespace

void RZUserProfileAvatar::fetchUserIcon(const Callback &callback)
{
    // Cancels the downloads of the previous fetch, so they can't deliver over the new one.
    downloads_.clear();
    Style withoutFacebook = style;
    withoutFacebook.facebookAvatar = false;
    if (!style.facebookAvatar)
        return fetch(style, callback);

    // A slow first picture must not replace the better one.
    const auto hasBest = std::make_shared<bool>(false);
    fetch(withoutFacebook, [=](const UIImage &image) {
        if (!*hasBest)
            callback(image);
    });
    fetch(style, [=](const UIImage &image) {
        *hasBest = true;
        callback(image);
    });
}

void RZUserProfileAvatar::fetch(const Style &wanted, const Callback &callback)
{
    if (!wanted.authenticated)
        return callback(wanted.defaultAvatarImage);
    const QUrl url = pictureURL(wanted);
    if (url.isEmpty())
        return callback(withBadge(wanted, wanted.defaultAuthenticatedImage, 25));

    // The key names what changes the finished image: badge, cutting and address. The address must
    // be filled in last, because its percent escapes could be taken for placeholders by a later
    // arg().
    const QString key =
        QString("%1 %2 %3").arg(wanted.lumaro).arg(wanted.postprocessFacebookAvatar).arg(url.toString());
    if (const UIImage cached = singleton<AvatarCache>().objectForKey(key); !cached.isNull())
        return callback(cached);

    const auto download = std::make_shared<URLImage>(url);
    downloads_ += Subscription([download] { download->cancelLoading(); });
    download->setShouldLoadRemoteImage(true);
    // The guard covers the cache as well as the callback: a picture arriving after the session's
    // end must not enter the emptied cache. The style is captured by value, so changing the member
    // meanwhile has no effect on this download.
    download->loadWithCallback(AccountSession::current().guard([=](const UIImage &image, const Error &, bool) {
        if (image.isNull())
            return callback(wanted.defaultAuthenticatedImage);
        const UIImage result = withBadge(wanted, wanted.postprocessFacebookAvatar ? cutToCircle(image) : image, 30);
        singleton<AvatarCache>().setObject(result, key);
        callback(result);
    }));
}
